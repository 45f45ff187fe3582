import { useIsFocused, usePreventRemove } from "expo-router";
import { useEffect, useEffectEvent } from "react";
import type { AnyForm } from "./useForm";

/** For a form that is a page: asks before it is left with unsaved changes, and closes it once they are saved. */
export function useFormPage(form: AnyForm, close: () => void) {
  const { saved } = form;
  // Whoever has opened another page meanwhile stays there.
  const isFocused = useIsFocused();
  const end = useEffectEvent(close);
  useEffect(() => {
    if (saved && isFocused) end();
  }, [saved, isFocused]);
  usePreventRemove(form.hasEdits && !form.isSaving, ({ repeat }) => form.leave(repeat));
}
