import { startTransition, useEffect, useState } from "react";
import { useWasOpened } from "./InFront";

/**
 * Of what takes long to draw as a whole: at first as much as a screen shows, the rest bit by bit, so that a slow phone
 * answers presses meanwhile, and once somebody has opened the page. The steps grow, as each lays out all that stands.
 * Lists of thousands are a `LongList`.
 */
export function useFirstRows<Row>(rows: readonly Row[], first = 12, ready = true): readonly Row[] {
  const [drawn, setDrawn] = useState(first);
  // What a search has hidden comes back bit by bit, too. A new row is drawn at once, or it would push out another.
  const least = Math.max(first, drawn === rows.length ? drawn + 1 : drawn);
  const due = Math.min(least, Math.max(first, rows.length + 12));
  if (drawn !== due) setDrawn(due);
  const wasOpened = useWasOpened();
  const isCut = drawn < rows.length;
  const isDue = isCut && ready && wasOpened;
  useEffect(() => {
    if (!isDue) return;
    const more = drawn + Math.max(1, Math.floor(drawn / 4));
    const timer = setTimeout(() => startTransition(() => setDrawn(more)), 30);
    return () => clearTimeout(timer);
  }, [isDue, drawn]);
  return isCut ? rows.slice(0, drawn) : rows;
}
