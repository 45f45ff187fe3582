import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import type { Play } from "@/api/records/plays";
import type { LevelPercentile } from "@/api/records/progress";
import { piugameApi, songsApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom, recordsIn } from "@/lib/records";
import { heatmapYears } from "../heatmap/heatmap";
import { recentPlaysQuery } from "../queries";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "piugame-recent-heatmap": [player: string, year: number];
    rankings: [player: string];
  }
}

/** All plays of a year, newest first, as they come: there may be thousands, and only those of one day are read. */
export const playsOfYearQuery = (player: string, year: number) =>
  queryOptions({
    queryKey: ["piugame-recent-heatmap", player, year],
    queryFn: async (): Promise<readonly Play[]> =>
      listFrom(recordFrom(await piugameApi.recentlyPlayed(player, { sort: "desc", year })).plays),
    staleTime: 300_000,
    // To compare thousands with those from before takes a cheap phone longer than to draw them anew.
    structuralSharing: false,
    meta: { follows: "scores" },
  });

/** Reads what the page shows first while the player themselves are read. */
export function usePrefetchedDays(player?: string) {
  const client = useQueryClient();
  useEffect(() => {
    if (player === undefined) return;
    const [year] = heatmapYears(Date.now()) as [number];
    void client.prefetchQuery(recentPlaysQuery(player));
    void client.prefetchQuery(playsOfYearQuery(player, year));
  }, [client, player]);
}

const readPercentile = recordReader<LevelPercentile>({ mode: text });

export const rankingsQuery = (player: string) =>
  queryOptions({
    queryKey: ["rankings", player],
    async queryFn() {
      const { pumbility_percentile, level_percentiles } = recordFrom(
        await songsApi.rankings(player),
      );
      return {
        pumbility_percentile,
        level_percentiles: recordsIn(level_percentiles).map(readPercentile),
      };
    },
    staleTime: 300_000,
  });
