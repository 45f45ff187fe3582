import type { ChartNote } from "@/api/records/songs";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Txt } from "@/ui/Txt";
import type { OnOutcome } from "../queries";
import { NoteForm } from "./NoteForm";
import { NoteRow } from "./NoteRow";

type NotesCardProps = { chartId: number; notes: readonly ChartNote[]; onOutcome: OnOutcome };

/** What players tell each other of the chart, for everybody to read. */
export function NotesCard({ notes, ...writes }: NotesCardProps) {
  const { user } = useAuth();
  return (
    <Card
      title="Notes on this chart"
      description="Public — gimmicks, pad positions, anything worth knowing first."
    >
      {user && <NoteForm {...writes} />}
      {notes.length === 0 && <Txt color="textMuted">No notes yet.</Txt>}
      {notes.map((note) => (
        <QuietBoundary key={note.id}>
          <NoteRow {...writes} note={note} />
        </QuietBoundary>
      ))}
    </Card>
  );
}
