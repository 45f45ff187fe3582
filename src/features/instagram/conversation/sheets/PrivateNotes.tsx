/*
 * Lists the notes on a conversation under a field for writing a new one. The text being written,
 * its error and the busy state live in the desk, so this component has no state and only connects
 * them to the controls. Notes appear in the order given, each within its own boundary, and a line
 * of text takes their place when there are none.
 */
import type { InstagramThreadNote } from "@/api/records/instagram";
import { SentBefore } from "@/shell/SentBefore";
import { Button } from "@/ui/Button";
import { Card, SectionHeading } from "@/ui/Card";
import { confirmAction } from "@/ui/dialogs";
import { Field } from "@/ui/Field";
import { IconButton } from "@/ui/IconButton";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { formatNoteTime } from "./rules";
import type { Desk } from "./useDesk";

/**
 * The notes come in beside the desk and are not read from it. The caller makes the desk from the
 * same list, and the two should stay the same.
 */
type PrivateNotesProps = { notes: readonly InstagramThreadNote[]; desk: Desk };

/** What the administrators tell each other about a customer. */
export function PrivateNotes({ notes, desk }: PrivateNotesProps) {
  // Hands the deletion over as a callback instead of calling it, so the tap on the bin only opens
  // the question. The id is taken from the note at that moment, and a list that changes while the
  // question is open doesn't alter which note is meant.
  const remove = ({ id }: InstagramThreadNote) =>
    confirmAction(
      "Delete this private note?",
      "The note will be removed for every admin.",
      () => desk.deleteNote(id),
      { confirmLabel: "Delete", destructive: true },
    );
  // Add stays disabled for a note of nothing but spaces or line breaks, since that trims to
  // nothing. The trimming is for this check only, and desk.note keeps the text as typed. A note
  // whose admin or username is missing is shown under "Former admin".
  return (
    <Column gap="m">
      <SectionHeading title="Private notes" description="Only Tavoro admins can see these notes." />
      <Field
        multiline
        accessibilityLabel="New private note"
        value={desk.note}
        onChangeText={desk.setNote}
        placeholder="Leave context for the next admin…"
        maxLength={2_000}
      />
      <SentBefore error={desk.noteError} />
      <Row>
        <Button
          small
          icon="plus"
          label="Add note"
          disabled={!desk.note.trim()}
          busy={desk.isAdding}
          onPress={desk.addNote}
        />
      </Row>
      {notes.map((note) => (
        <QuietBoundary key={note.id}>
          <Card small>
            <Row gap="s">
              <Column fill>
                <Txt kind="label" numberOfLines={1}>
                  @{note.admin?.username || "Former admin"}
                </Txt>
                <Txt kind="caption" color="textDim">
                  {formatNoteTime(note.created_at)}
                </Txt>
              </Column>
              <IconButton
                icon="trash"
                label="Delete private note"
                size={18}
                box={32}
                onPress={() => remove(note)}
              />
            </Row>
            <Txt kind="small">{note.content}</Txt>
          </Card>
        </QuietBoundary>
      ))}
      {!notes.length && (
        <Txt kind="small" color="textMuted">
          No private notes yet.
        </Txt>
      )}
    </Column>
  );
}
