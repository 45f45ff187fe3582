import { queryOptions } from "@tanstack/react-query";
import type { Chart } from "@/api/records/songs";
import type { TierList, TierListMeta } from "@/api/records/tiers";
import { songsApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import type { TierMode } from "./modes";
import type { TierPlace } from "./place";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "tiers-meta": [];
    tiers: [mode: TierMode | undefined, level: number | undefined, viewer: string];
  }
}

const listType = { tier_list_type: "Pass" };
/** Levels visited during a day come back without a request. */
const gcTime = 12 * 60 * 60_000;

/** Which modes and levels have a tier list. */
export const tiersMetaQuery = queryOptions({
  queryKey: ["tiers-meta"],
  queryFn: async (): Promise<TierListMeta> => recordFrom(await songsApi.tiersMeta(listType)),
  gcTime,
});

// Songs have titles such as "1949", which may come as numbers.
const cleanChart = recordReader<Chart>({ title: text, best_grade: text });

function cleanTierList(answer: TierList) {
  const { tiers, total_charts } = recordFrom(answer);
  return {
    total_charts: Number.isFinite(total_charts) ? total_charts : undefined,
    tiers: recordsIn(tiers).map(({ name, charts }) => ({
      name: String(name),
      charts: recordsIn(charts).map(cleanChart),
    })),
  };
}

/** The tier list of a mode and level, with the viewer's bests. Nothing is asked for before both are chosen. */
export const tiersQuery = (place: TierPlace | undefined, viewer: string | undefined) =>
  queryOptions({
    queryKey: ["tiers", place?.mode, place?.level, viewer ?? "anon"],
    queryFn: async () => {
      if (!place) throw new Error("No level chosen");
      return cleanTierList(await songsApi.tiers({ ...listType, ...place, user_id: viewer }));
    },
    enabled: !!place,
    gcTime,
  });
