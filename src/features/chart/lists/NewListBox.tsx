import { useState } from "react";
import { Button } from "@/ui/Button";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";

type NewListBoxProps = { busy: boolean; onCancel: () => void; onSubmit: (name: string) => void };

export function NewListBox({ busy, onCancel, onSubmit }: NewListBoxProps) {
  const [text, setText] = useState("");
  const name = text.trim();
  const submit = () => {
    if (name) onSubmit(name);
  };
  return (
    <Column gap="s">
      <Field
        autoFocus
        maxLength={60}
        placeholder="List name"
        returnKeyType="done"
        submitBehavior="submit"
        value={text}
        onChangeText={setText}
        onSubmitEditing={submit}
      />
      <Row gap="s" justify="flex-end">
        <Button variant="secondary" label="Cancel" disabled={busy} onPress={onCancel} />
        <Button label="Create + save" busy={busy} disabled={!name} onPress={submit} />
      </Row>
    </Column>
  );
}
