import { type Query, type QueryClient, queryOptions } from "@tanstack/react-query";
import type { PiugameSyncStatus } from "@/api/records/plays";
import { piugameApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "piugame-sync-status": [viewer: string | null];
  }
}

/** Everything that shows imported scores. Not the feed: it keeps its posts, and new ones come with a refresh. */
const scoreRoots = new Set<unknown>([
  "songs-library",
  "chart",
  "tiers",
  "profile",
  "song-analytics",
  "piugame-pumbility",
  "pumbility-differentials",
  "piugame-best",
  "piugame-recent",
  "piugame-recent-heatmap",
  "grade-goals",
  "level-leaderboard",
  "scouting-card",
]);

export const refreshScores = (client: QueryClient) =>
  void client.invalidateQueries({
    predicate: ({ queryKey }: Query) => scoreRoots.has(queryKey[0]),
  });

export const isImportingBests = (status: PiugameSyncStatus | undefined) =>
  status?.sync_in_progress === "best-scores";

/** How fresh the player's imported scores are. Whichever page reads that a full import has ended refreshes them. */
export const syncStatusQuery = (viewer: string | undefined) =>
  queryOptions({
    queryKey: ["piugame-sync-status", viewer ?? null],
    async queryFn({ client, queryKey }) {
      const status = recordFrom(await piugameApi.syncStatus(String(viewer)));
      const before = client.getQueryData<PiugameSyncStatus>(queryKey);
      if (isImportingBests(before) && !isImportingBests(status)) refreshScores(client);
      return status;
    },
    enabled: !!viewer,
    staleTime: 120_000,
    gcTime: Number.POSITIVE_INFINITY,
  });
