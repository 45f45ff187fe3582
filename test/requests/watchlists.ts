/*
 * Sets the watchlist methods, from the lists and their players to the player search, beside their
 * requests.
 */
import type { Requests } from "./types";

/**
 * `differentials` drops empty filters, whereas the search keeps `q=` even when empty and drops a
 * zero `limit` or `watchlistId`. The order of the query is the method's own, not the argument's:
 * `before` is given first but follows `mode`. These queries write a space as `+`. A `userId` of
 * `undefined` must not show up in the body.
 */
export const watchlistsApi: Requests = [
  ["list", [], "GET /api/watchlists"],
  ["create", ["Rivals"], "POST /api/watchlists", { body: { name: "Rivals" } }],
  ["rename", ["a/b", "Rivals"], "PATCH /api/watchlists/a%2Fb", { body: { name: "Rivals" } }],
  ["remove", ["a/b"], "DELETE /api/watchlists/a%2Fb"],

  ["get", ["a/b"], "GET /api/watchlists/a%2Fb"],
  ["differentials", ["a/b"], "GET /api/watchlists/a%2Fb/differentials"],
  ["differentials", [1, { mode: "", before: "" }], "GET /api/watchlists/1/differentials"],
  [
    "differentials",
    [1, { before: "2030-01-01 10:00", mode: "Single" }],
    "GET /api/watchlists/1/differentials?mode=Single&before=2030-01-01+10%3A00",
  ],
  [
    "addPlayer",
    ["a/b", { playerName: "P", userId: undefined, avatarUrl: "/p.png" }],
    "POST /api/watchlists/a%2Fb/players",
    { body: { playerName: "P", avatarUrl: "/p.png" } },
  ],
  ["removePlayer", ["a/b", "c/d"], "DELETE /api/watchlists/a%2Fb/players/c%2Fd"],
  ["searchPlayers", [{ q: "", watchlistId: 0, limit: 0 }], "GET /api/watchlists/search/players?q="],
  [
    "searchPlayers",
    [{ limit: 5, watchlistId: 1, q: "a b" }],
    "GET /api/watchlists/search/players?q=a+b&watchlist_id=1&limit=5",
  ],
];
