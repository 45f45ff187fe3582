/*
 * Creates a list that starts out with the given chart in it. The trimmed text is the list's name,
 * and both the keyboard's done key and the button go through `submit`, which passes `onClose`
 * along with the write.
 */
import { useState } from "react";
import type { NewListItem } from "@/api/records/lists";
import { maxNameLength } from "@/kit/lists/NameDialog";
import { useCreateListWith } from "@/kit/lists/queries";
import { errorText } from "@/lib/errors";
import { Button } from "@/ui/Button";
import { Field } from "@/ui/Field";
import { useIsFromHere } from "@/ui/Rest";
import { Column, Row } from "@/ui/Row";
import { Notice } from "@/ui/states";

type NewListBoxProps = { item: NewListItem; onClose: () => void };

export function NewListBox({ item, onClose }: NewListBoxProps) {
  const [text, setText] = useState("");
  const { write, isPending, error } = useCreateListWith(item);
  const rests = useIsFromHere(isPending);
  // Spaces alone trim to "", which disables the button; " Mix " is sent as "Mix".
  const name = text.trim();
  // The done key gets here even while the button is disabled, so the empty name is checked again.
  const submit = () => {
    if (name) write(name, onClose);
  };
  return (
    <Column gap="s" rests={rests}>
      <Field
        autoFocus
        maxLength={maxNameLength}
        placeholder="List name"
        returnKeyType="done"
        submitBehavior="submit"
        value={text}
        onChangeText={setText}
        onSubmitEditing={submit}
      />
      {error && <Notice text={errorText(error, "Failed to create list")} />}
      <Row gap="s" justify="flex-end">
        <Button variant="secondary" label="Cancel" onPress={onClose} />
        <Button label="Create + save" busy={isPending} disabled={!name} onPress={submit} />
      </Row>
    </Column>
  );
}
