import { type QueryClient, type QueryKey, queryOptions } from "@tanstack/react-query";
import { refreshAll } from "@/api/cache";
import type { PiugameSyncStatus } from "@/api/records/plays";
import { piugameApi } from "@/api/registry";
import { recordReader } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";
import { refreshUser } from "@/shell/session";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "piugame-sync-status": [viewer: string | null];
  }
}

/** After new scores, and after the loss of all. They also bring the user's title and rating, which aren't in the cache. */
export function refreshScores(client: QueryClient) {
  refreshAll(client, { scores: true });
  void refreshUser();
}

/** After an import: its time, and whatever shows scores. */
export function refreshImported(client: QueryClient) {
  void client.invalidateQueries({ queryKey: ["piugame-sync-status"] });
  refreshScores(client);
}

export const isImportingBests = (status: PiugameSyncStatus | undefined) =>
  status?.sync_in_progress === "best-scores";

const readStatus = recordReader<PiugameSyncStatus>({});

const followMs = 20_000;
let nextRead: ReturnType<typeof setTimeout> | undefined;

/** Sees a running import to its end, even while no page shows it. */
function follow(client: QueryClient, queryKey: QueryKey, status: PiugameSyncStatus | undefined) {
  clearTimeout(nextRead);
  if (!isImportingBests(status)) return;
  nextRead = setTimeout(async () => {
    await client.refetchQueries({ queryKey }, { cancelRefetch: false });
    // After a failure it is still the last known status. After a sign-out there is none.
    follow(client, queryKey, client.getQueryData(queryKey));
  }, followMs);
}

/** How fresh the player's imported scores are. Whoever reads that a full import has ended refreshes them. */
export const syncStatusQuery = (viewer: string | undefined) =>
  queryOptions({
    queryKey: ["piugame-sync-status", viewer ?? null],
    async queryFn({ client, queryKey }) {
      const status = readStatus(recordFrom(await piugameApi.syncStatus(String(viewer))));
      const before = client.getQueryData<PiugameSyncStatus>(queryKey);
      const hasEnded = isImportingBests(before) && !isImportingBests(status);
      // A short import may begin and end between two reads.
      const isNewer = before && before.last_best_scores_sync !== status.last_best_scores_sync;
      if (hasEnded || isNewer) refreshScores(client);
      follow(client, queryKey, status);
      return status;
    },
    enabled: !!viewer,
    staleTime: 120_000,
    gcTime: Number.POSITIVE_INFINITY,
    // Or the refresh at the end of an import would begin with this very read.
    meta: { follows: "nothing" },
  });
