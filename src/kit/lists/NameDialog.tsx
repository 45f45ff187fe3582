import { useState } from "react";
import { cutText } from "@/lib/labels";
import { Dialog } from "@/ui/Dialog";
import { Field } from "@/ui/Field";

/** The longest name that the service takes. */
export const maxNameLength = 60;

/** What a copy is called at first, within the length of a name. */
export const copyName = (name: string) =>
  `${cutText(name, maxNameLength - " copy".length).trimEnd()} copy`;

type NameDialogProps = {
  title: string;
  placeholder: string;
  confirmLabel: string;
  /** The name to begin with. */
  name?: string;
  busy: boolean;
  error?: Error;
  onSubmit: (name: string) => void;
  onClose: () => void;
};

/**
 * Asks for the name of a list. Mounted only while open, together with the write that it starts: then a success that comes
 * after the dialog was closed closes nothing else.
 */
export function NameDialog({ title, placeholder, name = "", ...dialog }: NameDialogProps) {
  const [text, setText] = useState(name);
  const trimmed = text.trim();
  const submit = () => {
    if (trimmed && !dialog.busy) dialog.onSubmit(trimmed);
  };
  return (
    <Dialog
      title={title}
      confirmLabel={dialog.confirmLabel}
      onConfirm={submit}
      onClose={dialog.onClose}
      disabled={!trimmed}
      busy={dialog.busy}
      error={dialog.error}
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
