import { useState } from "react";
import { errorText } from "@/lib/errors";
import { Button } from "@/ui/Button";
import type { IconName } from "@/ui/glyphs";
import { Told } from "@/ui/Told";
import type { AnyForm } from "./useForm";

type SaveFormProps = {
  form: Pick<AnyForm, "save" | "isSaving" | "error" | "saved" | "hasEdits">;
  label: string;
  icon?: IconName;
  /** Why the form can't be sent as it is. */
  check?: () => string | undefined;
  /** For failures without words of their own. */
  failed: string;
  done?: string;
};

/** Ends a form that stays on its page: sends it, and tells beside the button how that went. */
export function SaveForm(props: SaveFormProps) {
  const { form, label, icon = "checkmark", check, failed, done } = props;
  const [refusal, setRefusal] = useState<string>();
  const save = () => {
    const reason = check?.();
    setRefusal(reason);
    if (!reason) form.save();
  };
  const isDone = form.saved && !form.hasEdits && !form.isSaving;
  return (
    <>
      <Told
        error={refusal ?? (form.error && errorText(form.error, failed))}
        message={isDone && done}
      />
      <Button label={label} icon={icon} busy={form.isSaving} onPress={save} />
    </>
  );
}
