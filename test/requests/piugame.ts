/*
 * Maps calls on a PIUGAME client to their expected requests, from scores and training figures to
 * credentials, syncs, shoes and leaderboards. Read calls mostly test how optional filters become a
 * query, and write calls test the body and the timeout. Sync calls take no arguments and send no
 * body, but wait far longer than other calls: 180 seconds for best scores and 90 for recent plays
 * or pumbility. Expected URLs are plain text, so parameter order and the style of escaping count
 * as part of the result.
 */
import type { Requests } from "./types";

/**
 * The spaces around the password are deliberate test data: it must be sent exactly as typed,
 * because trimming would change the credential.
 */
const login = { piugame_username: "a", piugame_password: " b " };
/**
 * Values stay strings here, so "5" and "0" must not turn into a number or a boolean. The same
 * method also accepts a FormData, in which case the row expects form entries in place of a body.
 */
const shoe = { make: "Make", model: "Model", colorway: "", catalog_id: "5", set_current: "0" };

/**
 * Zero is not treated alike everywhere. shoesCatalog keeps numeric 0 for page and limit but drops
 * the strings "5" and "1", so it filters by type; shoesStats keeps 0 too, while recentlyPlayed,
 * pumbilityLeaderboard and myTop100Scores drop it. Required parameters stay even when empty,
 * giving player_name=, level= and chart_key=. The over20 filters treat "all" like no filter and
 * leave it out. pumbilityPlayerSheet with nothing but empty values still ends in a bare question
 * mark. Single values are escaped as a%20b in bestScores and over20ChartTop100, but as a+b where
 * several filters are combined.
 */
