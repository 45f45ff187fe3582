import { useCallback, useEffect, useRef, useState } from "react";
import { secureStore } from "./secureStore";

/** How long a start waits for the store before it goes on without it. */
const patience = 4_000;

/**
 * A choice that the phone remembers. It starts as `initial`; `settled` says that the stored one has been read.
 * What the user picks meanwhile wins over a late read.
 */
export function useStoredChoice<T extends string>(
  key: string,
  initial: T,
  isChoice: (value: unknown) => value is T,
) {
  const [choice, setChoice] = useState(initial);
  const [settled, setSettled] = useState(false);
  const chosen = useRef(false);

  useEffect(() => {
    let live = true;
    const settle = (stored?: unknown) => {
      if (!live) return;
      if (!chosen.current && isChoice(stored)) setChoice(stored);
      setSettled(true);
    };
    const timer = setTimeout(settle, patience);
    secureStore.get(key).then(settle, () => settle());
    return () => {
      live = false;
      clearTimeout(timer);
    };
  }, [key, isChoice]);

  const choose = useCallback(
    async (value: T) => {
      chosen.current = true;
      setChoice(value);
      // A store that fails costs the memory, not the choice.
      await secureStore.set(key, value).catch(() => undefined);
    },
    [key],
  );

  return { choice, choose, settled };
}
