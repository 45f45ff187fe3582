import { type Id, isSameId } from "@/api/address";
import type { Figure } from "@/api/records/plays";
import type { FeedItem } from "@/api/records/social";
import type { SongLibrary } from "@/api/records/songs";
import { toCanonicalSongTitle } from "@/i18n/canonicalTitles";
import { lookupKey } from "@/i18n/lookupKey";
import { parseList } from "@/lib/jsonList";
import { readNumber, readWhole } from "@/lib/numbers";

/** Matches the cached pages of every scope. */
export const FEED_QUERY_ROOT = ["social-feed"] as const;

/** Ids are unique within a type only. */
export type ItemRef = { type: string; id: Id };

export const itemKey = ({ type, id }: ItemRef) => `${type}:${id}`;

export const isSameItem = (a: ItemRef, b: ItemRef) => a.type === b.type && isSameId(a.id, b.id);

const hasSong = ({ song_title }: { song_title?: string | null }) =>
  !!String(song_title ?? "").trim();

/** How many charts an item is about, without skill titles. */
export function batchedChartCount(item: FeedItem, field: "upscores_json" | "clears_json") {
  const charts = parseList<{ entry_type?: string | null; song_title?: string | null }>(
    item[field],
  ).filter((entry) => entry.entry_type !== "title_unlock" && hasSong(entry));
  return charts.length || (hasSong(item) ? 1 : 0);
}

/** Finds the chart of a play that came without a chart id; 0 if the library doesn't have it. */
export function findChartIdInLibrary(
  library: SongLibrary | undefined,
  title: string | null | undefined,
  mode: string | null | undefined,
  level: Figure | undefined,
) {
  const key = (name: string | null | undefined) => lookupKey(toCanonicalSongTitle(name));
  const wanted = { title: key(title), mode: String(mode ?? "").trim(), level: readWhole(level) };
  if (!wanted.title || !wanted.mode || !wanted.level) return 0;
  for (const song of library?.songs ?? []) {
    if (key(song.title) !== wanted.title) continue;
    const chart = song.charts?.find(
      (each) =>
        each.mode === wanted.mode && each.level === wanted.level && readNumber(each.chart_id),
    );
    if (chart) return readNumber(chart.chart_id);
  }
  return 0;
}
