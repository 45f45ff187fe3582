/*
 * Lists a chart's notes under a form for adding one. The notes arrive as a prop and are drawn in
 * the order given, each inside its own boundary. Signed-out viewers can read them but get no form.
 */
import type { ChartNote } from "@/api/records/songs";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Settled } from "@/ui/Settled";
import { Txt } from "@/ui/Txt";
import { NoteForm } from "./NoteForm";
import { NoteRow } from "./NoteRow";

type NotesCardProps = { chartId: number; notes: readonly ChartNote[] };

export function NotesCard({ chartId, notes }: NotesCardProps) {
  // Without a user the form is not mounted at all, so its draft hook doesn't run either.
  const { user } = useAuth();
  return (
    <Card
      title="Notes on this chart"
      description="Public — gimmicks, pad positions, anything worth knowing first."
    >
      {user && <NoteForm chartId={chartId} />}
      <Settled gap="m" ids={notes.map(({ id }) => id)}>
        {notes.length === 0 && <Txt color="textMuted">No notes yet.</Txt>}
        {notes.map((note) => (
          <QuietBoundary key={note.id}>
            <NoteRow chartId={chartId} note={note} />
          </QuietBoundary>
        ))}
      </Settled>
    </Card>
  );
}
