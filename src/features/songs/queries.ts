import { queryOptions } from "@tanstack/react-query";
import { piugameApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";

/** How fresh the player's imported scores are. */
export const syncStatusQuery = (viewer: string | undefined) =>
  queryOptions({
    queryKey: ["piugame-sync-status", viewer ?? null],
    queryFn: async () => recordFrom(await piugameApi.syncStatus(String(viewer))),
    enabled: !!viewer,
    staleTime: 120_000,
    gcTime: Number.POSITIVE_INFINITY,
  });
