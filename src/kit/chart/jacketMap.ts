import { queryOptions } from "@tanstack/react-query";
import type { JacketLookup } from "@/api/records/songs";
import { songsApi } from "@/api/registry";
import { toCanonicalSongTitle } from "@/i18n/canonicalTitles";
import { lookupKey } from "@/i18n/lookupKey";
import { recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "songs-jacket-map": [];
  }
}

/** The jackets of the whole catalogue, for lists whose records come without one. Changes with the catalogue only. */
export const jacketMapQuery = queryOptions({
  queryKey: ["songs-jacket-map"],
  queryFn: async () => recordFrom(await songsApi.jacketMap()),
  staleTime: 3_600_000,
  meta: { follows: "nothing" },
});

/** The title as the jacket map's keys have it. */
const normalizeChartTitle = (title: string | null | undefined) => lookupKey(String(title ?? ""));

type ChartJacketFacts = {
  title?: string | null;
  mode?: string | null;
  level?: number | string | null;
  jacketLookup?: JacketLookup | null;
  /** The pictures that came with the play. */
  backgroundUrl?: string | null;
  jacketUrl?: string | null;
};

/** The address of a chart's jacket, as `ChartJacket` takes it; empty if there is none. */
export function resolveChartJacketUrl(facts: ChartJacketFacts) {
  const { title, mode, level, jacketLookup, backgroundUrl, jacketUrl } = facts;
  const jacket = String(jacketUrl ?? "").trim();
  const written = normalizeChartTitle(title);
  if (!written) return jacket;

  const titles = [written, normalizeChartTitle(toCanonicalSongTitle(title))];
  const keys = [...titles.map((each) => `${each}|${mode ?? ""}|${level ?? ""}`), ...titles];
  const known = keys.map((key) => jacketLookup?.[key]);
  // A song may be called "constructor", which every record has.
  const listed = known.find((url) => typeof url === "string" && url);
  if (listed) return listed;

  const background = String(backgroundUrl ?? "");
  // The score site shows its pictures on its own pages only.
  return (background.includes("piugame") ? "" : background.trim()) || jacket;
}
