/*
 * Describes the cached queries for the song rails on the home page and for the figures of a single
 * song. Each unwraps the list from its answer and runs the entries through a reader before they
 * are stored. Both rails share one reader and stay fresh for five minutes, the figures for one.
 */
import { queryOptions } from "@tanstack/react-query";
import type { BestPlay, PlayedSong, TavoroChartStats } from "@/api/records/songPlays";
import { songsApi } from "@/api/registry";
import { recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "songs-release-latest": [];
    "songs-most-played": [];
    "tavoro-song-stats": [title: string];
  }
}

const readSong = recordReader<PlayedSong>({
  song_group_key: text,
  title: text,
  artist: text,
  jacket_url: text,
});

/** The newest songs of the game. */
export const latestReleaseQuery = () =>
  queryOptions({
    queryKey: ["songs-release-latest"],
    queryFn: async () => recordsIn(recordFrom(await songsApi.latestRelease()).songs).map(readSong),
    staleTime: 300_000,
  });

export const mostPlayedQuery = () =>
  queryOptions({
    queryKey: ["songs-most-played"],
    // Asks for twelve songs. Their order is kept, and the ranks on the home page are counted from
    // it.
    queryFn: async () => recordsIn(recordFrom(await songsApi.mostPlayed(12)).songs).map(readSong),
    staleTime: 300_000,
  });

const readChart = recordReader<TavoroChartStats>({
  mode: text,
  best: recordOf(recordReader<BestPlay>({ username: text, avatar: text })),
});

/** How the app's players play one song, by its title. */
export const songStatsQuery = (title: string) =>
  queryOptions({
    queryKey: ["tavoro-song-stats", title],
    queryFn: async () => {
      // Takes the charts out so that they can be read one by one, and passes the totals on as they
      // came. The charts are put back last, under the same name.
      const { charts, ...totals } = recordFrom(await songsApi.tavoroSongStats(title));
      return { ...totals, charts: recordsIn(charts).map(readChart) };
    },
    staleTime: 60_000,
  });
