/*
 * Sends the requests for a user's watchlists and the players on them. A list is found by its id,
 * and a player on it by the id of the entry. Changes have untyped answers, so a caller reads
 * `list` or `get` again to show them.
 */
import { type Id, ifSet, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import type { BoardImprovements } from "../records/progress";
import type { PlayerSearch, WatchlistDetail, Watchlists } from "../records/watchlists";

/** A player on the official leaderboards, possibly without an account here. */
export type WatchedPlayer = { playerName: string; userId?: Id; avatarUrl?: string };

export const createWatchlistsApi = (client: ApiClient) => ({
  list: () => client.request<Watchlists>("/api/watchlists"),
  create: (name: string) => client.request("/api/watchlists", { method: "POST", body: { name } }),
  rename: (watchlistId: Id, name: string) =>
    client.request(path`/api/watchlists/${watchlistId}`, { method: "PATCH", body: { name } }),
  remove: (watchlistId: Id) =>
    client.request(path`/api/watchlists/${watchlistId}`, { method: "DELETE" }),

  get: (watchlistId: Id) => client.request<WatchlistDetail>(path`/api/watchlists/${watchlistId}`),
  // Both filters are optional, as is the object that holds them, so the list's id is enough.
  differentials: (watchlistId: Id, { mode, before }: { mode?: string; before?: string } = {}) =>
    client.request<BoardImprovements>(
      withQuery(path`/api/watchlists/${watchlistId}/differentials`, {
        mode: ifSet(mode),
        before: ifSet(before),
      }),
    ),
  // The player is sent as it is, so the field names of `WatchedPlayer` are also those of the
  // request.
  addPlayer: (watchlistId: Id, player: WatchedPlayer) =>
    client.request(path`/api/watchlists/${watchlistId}/players`, { method: "POST", body: player }),
  // Takes the entry's id, not the `userId`, which a watched player may not have.
  removePlayer: (watchlistId: Id, entryId: Id) =>
    client.request(path`/api/watchlists/${watchlistId}/players/${entryId}`, { method: "DELETE" }),
  // The text is the only thing required. Naming a watchlist sends it along as `watchlist_id`.
  searchPlayers: ({ q, watchlistId, limit }: { q: string; watchlistId?: Id; limit?: number }) =>
    client.request<PlayerSearch>(
      withQuery("/api/watchlists/search/players", {
        q,
        watchlist_id: ifSet(watchlistId),
        limit: ifSet(limit),
      }),
    ),
});
