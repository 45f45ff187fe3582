import { useState } from "react";
import { errorText } from "@/lib/errors";
import { useWrite } from "@/ui/useWrite";

/** Submits a form, one request at a time, and keeps its error for display. */
export function useSubmit(form: string, fallback: string) {
  const [problem, setProblem] = useState<string>();
  const { write, isPending, error, forgetError } = useWrite({
    name: form,
    mutationFn: (request: () => Promise<unknown>) => request(),
    // Signing in starts a new session, and has to finish in it.
    changesSession: true,
    nowOrNever: true,
    secret: true,
  });

  const submit = (request: () => Promise<unknown>, found?: string) => {
    if (isPending) return;
    forgetError();
    setProblem(found);
    if (!found) write(request);
  };

  return {
    busy: isPending,
    error: problem ?? (error && errorText(error, fallback)),
    submit,
    /**
     * For `onChangeText`: what is being sent ignores letters. A field that can't be edited would be left out by Android's
     * password manager.
     */
    editing: (setText: (text: string) => void) => (text: string) => {
      if (!isPending) setText(text);
    },
  };
}
