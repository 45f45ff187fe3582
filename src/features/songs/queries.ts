import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useFocusEffect } from "expo-router";
import { useCallback } from "react";
import { piugameApi } from "@/api/registry";
import { songLibraryQuery } from "@/kit/chart/songLibrary";

type Viewer = string | undefined;

/** How fresh the player's imported scores are. */
export const syncStatusQuery = (viewer: Viewer) =>
  queryOptions({
    queryKey: ["piugame-sync-status", viewer ?? null],
    queryFn: () => piugameApi.syncStatus(String(viewer)),
    enabled: !!viewer,
    staleTime: 120_000,
  });

/** Scores may have come in while the tab was away: each time it is back, both are asked for again. */
export function useFreshScoresOnFocus(viewer: Viewer) {
  const queryClient = useQueryClient();
  useFocusEffect(
    useCallback(() => {
      if (!viewer) return;
      for (const { queryKey } of [songLibraryQuery(viewer), syncStatusQuery(viewer)]) {
        // The first download of the catalogue may still be on its way: it is not begun anew.
        void queryClient.invalidateQueries({ queryKey }, { cancelRefetch: false });
      }
    }, [viewer, queryClient]),
  );
}
