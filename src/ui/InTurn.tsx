import { Children, type ReactNode, startTransition, useEffect, useState } from "react";

type InTurnProps = {
  /** How many are drawn at once. */
  first: number;
  /** The others may follow. */
  ready: boolean;
  children: ReactNode;
};

/**
 * For a page of many blocks: what is seen first is drawn first, the rest one by one, so that a slow phone stays quick.
 * Of hundreds several at a time, as each addition lays out all that stands.
 */
export function InTurn({ first, ready, children }: InTurnProps) {
  const blocks = Children.toArray(children);
  const [drawn, setDrawn] = useState(first);
  const isDue = ready && drawn < blocks.length;
  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(() => startTransition(() => setDrawn(Math.ceil(drawn * 1.1))), 30);
    return () => clearTimeout(timer);
  }, [isDue, drawn]);
  return blocks.slice(0, drawn);
}
