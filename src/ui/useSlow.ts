/*
 * Reports a wait once it has lasted eight seconds without a break; the next one counts from zero
 * again.
 */
import { useEffect, useState } from "react";

/** Whether something takes longer than people expect. */
export function useSlow(isPending: boolean) {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    if (!isPending) return;
    const timer = setTimeout(() => setSlow(true), 8_000);
    return () => {
      clearTimeout(timer);
      setSlow(false);
    };
  }, [isPending]);
  // The flag is cleared by the cleanup, which runs only after a render in which `isPending` is
  // already false.
  return isPending && isSlow;
}
