import { startTransition, useEffect, useState } from "react";
import { useWasOpened } from "@/ui/InFront";

/** Fills a phone's screen. */
const atOnce = 40;
const perStep = 20;

/**
 * How many of a grid's charts are drawn: at first those in sight, then the others little by little. A cheap phone would
 * need a second or two for three hundred at once.
 */
export function useDrawnCharts(total: number) {
  const [drawn, setDrawn] = useState(atOnce);
  const wasOpened = useWasOpened();
  useEffect(() => {
    if (drawn >= total || !wasOpened) return;
    const timer = setTimeout(() => startTransition(() => setDrawn(drawn + perStep)), 16);
    return () => clearTimeout(timer);
  }, [drawn, total, wasOpened]);
  return drawn;
}
