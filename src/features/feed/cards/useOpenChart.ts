import { useQuery, useQueryClient } from "@tanstack/react-query";
import { toCanonicalSongTitle } from "@/i18n/canonicalTitles";
import { songLibraryQuery } from "@/kit/chart/songLibrary";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { findChartIdInLibrary } from "../item/feedItem";
import type { CardActions } from "./cardActions";

/** Opens the chart of a row: by its id, else as the song library knows it, else by a search for the song. */
export function useOpenChart(): CardActions["onJacket"] {
  const { user } = useAuth();
  const cache = useQueryClient();
  const library = songLibraryQuery(user?.id);
  // Kept at hand for the presses. The feed draws nothing of it, so it isn't drawn anew either.
  useQuery({ ...library, staleTime: 300_000, notifyOnChangeProps: [] });
  return (chartId, title, mode, level) => {
    const songs = cache.getQueryData(library.queryKey);
    const id = chartId || findChartIdInLibrary(songs, title, mode, level);
    openPath(id ? links.song(id) : links.songs({ q: toCanonicalSongTitle(title) || title }));
  };
}
