import { useRef, useState } from "react";
import { errorText } from "@/lib/errors";

/** Runs a form's request: one at a time, with its failure to be shown. */
export function useSubmit(fallback: string) {
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState<string>();
  const running = useRef(false);

  const submit = async (request: () => Promise<unknown>, problem?: string) => {
    if (running.current) return;
    setError(problem);
    if (problem) return;
    running.current = true;
    setBusy(true);
    try {
      await request();
    } catch (failure) {
      setError(errorText(failure, fallback));
    }
    running.current = false;
    setBusy(false);
  };

  return { busy, error, submit };
}
