import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { ApiError } from "@/api/client";
import type {
  PlayerSearchHit,
  Watchlist,
  WatchlistPlayer,
  WatchlistStanding,
} from "@/api/records/watchlists";
import { watchlistsApi } from "@/api/registry";
import { improvementsFrom } from "@/kit/progress/improvements/improvementsFrom";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { asRecord, listFrom, recordFrom } from "@/lib/records";
import { notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    /** The list of all. */
    watchlists: [];
    watchlist: [id: number];
    "watchlist-differentials": [id: number];
    "watchlist-player-search": [id: number, text: string];
  }
}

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
export const watchlistQuery = (id: number) =>
  queryOptions({
    queryKey: ["watchlist", id],
    queryFn: async () => {
      try {
        const watchlist = asRecord(recordFrom(await watchlistsApi.get(id)).watchlist);
        return watchlist && readWatchlist(watchlist);
      } catch (problem) {
        if (problem instanceof ApiError && problem.status === 404) return null;
        throw problem;
      }
    },
  });

export const watchlistMovesQuery = (id: number) =>
  queryOptions({
    queryKey: ["watchlist-differentials", id],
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
    queryFn: async () => {
      const answer = await watchlistsApi.searchPlayers({ q: term, watchlistId: id });
      return listFrom(recordFrom(answer).players).map(readHit);
    },
  });

/** Their answers depend on who is on the list. */
const searchesFor = (id: number) => ({ queryKey: ["watchlist-player-search", id] as const });

/** Done once the player is on the list: only a read tells the new entry. */
export function useWatchPlayer(id: number, hit: PlayerSearchHit) {
  const client = useQueryClient();
  return useWrite({
    name: "watch-player",
    item: `${id} ${hit.name_key}`,
    mutationFn: () =>
      watchlistsApi.addPlayer(id, {
        playerName: hit.player_name ?? "",
        userId: hit.user_id || undefined,
        avatarUrl: hit.piugame_avatar_url || undefined,
      }),
    onSuccess() {
      void client.invalidateQueries({ queryKey: ["watchlists"] });
      // The search that is shown stays until the player is on the list.
      void client.invalidateQueries({ ...searchesFor(id), refetchType: "none" });
    },
    settledBy: { queryKey: ["watchlist", id] },
    failureTitle: "Could not add the player",
  });
}

export function useUnwatchPlayer(id: number, entry: WatchlistPlayer) {
  const client = useQueryClient();
  return useWrite({
    name: "unwatch-player",
    item: `${id} ${entry.id}`,
    mutationFn: () => watchlistsApi.removePlayer(id, entry.id),
    onSuccess() {
      changeCached<Watchlist | null>(client, { queryKey: ["watchlist", id] }, (watchlist) =>
        watchlist?.players?.some((player) => player.id === entry.id)
          ? { ...watchlist, players: watchlist.players.filter(({ id }) => id !== entry.id) }
          : watchlist,
      );
      void client.invalidateQueries({ queryKey: ["watchlist", id] });
      void client.invalidateQueries({ queryKey: ["watchlists"] });
      void client.invalidateQueries(searchesFor(id));
    },
    onError: (error) => notifyFailure("Could not remove the player", error),
  });
}
