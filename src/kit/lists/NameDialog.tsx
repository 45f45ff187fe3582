import { useState } from "react";
import { cutText } from "@/lib/labels";
import { Dialog } from "@/ui/Dialog";
import { Field } from "@/ui/Field";
import type { useWrite } from "@/ui/useWrite";

/** The longest name that the service takes. */
export const maxNameLength = 60;

/** What a copy is called at first, within the length of a name. */
export const copyName = (name: string) =>
  `${cutText(name, maxNameLength - " copy".length).trimEnd()} copy`;

type NameDialogProps<Answer> = {
  title: string;
  placeholder: string;
  confirmLabel: string;
  /** The name to begin with. */
  name?: string;
  /** The `useWrite` that sends it. */
  naming: Pick<ReturnType<typeof useWrite<string, Answer>>, "write" | "isPending" | "error">;
  onClose: () => void;
  /** In place of `onClose` once it is done. */
  onDone?: (answer: Answer) => void;
};

/**
 * Asks for the name of a list. Mounted only while open, together with the write that it starts: then a success that comes
 * after the dialog was closed closes nothing else.
 */
export function NameDialog<Answer>(props: NameDialogProps<Answer>) {
  const { title, placeholder, confirmLabel, naming, onClose, onDone = onClose } = props;
  const [text, setText] = useState(props.name ?? "");
  const trimmed = text.trim();
  const submit = () => {
    if (trimmed && !naming.isPending) naming.write(trimmed, onDone);
  };
  return (
    <Dialog
      title={title}
      confirmLabel={confirmLabel}
      onConfirm={submit}
      onClose={onClose}
      disabled={!trimmed}
      busy={naming.isPending}
      error={naming.error}
    >
      <Field
        autoFocus
        maxLength={maxNameLength}
        placeholder={placeholder}
        returnKeyType="done"
        submitBehavior="submit"
        value={text}
        onChangeText={setText}
        onSubmitEditing={submit}
      />
    </Dialog>
  );
}
