import { useQueryClient } from "@tanstack/react-query";
import { toCanonicalSongTitle } from "@/i18n/canonicalTitles";
import { songLibraryQuery } from "@/kit/chart/songLibrary";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { usePageQuery } from "@/ui/usePageQuery";
import { findChartIdInLibrary } from "../item/feedItem";
import type { CardActions } from "./cardActions";

/** Opens a chart by its id, or by looking it up in the song library, or else by searching for the song. */
export function useOpenChart(feedIsLoaded: boolean): CardActions["onJacket"] {
  const { user } = useAuth();
  const cache = useQueryClient();
  const library = songLibraryQuery(user?.id);
  // Loaded in advance, but after the feed, which would have to wait while this long list is read. Only presses use it,
  // so the feed doesn't re-render when it arrives.
  usePageQuery({ ...library, enabled: feedIsLoaded, staleTime: 300_000, notifyOnChangeProps: [] });
  return (chartId, title, mode, level) => {
    const songs = cache.getQueryData(library.queryKey);
    const id = chartId || findChartIdInLibrary(songs, title, mode, level);
    openPath(id ? links.song(id) : links.songs({ q: toCanonicalSongTitle(title) || title }));
  };
}
