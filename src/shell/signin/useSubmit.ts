import { useState } from "react";
import { errorText } from "@/lib/errors";
import { useWrite } from "@/ui/useWrite";

/** Runs a form's request: one at a time, with its failure to be shown. */
export function useSubmit(form: string, fallback: string) {
  const [problem, setProblem] = useState<string>();
  const { write, isPending, error, forgetError } = useWrite({
    name: form,
    mutationFn: (request: () => Promise<unknown>) => request(),
    // What signs in ends the time without a user, and then goes on.
    changesSession: true,
    secret: true,
  });

  const submit = (request: () => Promise<unknown>, found?: string) => {
    if (isPending) return;
    forgetError();
    setProblem(found);
    if (!found) write(request);
  };

  return { busy: isPending, error: problem ?? (error && errorText(error, fallback)), submit };
}
