/*
 * Fetches the admin's queue of songs without a length, 50 to a page, and reshapes each answer into
 * plain songs and counts. The list query and the search for one song share the same fetch and
 * reader, so a song has the same id and fields in both. After a save, a queue at hand can be
 * corrected without another request.
 */
import { queryOptions } from "@tanstack/react-query";
import type { MissingDurationSong, MissingDurations } from "@/api/records/adminSongs";
import { adminApi } from "@/api/registry";
import { findInPages } from "@/kit/admin/findInPages";
import { readNumber } from "@/lib/numbers";
import { recordReader, text, untouched } from "@/lib/recordReader";
import { asRecord, recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "missing-song-durations": [search: string, page: number];
  }
}

const pageSize = 50;

const readSong = recordReader<MissingDurationSong>({
  song_group_key: text,
  title: text,
  artist: text,
  chart_labels: untouched,
});

function readQueue(answer: MissingDurations) {
  const { results, coverage, total, total_pages } = recordFrom(answer);
  const figures = asRecord(coverage);
  return {
    songs: recordsIn(results)
      .map(readSong)
      .map(({ song_group_key: id, chart_labels: labels, ...song }) => ({
        ...song,
        id,
        charts: Array.isArray(labels) ? labels.join("  ") : "",
      })),
    songCount: readNumber(figures?.total_songs),
    complete: readNumber(figures?.with_duration),
    missing: readNumber(figures?.missing_duration),
    total: readNumber(total),
    totalPages: readNumber(total_pages),
  };
}

export type DurationQueue = ReturnType<typeof readQueue>;
export type UntimedSong = DurationQueue["songs"][number];

const fetchQueue = async (q: string, page: number) =>
  readQueue(await adminApi.songs.missingDurations({ q, page, limit: pageSize }));

/** The song alone, or nothing once it has a length. Some have no title, or aren’t found by it. */
export const findUntimed = ({ id, title = "" }: UntimedSong) =>
  findInPages<UntimedSong>(
    (song) => song.id === id,
    [title.trim(), ""],
    async (search, page) => {
      const { songs, totalPages } = await fetchQueue(search, page);
      return { items: songs, pages: totalPages };
    },
  );

/**
 * Both arguments of the fetch are in the key, so each search and page is cached apart. With a
 * stale time of 0, a cached page still counts as due for a refetch.
 */
export const missingDurationsQuery = (search: string, page: number) =>
  queryOptions({
    queryKey: ["missing-song-durations", search, page],
    queryFn: () => fetchQueue(search, page),
    staleTime: 0,
  });

/** The queue once the song has its length. */
export function withoutSong(queue: DurationQueue, id: string): DurationQueue {
  // If the song is not on this page, the same queue object comes back and no count moves.
  const songs = queue.songs.filter((song) => song.id !== id);
  if (songs.length === queue.songs.length) return queue;
  // With 51 songs left, this gives 50, and the pages go from 2 to 1.
  const total = queue.total - 1;
  return {
    ...queue,
    songs,
    complete: queue.complete + 1,
    missing: queue.missing - 1,
    total,
    totalPages: Math.ceil(total / pageSize),
  };
}
