import { useState } from "react";
import { Button } from "@/ui/Button";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";
import { type OnOutcome, useAddNote } from "../queries";

type NoteFormProps = { chartId: number; onOutcome: OnOutcome };

export function NoteForm({ chartId, onOutcome }: NoteFormProps) {
  const [text, setText] = useState("");
  const note = useAddNote(chartId, onOutcome);
  const post = () => note.write(text, () => setText((now) => (now === text ? "" : now)));
  return (
    <Column gap="s">
      <Field
        multiline
        maxLength={500}
        placeholder="Add a note for other players…"
        value={text}
        onChangeText={setText}
      />
      <Row justify="flex-end">
        <Button small label="Post" busy={note.isPending} disabled={!text.trim()} onPress={post} />
      </Row>
    </Column>
  );
}
