import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useFocusEffect } from "expo-router";
import { useCallback } from "react";
import { piugameApi, songsApi } from "@/api/registry";

type Viewer = string | undefined;

/** The whole catalogue with the viewer's best on every chart. Other screens look charts up in it. */
export const songLibraryQuery = (viewer: Viewer) =>
  queryOptions({
    queryKey: ["songs-library", viewer ?? null],
    queryFn: () => songsApi.library(viewer ? { user_id: viewer } : undefined),
  });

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
