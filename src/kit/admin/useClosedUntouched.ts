import { useEffect, useEffectEvent } from "react";
import type { AnyForm } from "@/shell/useForm";

/**
 * Closes a form in which nothing was typed when its panel is left, or opened again after Android has ended the app: days
 * later, a text for something new would go into it.
 */
export function useClosedUntouched(
  form: Pick<AnyForm, "hasEdits" | "isSaving" | "error">,
  close: () => void,
) {
  const closeUntouched = useEffectEvent(
    () => form.hasEdits || form.isSaving || form.error || close(),
  );
  useEffect(() => {
    closeUntouched();
    return () => void closeUntouched();
  }, []);
}
