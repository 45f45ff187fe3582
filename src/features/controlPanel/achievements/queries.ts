/*
 * Reads the achievement series with their tiers and describes the query that caches them. The
 * query uses fetchSeries as it is, while fetchTiers asks the server again and picks one series, so
 * it doesn't depend on what is cached.
 */
import { queryOptions } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import type { AchievementSeries, AdminAchievementTier } from "@/api/records/adminAchievements";
import { adminApi } from "@/api/registry";
import { listOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "admin-achievements": [];
  }
}

const readSeries = recordReader<AchievementSeries>({
  key: text,
  name: text,
  description: text,
  tiers: listOf(recordReader<AdminAchievementTier>({ name: text, description: text })),
});

export const fetchSeries = async () =>
  recordsIn(recordFrom(await adminApi.achievements.list()).series).map(readSeries);

/** None of a series that is gone. */
export const fetchTiers = async (series: Id) =>
  (await fetchSeries()).find(({ id }) => isSameId(id, series))?.tiers ?? [];

/**
 * With a stale time of 0 the cached list counts as outdated at once.
 */
export const seriesQuery = queryOptions({
  queryKey: ["admin-achievements"],
  queryFn: fetchSeries,
  staleTime: 0,
});
