/*
 * Reads and writes watchlists. The queries turn raw answers into typed records before they reach
 * the cache, and the two writes change membership. Both writes share fetchWatchlist with the main
 * query, since their recover step reads the list itself to see whether the change is there.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { changeCached, refreshAll } from "@/api/cache";
import { ifThere } from "@/api/client";
import { lookWhether } from "@/api/lostAnswers";
import type {
  PlayerSearchHit,
  Watchlist,
  WatchlistPlayer,
  WatchlistStanding,
} from "@/api/records/watchlists";
import { watchlistsApi } from "@/api/registry";
import { improvementsFrom } from "@/kit/boards/improvements/improvementsFrom";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { asRecord, listFrom, recordFrom } from "@/lib/records";
import { notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";

/**
 * Adds these keys to the shared interface, so their parts are typed.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    watchlist: [id: number];
    "watchlist-differentials": [id: number];
    "watchlist-player-search": [id: number, text: string];
  }
}

/**
 * Used for each of the three boards below.
 */
const standing = recordOf(recordReader<WatchlistStanding>({ source: text }));

const readWatchlist = recordReader<Watchlist>({
  name: text,
  players: listOf(
    recordReader<WatchlistPlayer>({
      player_name: text,
      user_id: text,
      avatar: text,
      piugame_avatar_url: text,
      standings: recordOf(
        recordReader({ overall: standing, singles: standing, doubles: standing }),
      ),
    }),
  ),
});

/** Null for a watchlist that doesn't exist. */
const fetchWatchlist = (id: number) =>
  ifThere(
    watchlistsApi.get(id).then((answer) => {
      // An answer without a watchlist record skips the reader, and the empty value is passed on as
      // it is.
      const watchlist = asRecord(recordFrom(answer).watchlist);
      return watchlist && readWatchlist(watchlist);
    }),
  );

/**
 * Removal changes the cache through these same options, so key and shape must stay in step.
 */
export const watchlistQuery = (id: number) =>
  queryOptions({ queryKey: ["watchlist", id], queryFn: () => fetchWatchlist(id) });

export const watchlistMovesQuery = (id: number) =>
  queryOptions({
    queryKey: ["watchlist-differentials", id],
    // Improvements count as fresh for a minute; within it, opening the list again needs no
    // request.
    queryFn: async () => improvementsFrom(await watchlistsApi.differentials(id)),
    staleTime: 60_000,
  });

const readHit = recordReader<PlayerSearchHit>({
  name_key: text,
  player_name: text,
  user_id: text,
  piugame_avatar_url: text,
});

export const playerSearchQuery = (id: number, term: string) =>
  queryOptions({
    queryKey: ["watchlist-player-search", id, term],
    // The term is part of the key, so hits for "ann" can't appear under "anna".
    queryFn: async () => {
      const answer = await watchlistsApi.searchPlayers({ q: term, watchlistId: id });
      return listFrom(recordFrom(answer).players).map(readHit);
    },
  });

/** The new entry comes with the read that follows: the answer tells nothing of it. */
export function useWatchPlayer(id: number, hit: PlayerSearchHit) {
  const client = useQueryClient();
  return useWrite({
    name: "watch-player",
    item: `${id} ${hit.name_key}`,
    failureTitle: "Could not add the player",
    // An empty user id or picture address is left undefined instead of being sent as an empty
    // string.
    mutationFn: () =>
      watchlistsApi.addPlayer(id, {
        playerName: hit.player_name ?? "",
        userId: hit.user_id || undefined,
        avatarUrl: hit.piugame_avatar_url || undefined,
      }),
    // Looks for the exact player name in a fresh read. A list that is gone counts as not added.
    recover: () =>
      lookWhether(
        () => fetchWatchlist(id),
        (watchlist) =>
          !!watchlist?.players?.some(({ player_name }) => player_name === hit.player_name),
      ),
    onSuccess: () => refreshAll(client),
  });
}

export function useUnwatchPlayer(id: number, entry: WatchlistPlayer) {
  const client = useQueryClient();
  return useWrite({
    name: "unwatch-player",
    item: `${id} ${entry.id}`,
    mutationFn: () => watchlistsApi.removePlayer(id, entry.id),
    // The reverse of the check for adding, by entry id: a list that is gone counts as removed.
    recover: () =>
      lookWhether(
        () => fetchWatchlist(id),
        (watchlist) => !watchlist?.players?.some((player) => player.id === entry.id),
      ),
    identity: () => entry.id,
    // The cached list loses the player first, so the row can go without waiting for the refresh
    // that follows.
    onSuccess() {
      changeCached(client, watchlistQuery(id), (watchlist: Watchlist) => ({
        ...watchlist,
        players: watchlist.players?.filter((player) => player.id !== entry.id),
      }));
      refreshAll(client);
    },
    // The row shows no error text of its own, so a failure is told in a dialog.
    onError: (error) => notifyFailure("Could not remove the player", error),
  });
}
