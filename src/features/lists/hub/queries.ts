/*
 * Reads the player's watchlists and creates, renames and deletes them. One cached query holds them
 * all, and the fetch behind it also serves the recover function of each write, which compares the
 * service's present state with what was asked for. Rename and delete first change the cached array
 * themselves and then refresh, while create leaves it all to the refresh.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useId } from "react";
import { changeCached, refreshAll } from "@/api/cache";
import { knownBefore, lookForNew, lookWhether } from "@/api/lostAnswers";
import type {
  WatchlistPlayer,
  WatchlistStanding,
  WatchlistSummary,
} from "@/api/records/watchlists";
import { watchlistsApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    watchlists: [];
  }
}

const readWatchlist = recordReader<WatchlistSummary>({
  name: text,
  players: listOf(
    recordReader<WatchlistPlayer>({
      player_name: text,
      standings: recordOf(recordReader({ overall: recordOf(recordReader<WatchlistStanding>({})) })),
    }),
  ),
});

/**
 * The array sits under `watchlists` in the answer, and each record in it goes through
 * readWatchlist.
 */
const fetchWatchlists = async () =>
  recordsIn(recordFrom(await watchlistsApi.list()).watchlists).map(readWatchlist);

export const watchlistsQuery = queryOptions({
  queryKey: ["watchlists"],
  queryFn: fetchWatchlists,
});

type Watchlists = WatchlistSummary[];

/** A new one shows with the read that follows: its answer tells nothing. */
export function useCreateWatchlist() {
  const client = useQueryClient();
  return useWrite({
    name: "create-watchlist",
    // Another dialog is for another watchlist.
    item: useId(),
    failureTitle: "Could not create the watchlist",
    nowOrNever: true,
    mutationFn: (name: string) => watchlistsApi.create(name),
    // The new watchlist's id isn't known here, so its name has to identify it. What the cache held
    // goes along as the state from before.
    recover: (name) =>
      lookForNew(
        knownBefore(client.getQueryState(watchlistsQuery.queryKey)),
        fetchWatchlists,
        (watchlist: WatchlistSummary) => watchlist.name === name,
      ),
    onSuccess: () => refreshAll(client),
  });
}

export function useRenameWatchlist({ id }: WatchlistSummary) {
  const client = useQueryClient();
  return useWrite({
    name: "rename-watchlist",
    item: id,
    failureTitle: "Could not rename the watchlist",
    nowOrNever: true,
    mutationFn: (name: string) => watchlistsApi.rename(id, name),
    // Both id and name must match, since another watchlist may already bear the new name.
    recover: (name) =>
      lookWhether(fetchWatchlists, (all) =>
        all.some((each) => each.id === id && each.name === name),
      ),
    // Only the renamed entry is copied. The others stay the same objects.
    onSuccess(_, name) {
      changeCached(client, watchlistsQuery, (all: Watchlists) =>
        all.map((each) => (each.id === id ? { ...each, name } : each)),
      );
      refreshAll(client);
    },
  });
}

export function useDeleteWatchlist({ id }: WatchlistSummary) {
  const client = useQueryClient();
  return useWrite({
    name: "delete-watchlist",
    item: id,
    nowOrNever: true,
    mutationFn: () => watchlistsApi.remove(id),
    // `every` is true for an empty array, so deleting the last watchlist counts as done too.
    recover: () => lookWhether(fetchWatchlists, (all) => all.every((each) => each.id !== id)),
    identity: () => id,
    onSuccess() {
      changeCached(client, watchlistsQuery, (all: Watchlists) =>
        all.filter((each) => each.id !== id),
      );
      refreshAll(client);
    },
    onError: (error) => notifyFailure("Could not delete the watchlist", error),
  });
}
