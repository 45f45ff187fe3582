/*
 * Reads scores, titles, training figures and leaderboards, starts the imports from the score site
 * and manages the player's shoes. The sync functions take no user id, whereas syncStatus and the
 * score queries name the player. Imports get timeouts of 90 to 180 seconds. Optional parameters
 * pass through ifSet, ifNumber or unlessAll before withQuery builds the address.
 */
import { type Id, ifNumber, ifSet, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import type { PlayerSheetData, PumbilityBoardPage } from "../records/boards";
import type { MyTop100Page, Over20Board, Over20Charts, Over20Levels } from "../records/over20";
import type {
  BestScores,
  CredentialStatus,
  GameIdChoice,
  PiugameGameIds,
  PumbilityImport,
  RecentPlays,
  RecentPlaysImport,
} from "../records/piugame";
import type { PiugameSyncStatus } from "../records/plays";
import type { BoardImprovements } from "../records/progress";
import type { PumbilityBreakdown } from "../records/pumbility";
import type { ShoeCabinet, ShoeCatalogEntry, ShoeStats, ShoeUsers } from "../records/shoes";
import type { PlayerTitles } from "../records/titles";
import type { TrainingLoad, TrainingPopulation } from "../records/training";

/**
 * Shared by pumbilityDifferentials and boardDifferentials, which differ in how they find the
 * player: one by user id, the other by name.
 */
type DifferentialOptions = { mode?: string; before?: string };

/**
 * addShoe takes this or a form. Fields of a shoe that isn't from the catalogue are just typed in,
 * without a `catalog_id`.
 */
export type NewShoe = {
  make: string;
  model: string;
  colorway?: string | null;
  /** Only for shoes from the catalogue. */
  catalog_id?: string;
  /**
   * A text flag rather than a boolean. Form values are text too, so the flag looks the same in
   * either kind of body.
   */
  set_current: "0" | "1";
};

/**
 * The names are those of the query parameters, so pumbilityLeaderboard passes them on without
 * renaming.
 */
export type PumbilityBoardOptions = {
  metric?: string;
  sort_by?: string;
  sort_order?: string;
  page?: number;
  limit?: number;
};

/**
 * Treats "all" as no filter: `unlessAll("all")` is undefined, while any other choice goes through
 * ifSet. This lets a screen offer "all" as a normal option without the service ever receiving it
 * as a value.
 */
const unlessAll = (choice?: string) => (choice === "all" ? undefined : ifSet(choice));

/** Scores and rankings imported from the game's score site, and the player's shoes. */
export const createPiugameApi = (client: ApiClient) => ({
  // An empty mode counts as none, and the address then has no query at all.
  bestScores: (userId: Id, mode?: string) =>
    client.request<BestScores>(
      mode
        ? path`/api/piugame/best-scores/${userId}?mode=${mode}`
        : path`/api/piugame/best-scores/${userId}`,
    ),
  recentlyPlayed: (
    userId: Id,
    { year, sort, limit }: { year?: Id; sort?: string; limit?: number } = {},
  ) =>
    client.request<RecentPlays>(
      withQuery(path`/api/piugame/recently-played/${userId}`, {
        year: ifSet(year),
        sort: ifSet(sort),
        limit: ifSet(limit),
      }),
    ),
  pumbility: (userId: Id) =>
    client.request<PumbilityBreakdown>(path`/api/piugame/pumbility/${userId}`),
  pumbilityDifferentials: (userId: Id, { mode, before }: DifferentialOptions = {}) =>
    client.request<BoardImprovements>(
      withQuery(path`/api/piugame/pumbility-differentials/${userId}`, {
        mode: ifSet(mode),
        before: ifSet(before),
      }),
    ),
  /** Leaderboards only have player names, no ids. */
  boardDifferentials: (playerName: string, { mode, before }: DifferentialOptions = {}) =>
    client.request<BoardImprovements>(
      withQuery("/api/piugame/board-differentials", {
        player_name: playerName,
        mode: ifSet(mode),
        before: ifSet(before),
      }),
    ),
  titles: (userId: Id) => client.request<PlayerTitles>(path`/api/piugame/titles/${userId}`),
  trainingLoad: (userId: Id) =>
    client.request<TrainingLoad>(path`/api/piugame/training-load/${userId}`),
  trainingPopulation: (userId: Id) =>
    client.request<TrainingPopulation>(path`/api/piugame/training-population/${userId}`),

  credentialStatus: () => client.request<CredentialStatus>("/api/piugame/credentials/status"),
  // These are the player's login for the score site, not for this service. After a timeout, ask
  // credentialStatus, since the service may have finished in the meantime.
  saveCredentials: (credentials: { piugame_username: string; piugame_password: string }) =>
    client.request("/api/piugame/credentials", {
      method: "POST",
      body: credentials,
      // The service first verifies them on the score site.
      timeoutMs: 45_000,
    }),
  deleteCredentials: () => client.request("/api/piugame/credentials", { method: "DELETE" }),
  gameIds: () => client.request<PiugameGameIds>("/api/piugame/game-ids"),
  // The choices come from gameIds; the chosen one is sent as `game_no`.
  selectGameId: (gameNo: Id) =>
    client.request<GameIdChoice>("/api/piugame/game-ids/select", {
      method: "POST",
      body: { game_no: gameNo },
    }),
  // Has the longest timeout of the three imports, three minutes against 90 seconds. It's also the
  // one without a typed answer, so read the result with bestScores afterwards.
  syncBestScores: () =>
    client.request("/api/piugame/sync/best-scores", { method: "POST", timeoutMs: 180_000 }),
  syncRecentlyPlayed: () =>
    client.request<RecentPlaysImport>("/api/piugame/sync/recently-played", {
      method: "POST",
      timeoutMs: 90_000,
    }),
  syncPumbility: () =>
    client.request<PumbilityImport>("/api/piugame/sync/pumbility", {
      method: "POST",
      timeoutMs: 90_000,
    }),
  // Only reads the state of the imports and starts nothing.
  syncStatus: (userId: Id) =>
    client.request<PiugameSyncStatus>(path`/api/piugame/sync-status/${userId}`),

  shoes: (userId: Id) => client.request<ShoeCabinet>(path`/api/piugame/shoes/${userId}`),
  // `q` goes through ifSet but the two numbers through ifNumber. `results` is a required,
  // read-only list, so copy it before sorting in place.
  shoesCatalog: ({ q, page, limit }: { q?: string; page?: number; limit?: number } = {}) =>
    client.request<{ results: readonly ShoeCatalogEntry[] }>(
      withQuery("/api/piugame/shoes/catalog", {
        q: ifSet(q),
        page: ifNumber(page),
        limit: ifNumber(limit),
      }),
    ),
  /** Pass a form to include a photo. */
  addShoe: (shoe: NewShoe | FormData) =>
    client.request("/api/piugame/shoes", { method: "POST", body: shoe, timeoutMs: 30_000 }),
  // Answers with the cabinet itself, whereas retireShoe and deleteShoe wrap it in `cabinet`.
  // Mixing up the two shapes would leave the caller without its shoes.
  wearShoe: (shoeId: Id) =>
    client.request<ShoeCabinet>(path`/api/piugame/shoes/${shoeId}/wear`, { method: "POST" }),
  retireShoe: (shoeId: Id) =>
    client.request<{ cabinet: ShoeCabinet }>(path`/api/piugame/shoes/${shoeId}/retire`, {
      method: "POST",
    }),
  deleteShoe: (shoeId: Id) =>
    client.request<{ cabinet: ShoeCabinet }>(path`/api/piugame/shoes/${shoeId}`, {
      method: "DELETE",
    }),
  // The entries' ids are the ones that shoeUsers expects.
  shoesStats: ({ limit }: { limit?: number } = {}) =>
    client.request<ShoeStats>(
      withQuery("/api/piugame/shoes/stats/top", { limit: ifNumber(limit) }),
    ),
  /** Takes the id of an entry of the statistics, not of a player's pair. */
  shoeUsers: (shoeId: Id) =>
    client.request<ShoeUsers>(path`/api/piugame/shoes/stats/top/${shoeId}/users`),

  pumbilityLeaderboard: ({
    metric,
    sort_by,
    sort_order,
    page,
    limit,
  }: PumbilityBoardOptions = {}) =>
    client.request<PumbilityBoardPage>(
      withQuery("/api/piugame/leaderboards/pumbility", {
        metric: ifSet(metric),
        sort_by: ifSet(sort_by),
        sort_order: ifSet(sort_order),
        page: ifSet(page),
        limit: ifSet(limit),
      }),
    ),
  // The player can be given by name or by user id. Both are optional in the type, so the caller
  // has to make sure that one is there.
  pumbilityPlayerSheet: ({
    player_name,
    user_id,
    metric,
  }: {
    player_name?: string;
    user_id?: Id;
    metric?: string;
  }) => {
    // With an empty base, withQuery yields just the query part, to be appended below. If no
    // parameter is set it is empty, and `||` puts a bare "?" in its place, so the address ends in
    // `player-sheet?`.
    const query = withQuery("", {
      player_name: ifSet(player_name),
      user_id: ifSet(user_id),
      metric: ifSet(metric),
    });
    // The "?" is always there, even without parameters.
    return client.request<PlayerSheetData>(
      `/api/piugame/leaderboards/pumbility/player-sheet${query || "?"}`,
    );
  },
  // First of three steps that narrow down: the levels, then the charts of one level with
  // over20Charts, then the scores of one chart with over20ChartTop100.
  over20Levels: ({ release }: { release?: string } = {}) =>
    client.request<Over20Levels>(
      withQuery("/api/piugame/leaderboards/over20/levels", { release: unlessAll(release) }),
    ),
  // `level` is required and goes in unfiltered. With mode and release both "all", it's the only
  // parameter that has a value.
  over20Charts: ({ level, mode, release }: { level: Id; mode?: string; release?: string }) =>
    client.request<Over20Charts>(
      withQuery("/api/piugame/leaderboards/over20/charts", {
        level,
        mode: unlessAll(mode),
        release: unlessAll(release),
      }),
    ),
  // Finds the chart by its key, not by a level or a mode.
  over20ChartTop100: (chartKey: string) =>
    client.request<Over20Board>(path`/api/piugame/leaderboards/over20/chart?chart_key=${chartKey}`),
  // Takes no user id, unlike bestScores; `page` and `limit` select the part of the list to load.
  myTop100Scores: ({ page, limit }: { page?: number; limit?: number } = {}) =>
    client.request<MyTop100Page>(
      withQuery("/api/piugame/leaderboards/my-top100-scores", {
        page: ifSet(page),
        limit: ifSet(limit),
      }),
    ),
});
