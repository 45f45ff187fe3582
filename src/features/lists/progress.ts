import type { SongList, SongListItem } from "@/api/records/lists";
import { percentOf } from "@/lib/figures";
import { inks } from "@/ui/colors";

/** What a chart of a list can be played for. Charts that the app has picked may have other grades. */
export const LIST_TARGETS = ["PASS", "A", "AA", "AAA", "S", "SS", "SSS", "SSS+"] as const;

/** The service decides, if it says so. A pass from before counts until the chart is played again. */
export function isItemComplete(item: Partial<SongListItem>) {
  if (typeof item.isComplete === "boolean") return item.isComplete;
  if (item.target !== "PASS") return false;
  return (item.passesSinceAdded ?? 0) > 0 || (!!item.hadPass && !item.attempts);
}

export function listProgress({ items }: Pick<SongList, "items">) {
  const done = items.filter(isItemComplete).length;
  return { done, total: items.length, pct: percentOf(done, items.length) };
}

/** Green when all is done, and amber from one half. Below that, each place has a colour of its own. */
export const progressColor = (pct: number) =>
  pct === 100 ? inks.emerald : pct >= 50 ? "#facc15" : undefined;
