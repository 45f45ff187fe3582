import type { ClearEntry, FeedItem, TitleUnlockEntry } from "@/api/records/social";
import { readNumber } from "@/lib/numbers";
import { parseList } from "../item/feedItem";

const isUnlock = ({ entry_type }: TitleUnlockEntry) => entry_type === "title_unlock";
const namesSong = ({ song_title }: ClearEntry) => !!String(song_title ?? "").trim();

/** The first titles were told as if they were a play. */
const isTitleItem = (item: FeedItem) =>
  item.mode === "Skill Title" || item.grade === "SKILL TITLE" || isUnlock(item);

/** What a clear tells of: charts or else skill titles. Without a list, the item itself is the one. */
export function readClears(item: FeedItem): {
  charts: ClearEntry[];
  titles: TitleUnlockEntry[];
} {
  const entries = parseList(item.clears_json);
  const charts = entries.filter((entry) => !isUnlock(entry) && namesSong(entry));
  if (charts.length) return { charts, titles: [] };
  const titles = entries.filter(isUnlock);
  if (titles.length) return { charts, titles };
  if (isTitleItem(item)) return { charts, titles: [item] };
  if (!namesSong(item)) return { charts, titles };
  // Its id and its gain are those of the whole item. An item's figures may come as text, which a row doesn't show.
  const { id, pumbility_gain, ...chart } = item;
  const score = readNumber(item.score);
  const over_top100_rank = readNumber(item.over_top100_rank);
  return { charts: [{ ...chart, score, over_top100_rank }], titles };
}