export const piugameApi: Requests = [
  ["bestScores", ["a/b"], "GET /api/piugame/best-scores/a%2Fb"],
  ["bestScores", ["u", "a b"], "GET /api/piugame/best-scores/u?mode=a%20b"],
  ["bestScores", ["u", ""], "GET /api/piugame/best-scores/u"],
  ["recentlyPlayed", ["a/b"], "GET /api/piugame/recently-played/a%2Fb"],
  ["recentlyPlayed", ["u", { limit: 0, sort: "", year: "" }], "GET /api/piugame/recently-played/u"],
  [
    "recentlyPlayed",
    ["u", { limit: 50, sort: "a b", year: 2030 }],
    "GET /api/piugame/recently-played/u?year=2030&sort=a+b&limit=50",
  ],
  ["pumbility", ["a/b"], "GET /api/piugame/pumbility/a%2Fb"],
  ["pumbilityDifferentials", ["a/b"], "GET /api/piugame/pumbility-differentials/a%2Fb"],
  [
    "pumbilityDifferentials",
    ["u", { before: "", mode: "" }],
    "GET /api/piugame/pumbility-differentials/u",
  ],
  [
    "pumbilityDifferentials",
    ["u", { before: "2030-01-01 10:00", mode: "Single" }],
    "GET /api/piugame/pumbility-differentials/u?mode=Single&before=2030-01-01+10%3A00",
  ],
  ["boardDifferentials", [""], "GET /api/piugame/board-differentials?player_name="],
  [
    "boardDifferentials",
    ["A B", { before: "", mode: "" }],
    "GET /api/piugame/board-differentials?player_name=A+B",
  ],
  [
    "boardDifferentials",
    ["A", { before: "2030", mode: "Single" }],
    "GET /api/piugame/board-differentials?player_name=A&mode=Single&before=2030",
  ],
  ["titles", ["a/b"], "GET /api/piugame/titles/a%2Fb"],
  ["trainingLoad", ["a/b"], "GET /api/piugame/training-load/a%2Fb"],
  ["trainingPopulation", ["a/b"], "GET /api/piugame/training-population/a%2Fb"],

  ["credentialStatus", [], "GET /api/piugame/credentials/status"],
  ["saveCredentials", [login], "POST /api/piugame/credentials", { body: login, timeoutMs: 45_000 }],
  ["deleteCredentials", [], "DELETE /api/piugame/credentials"],
  ["gameIds", [], "GET /api/piugame/game-ids"],
  ["selectGameId", [2], "POST /api/piugame/game-ids/select", { body: { game_no: 2 } }],
  ["syncBestScores", [], "POST /api/piugame/sync/best-scores", { timeoutMs: 180_000 }],
  ["syncRecentlyPlayed", [], "POST /api/piugame/sync/recently-played", { timeoutMs: 90_000 }],
  ["syncPumbility", [], "POST /api/piugame/sync/pumbility", { timeoutMs: 90_000 }],
  ["syncStatus", ["a/b"], "GET /api/piugame/sync-status/a%2Fb"],

  ["shoes", ["a/b"], "GET /api/piugame/shoes/a%2Fb"],
  ["shoesCatalog", [], "GET /api/piugame/shoes/catalog"],
  [
    "shoesCatalog",
    [{ limit: 0, page: 0, q: "a b" }],
    "GET /api/piugame/shoes/catalog?q=a+b&page=0&limit=0",
  ],
  ["shoesCatalog", [{ limit: "5", page: "1", q: "" }], "GET /api/piugame/shoes/catalog"],
  ["addShoe", [shoe], "POST /api/piugame/shoes", { body: shoe, timeoutMs: 30_000 }],
  ["addShoe", [new FormData()], "POST /api/piugame/shoes", { form: [], timeoutMs: 30_000 }],
  ["wearShoe", ["a/b"], "POST /api/piugame/shoes/a%2Fb/wear"],
  ["retireShoe", ["a/b"], "POST /api/piugame/shoes/a%2Fb/retire"],
  ["deleteShoe", ["a/b"], "DELETE /api/piugame/shoes/a%2Fb"],
  ["shoesStats", [], "GET /api/piugame/shoes/stats/top"],
  ["shoesStats", [{ limit: 0 }], "GET /api/piugame/shoes/stats/top?limit=0"],
  ["shoeUsers", ["a/b"], "GET /api/piugame/shoes/stats/top/a%2Fb/users"],

  [
    "pumbilityLeaderboard",
    [{ limit: 0, page: 0, sort_order: "", sort_by: "", metric: "" }],
    "GET /api/piugame/leaderboards/pumbility",
  ],
  [
    "pumbilityLeaderboard",
    [{ limit: 100, page: 1, sort_order: "desc", sort_by: "pumbility", metric: "a b" }],
    "GET /api/piugame/leaderboards/pumbility?metric=a+b&sort_by=pumbility&sort_order=desc&page=1&limit=100",
  ],
  [
    "pumbilityPlayerSheet",
    [{ metric: "", user_id: "", player_name: "" }],
    "GET /api/piugame/leaderboards/pumbility/player-sheet?",
  ],
  [
    "pumbilityPlayerSheet",
    [{ metric: "single", user_id: "u", player_name: "A B" }],
    "GET /api/piugame/leaderboards/pumbility/player-sheet?player_name=A+B&user_id=u&metric=single",
  ],
  ["over20Levels", [], "GET /api/piugame/leaderboards/over20/levels"],
  ["over20Levels", [{ release: "all" }], "GET /api/piugame/leaderboards/over20/levels"],
  ["over20Levels", [{ release: "a b" }], "GET /api/piugame/leaderboards/over20/levels?release=a+b"],
  [
    "over20Charts",
    [{ release: "all", mode: "all", level: 21 }],
    "GET /api/piugame/leaderboards/over20/charts?level=21",
  ],
  [
    "over20Charts",
    [{ release: "", mode: "", level: "" }],
    "GET /api/piugame/leaderboards/over20/charts?level=",
  ],
  [
    "over20Charts",
    [{ release: "new", mode: "Single", level: 21 }],
    "GET /api/piugame/leaderboards/over20/charts?level=21&mode=Single&release=new",
  ],
  ["over20ChartTop100", ["a b"], "GET /api/piugame/leaderboards/over20/chart?chart_key=a%20b"],
  ["over20ChartTop100", [""], "GET /api/piugame/leaderboards/over20/chart?chart_key="],
  ["myTop100Scores", [{ limit: 0, page: 0 }], "GET /api/piugame/leaderboards/my-top100-scores"],
  [
    "myTop100Scores",
    [{ limit: 50, page: 2 }],
    "GET /api/piugame/leaderboards/my-top100-scores?page=2&limit=50",
  ],
];
