/*
 * Fetches the song catalogue, cleans it before it enters the query cache, and offers the search
 * and the chart order for it. Because the cleaning runs inside the query function, readers of the
 * cache get songs whose charts are a list, even where the service sent null.
 */
import { queryOptions } from "@tanstack/react-query";
import type { Chart, SongGroup, SongLibrary } from "@/api/records/songs";
import { songsApi } from "@/api/registry";
import { plainRecord } from "@/lib/recordReader";
import { asRecord, listFrom, recordFrom, recordsIn } from "@/lib/records";

export type LibrarySong = SongGroup & { charts: Chart[] };

/**
 * Charts and release are taken out first, since plainRecord drops nested fields and would remove
 * both. Each is then cleaned on its own and put back.
 */
function cleanSong({ charts, release, ...song }: SongGroup): LibrarySong {
  const known = asRecord(release);
  return {
    ...plainRecord(song),
    release: known && plainRecord(known),
    charts: recordsIn(charts).map(plainRecord),
  };
}

export function cleanLibrary(response: SongLibrary) {
  const library = recordFrom(response);
  return { ...library, songs: listFrom(library.songs).map(cleanSong) };
}

export type Library = ReturnType<typeof cleanLibrary>;

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "songs-library": [viewer: string | null];
  }
}

/** The whole catalogue with the viewer's best on every chart. */
export const songLibraryQuery = (viewer: string | undefined) =>
  queryOptions({
    queryKey: ["songs-library", viewer ?? null],
    queryFn: async () =>
      cleanLibrary(await songsApi.library(viewer ? { user_id: viewer } : undefined)),
    meta: { follows: "scores" },
  });

/** The songs with the text in their title or their artist. */
export function findSongs(songs: readonly LibrarySong[], search: string) {
  // A blank search becomes "", which every text includes, so all songs are returned.
  const text = search.trim().toLowerCase();
  const matches = (value: unknown) =>
    String(value ?? "")
      .toLowerCase()
      .includes(text);
  return songs.filter(({ title, artist }) => matches(title) || matches(artist));
}

const modeOrder = ["Single", "Double", "CoOp", "UCS"];

const modeRank = ({ mode }: Chart) => {
  const rank = modeOrder.indexOf(String(mode));
  // Unknown modes get rank 4, behind "UCS" at 3; the -1 of indexOf would put them first.
  return rank === -1 ? modeOrder.length : rank;
};

/**
 * Level decides only when the ranks are equal: Single 15 against Double 10 gives 0 - 1, so Single
 * comes first. A missing level counts as 0.
 */
export const compareLibraryCharts = (a: Chart, b: Chart) =>
  modeRank(a) - modeRank(b) || (a.level ?? 0) - (b.level ?? 0);
