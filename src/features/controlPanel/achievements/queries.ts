import { queryOptions } from "@tanstack/react-query";
import type { AchievementSeries, AdminAchievementTier } from "@/api/records/adminAchievements";
import { adminApi } from "@/api/registry";
import { listOf, recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";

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
  listFrom(recordFrom(await adminApi.achievements.list()).series).map(readSeries);

export const seriesQuery = queryOptions({
  queryKey: ["admin-achievements"],
  queryFn: fetchSeries,
  staleTime: 0,
});
