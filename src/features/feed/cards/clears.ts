import type { ClearEntry, FeedItem, TitleUnlockEntry } from "@/api/records/social";
import { parseList } from "@/lib/jsonList";
import { readNumber } from "@/lib/numbers";

const isUnlock = ({ entry_type }: TitleUnlockEntry) => entry_type === "title_unlock";
const namesSong = ({ song_title }: ClearEntry) => !!String(song_title ?? "").trim();

/** An item without a list may be a title itself, in the fields of a play. */
const isTitleItem = (item: FeedItem) =>
  item.mode === "Skill Title" || item.grade === "SKILL TITLE" || isUnlock(item);

/** The charts of a clear, or else its skill titles. Without a list, the item itself is the only one. */
export function readClears(item: FeedItem): {
  charts: ClearEntry[];
  titles: TitleUnlockEntry[];
} {
  const entries = parseList(item.clears_json);
  const charts = entries.filter((entry) => !isUnlock(entry) && namesSong(entry));
  if (charts.length) return { charts, titles: [] };
  const titles = entries.filter(isUnlock);
  if (titles.length) return { charts, titles };
  if (isTitleItem(item)) {
    // Its song is the one that earned the title, and names it only in items without a title of their own.
    const title_name = item.title_name ?? item.song_title;
    return { charts, titles: [{ ...item, title_name, song_title: undefined }] };
  }
  if (!namesSong(item)) return { charts, titles };
  // Id and gain belong to the whole item. Its figures may come as text, which a row doesn't show.
  const { id, pumbility_gain, ...chart } = item;
  const score = readNumber(item.score);
  const over_top100_rank = readNumber(item.over_top100_rank);
  return { charts: [{ ...chart, score, over_top100_rank }], titles };
}
