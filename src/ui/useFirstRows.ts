import { useDeferredValue } from "react";

/**
 * The rows of a list that is drawn whole: at first as many as a screen shows, then all, without holding up presses. Lists
 * of thousands are a `LongList`.
 */
export function useFirstRows<Row>(rows: readonly Row[], first = 12): readonly Row[] {
  const drawn = useDeferredValue(rows.length, first);
  return drawn < rows.length ? rows.slice(0, drawn) : rows;
}
