import { useState } from "react";

/**
 * Adds empty rows to a list that has to hold still when new entries arrive. The list keeps its first visible row in
 * place: at the very top that is the empty one, so new entries appear below it. It searches for that row only when the
 * number of rows has changed, which a refresh may not do: so the last row comes and goes.
 */
export function useAnchoredRows<Row>(rows: readonly Row[], start: Row, end: Row) {
  const anchor = (withEnd: boolean) => ({
    rows,
    withEnd,
    anchored: rows.length ? [start, ...rows, ...(withEnd ? [end] : [])] : rows,
  });
  const [shown, setShown] = useState(() => anchor(false));
  if (shown.rows !== rows) setShown(anchor(!shown.withEnd));
  return shown.anchored;
}
