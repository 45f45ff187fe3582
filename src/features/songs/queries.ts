/*
 * Describes the query for a viewer's score sync status: disabled without a viewer, fresh for two
 * minutes, and never garbage collected.
 */
import { queryOptions } from "@tanstack/react-query";
import { piugameApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  // Ties the key to its parameter, which is null when signed out.
  interface QueryKeys {
    "piugame-sync-status": [viewer: string | null];
  }
}

/** How fresh the player's imported scores are. */
export const syncStatusQuery = (viewer: string | undefined) =>
  queryOptions({
    queryKey: ["piugame-sync-status", viewer ?? null],
    queryFn: async () => recordFrom(await piugameApi.syncStatus(String(viewer))),
    enabled: !!viewer,
    staleTime: 120_000,
    gcTime: Number.POSITIVE_INFINITY,
  });
