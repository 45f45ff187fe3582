/*
 * Takes a player's note on a chart and hands it to the draft hook, which holds the text, sends it
 * and reports progress. The form keeps no state of its own, and a draft of nothing but spaces
 * can't be posted.
 */
import { Button } from "@/ui/Button";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";
import { useNoteDraft } from "../queries";
import { WriteFailure } from "./WriteFailure";

export function NoteForm({ chartId }: { chartId: number }) {
  const note = useNoteDraft(chartId);
  return (
    <Column gap="s">
      <Field
        multiline
        maxLength={500}
        placeholder="Add a note for other players…"
        value={note.text}
        onChangeText={note.setText}
      />
      <WriteFailure error={note.error} />
      <Row justify="flex-end">
        <Button
          small
          label="Post"
          busy={note.isPending}
          disabled={!note.text.trim()}
          onPress={note.post}
        />
      </Row>
    </Column>
  );
}
