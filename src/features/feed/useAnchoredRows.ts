import { useState } from "react";
import type { FeedItem } from "@/api/records/social";

/** Rows that draw nothing. */
const start: FeedItem = { type: "edge", id: "start" };
const end: FeedItem = { type: "edge", id: "end" };

/**
 * The items as rows of a list that holds still when news arrive. It keeps the first visible row in its place: at the
 * very top that is the empty one, so news appear below it. And it looks for that row among all others only when their
 * number has changed, though a refreshed feed has as many items as before: so the last row comes and goes.
 */
export function useAnchoredRows(items: readonly FeedItem[]) {
  const [shown, setShown] = useState({ items, withEnd: false });
  if (shown.items !== items) setShown({ items, withEnd: !shown.withEnd });
  if (!items.length) return items;
  return shown.withEnd ? [start, ...items, end] : [start, ...items];
}
