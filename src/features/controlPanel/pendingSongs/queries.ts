/*
 * Loads the waiting songs and sends the changes that are made to them. For some changes send first
 * compares the song with a fresh list, then useChangeSong puts the list from the answer into the
 * cache. If an answer is lost, isDone looks in a newly fetched list for the effect of the change.
 * The writes share one mutation key, by which useSongChanges finds them wherever they were
 * started.
 */
import { queryOptions, useMutationState, useQueryClient } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import type { PendingChart, PendingSong, PendingSongList } from "@/api/records/adminSongs";
import { songAdminApi } from "@/api/registry";
import { expectAsShown } from "@/kit/admin/asShown";
import { chartLabel } from "@/kit/chart/modes";
import { listOf, recordReader, text } from "@/lib/recordReader";
import { asRecord, recordFrom, recordsIn } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";
import { inOrder } from "./charts";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "pending-songs": [];
  }
}

const readSong = recordReader<PendingSong>({
  title: text,
  artist: text,
  charts: listOf(recordReader<PendingChart>({ mode: text })),
});
/**
 * Serves the first load and the answers to writes alike, as both carry the list under songs.
 */
const readSongs = (answer: PendingSongList) => recordsIn(recordFrom(answer).songs).map(readSong);

async function fetchPending() {
  const answer = await songAdminApi.listPending();
  // Either may be missing. Without ranges an empty record is returned, for which levelsOfMode
  // falls back to 1 to 29, and without a list of modes three fixed ones are offered.
  const { level_ranges: ranges, valid_modes: modes } = recordFrom(answer);
  return {
    songs: readSongs(answer),
    ranges: asRecord(ranges) ?? {},
    modes: Array.isArray(modes) ? modes.map(String) : ["Single", "Double", "CoOp"],
  };
}

export type PendingSongs = Awaited<ReturnType<typeof fetchPending>>;

export const pendingSongsQuery = queryOptions({
  queryKey: ["pending-songs"],
  queryFn: fetchPending,
  staleTime: 0,
});

/**
 * The kinds are told apart by which key is present, not by its value, so that { steam: false } is
 * still recognised as a change.
 */
export type SongChange = { song: Id } & (
  | { add: { mode: string; level: number } }
  | { remove: Id }
  | { steam: boolean }
  /** The song as it stood there, complete. */
  | { resolved: PendingSong }
);

/**
 * Reads from the server and not from the cache, which may hold the very state that a colleague has
 * overtaken.
 */
const readPending = async () => (await fetchPending()).songs;
/**
 * Reduces a song to the sorted labels of its charts, so that the mere order in which they arrive
 * doesn't count as a change.
 */
const chartsOf = ({ charts = [] }: PendingSong) =>
  inOrder(charts).map(({ mode, level }) => chartLabel(mode, level));

/** Colleagues hide songs, and take out charts: one that is hidden without any would never get them. */
async function send(change: SongChange) {
  if ("add" in change) {
    return songAdminApi.addChart(change.song, change.add.mode, change.add.level);
  }
  if ("remove" in change) {
    // Only the id is compared, so the song just has to be waiting still. Other changes to it don't
    // prevent the removal of a chart.
    await expectAsShown<{ id: Id }>({ id: change.song }, readPending);
    return songAdminApi.removeChart(change.remove);
  }
  // Here the charts count too: if the song was shown with Single 7 and a colleague has taken that
  // out, it must not be hidden. A Steam Link change goes on to the update without a check.
  if ("resolved" in change) await expectAsShown(change.resolved, readPending, chartsOf);
  return songAdminApi.update(
    change.song,
    "steam" in change ? { steam_link_exclusive: change.steam } : { resolved: true },
  );
}

/** Whether the list shows the change, for when its own answer was lost. */
function isDone({ songs }: PendingSongs, change: SongChange) {
  const song = songs.find(({ id }) => isSameId(id, change.song));
  // A song that has left the list was hidden. That fulfils a "resolved" change, while any other
  // change can't be confirmed any more.
  if (!song) return "resolved" in change;
  const { charts = [] } = song;
  if ("add" in change) {
    const { mode, level } = change.add;
    // The level is turned into a number first, so that 14 and "14" count as the same.
    return charts.some((chart) => chart.mode === mode && Number(chart.level) === level);
  }
  if ("remove" in change) return !charts.some(({ id }) => isSameId(id, change.remove));
  // A "resolved" change that gets here is not done, since its song is still in the list.
  return "steam" in change && !!song.steam_link_exclusive === change.steam;
}

const name = "pending-song";

/** Each answer holds the whole list: sent one after the other, the last one is the newest. */
export function useChangeSong(onError: (change: SongChange) => void) {
  const client = useQueryClient();
  return useWrite<SongChange, PendingSong[]>({
    name,
    queued: true,
    nowOrNever: true,
    failureTitle: "Could not change the song",
    isTold: true,
    mutationFn: async (change) => readSongs(await send(change)),
    recover: (change) => {
      // If the fetched list shows the change, its songs take the place of the lost answer.
      // Otherwise the result is undefined, and the change is not taken as done.
      const look = lookWhether(fetchPending, (list) => isDone(list, change));
      return async () => (await look())?.songs;
    },
    onSuccess(songs) {
      // The answers are read for songs only, so the ranges and modes of the cached list are kept.
      changeCached(client, pendingSongsQuery, (list: PendingSongs) => ({ ...list, songs }));
      refreshAll(client);
      // It follows new scores only.
      void client.invalidateQueries({ queryKey: ["songs-library"] });
    },
    onError: (_, change) => onError(change),
  });
}

/** How the last change of each song went. */
export const useSongChanges = () =>
  useMutationState({
    filters: { mutationKey: [name] },
    // The cast is needed because the mutation cache doesn't know the type of the variables. They
    // may also be undefined, in which case the entry matches no particular song.
    select: ({ state }) => ({
      song: (state.variables as SongChange | undefined)?.song,
      isPending: state.status === "pending",
      error: state.error,
    }),
  });
