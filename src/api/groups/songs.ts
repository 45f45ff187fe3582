/*
 * Builds the requests for the song catalogue, chart details, player analytics, tiers, skills and
 * song lists. Reads turn a filter object into a query: optional fields mostly pass through ifSet,
 * ifNumber or ifNotEmpty, and required ones go in as they are. Filters are copied field by field,
 * so a new filter field has no effect until it is also added to the query. Lists are changed
 * through their own id, and become shared lists, with separate addresses, once they are shared to
 * a conversation.
 */
import { type Id, ifNotEmpty, ifNumber, ifSet, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import type { CatalogueChart } from "../records/catalogue";
import type { ChartFeedback, GoalRecommendationSet } from "../records/goalPicks";
import type { HeadToHeadResult } from "../records/headToHead";
import type { NewListItem, SharedList, SharedListDetail, SongList } from "../records/lists";
import type {
  GradeGoalReport,
  PlayerRankings,
  SkillBreakdown,
  SongAnalytics,
} from "../records/progress";
import type { SkillChartsResponse, SkillsMeta } from "../records/skills";
import type { LatestRelease, MostPlayed, TavoroSongStats } from "../records/songPlays";
import type {
  ChartDetail,
  ChartDifficultyReport,
  JacketLookup,
  SongLibrary,
} from "../records/songs";
import type { LevelLeaderboard, ScoutingCard, ScoutingCards } from "../records/standings";
import type { TierList, TierListMeta } from "../records/tiers";
import type { TrainingGap } from "../records/training";

/**
 * `level` is an Id, not a number as in LevelBoardFilter, and goes through ifNotEmpty, not ifSet
 * like the other three fields.
 */
type LibraryFilter = {
  user_id?: Id;
  search?: string;
  mode?: string;
  level?: Id;
};

/**
 * Mode and level are required because a board belongs to one of each; scope and user_id are
 * optional.
 */
type LevelBoardFilter = {
  mode: string;
  level: number;
  scope?: string;
  user_id?: Id;
};

/**
 * Besides being left out, `level` may be null, so a caller can pass on an unset choice without
 * converting it.
 */
type HeadToHeadFilter = {
  user_a_id: Id;
  user_b_id: Id;
  mode?: string;
  level?: Id | null;
};

/**
 * `tier_list_type` may be left out because `tiers` fills it in; mode and level have no such
 * fallback.
 */
type TierFilter = {
  tier_list_type?: string;
  mode: string;
  level: number;
  user_id?: Id;
};

type GoalFilter = {
  goal?: string;
  mode?: string;
  seed?: Id;
  limit?: number;
};

/**
 * The two level bounds are independent, so either can be given alone. Nothing here checks that
 * min_level is below max_level.
 */
type SkillChartFilter = {
  mode?: string;
  min_level?: Id;
  max_level?: Id;
  sort?: string;
  user_id?: Id;
};

/** The song catalogue, charts with their scores, tiers, skills and song lists. */
export const createSongsApi = (client: ApiClient) => ({
  // Text goes through ifSet and the two numbers through ifNumber; keep that pairing when adding a
  // parameter.
  list: ({ q, limit, offset }: { q?: string; limit?: number; offset?: number } = {}) =>
    client.request<CatalogueChart[]>(
      withQuery("/api/songs", { q: ifSet(q), limit: ifNumber(limit), offset: ifNumber(offset) }),
    ),
  library: (filter: LibraryFilter = {}) =>
    client.request<SongLibrary>(
      withQuery("/api/songs/library", {
        user_id: ifSet(filter.user_id),
        search: ifSet(filter.search),
        mode: ifSet(filter.mode),
        level: ifNotEmpty(filter.level),
      }),
    ),
  latestRelease: () => client.request<LatestRelease>("/api/songs/releases/latest"),
  // The limit is always in the address, 12 unless the caller gives another.
  mostPlayed: (limit = 12) =>
    client.request<MostPlayed>(path`/api/songs/most-played?limit=${limit}`),
  // Finds the song by its title, not by an id, so the text has to be the one the service knows.
  tavoroSongStats: (title: string) =>
    client.request<TavoroSongStats>(path`/api/songs/tavoro-song-stats?title=${title}`),
  // The two user ids are separate optional parameters, and both have the same type, so they are
  // passed by name to keep them from being swapped.
  chartDetail: (
    chartId: Id,
    { user_id, follow_from_user_id }: { user_id?: Id; follow_from_user_id?: Id } = {},
  ) =>
    client.request<ChartDetail>(
      withQuery(path`/api/songs/chart/${chartId}`, {
        user_id: ifSet(user_id),
        follow_from_user_id: ifSet(follow_from_user_id),
      }),
    ),
  chartDifficulty: (chartId: Id) =>
    client.request<ChartDifficultyReport>(path`/api/songs/chart/${chartId}/difficulty`),
  // Pick narrows the type, not the object: a full ChartFeedback held in a variable type-checks
  // too, and is then passed on with all its fields. The saved feedback may be missing from the
  // answer.
  saveChartFeedback: (chartId: Id, feedback: Pick<ChartFeedback, "passability_rating" | "note">) =>
    client.request<{ feedback?: ChartFeedback }>(path`/api/songs/chart/${chartId}/feedback`, {
      method: "PUT",
      body: feedback,
    }),
  jacketMap: () => client.request<JacketLookup>("/api/songs/jacket-map"),

  songAnalytics: (userId: Id) =>
    client.request<SongAnalytics>(path`/api/songs/analytics/user/${userId}`),
  scoutingCard: (userId: Id) =>
    client.request<ScoutingCard>(path`/api/songs/analytics/scouting-card/${userId}`),
  // A read, though it is sent as a POST: the ids travel in the body, so the address doesn't grow
  // with their number. `scoutingCard` fetches a single player by address.
  scoutingCards: (userIds: Id[]) =>
    client.request<ScoutingCards>("/api/songs/analytics/scouting-cards", {
      method: "POST",
      body: { user_ids: userIds },
    }),
  skillBreakdown: (userId: Id, { mode, min_level }: { mode?: string; min_level?: number } = {}) =>
    client.request<SkillBreakdown>(
      withQuery(path`/api/songs/analytics/skill-breakdown/${userId}`, {
        mode: ifSet(mode),
        min_level: ifNumber(min_level),
      }),
    ),
  // Only `mode` goes through a helper. `level` and `chart_id` reach withQuery as they are,
  // undefined included.
  trainingGapAnalytics: (
    userId: Id,
    { mode, level, chart_id }: { mode?: string; level?: number; chart_id?: Id } = {},
  ) =>
    client.request<TrainingGap>(
      withQuery(path`/api/songs/analytics/training-gap/${userId}`, {
        mode: ifSet(mode),
        level,
        chart_id,
      }),
    ),
  rankings: (userId: Id, { scope, mode }: { scope?: string; mode?: string } = {}) =>
    client.request<PlayerRankings>(
      withQuery(path`/api/songs/analytics/rankings/${userId}`, {
        scope: ifSet(scope),
        mode: ifSet(mode),
      }),
    ),
  // The filter has no default and its three fields are required, unlike the optional filters of
  // the neighbouring analytics calls.
  gradeGoals: (
    userId: Id,
    { mode, level, target_grade }: { mode: string; level: number; target_grade: string },
  ) =>
    client.request<GradeGoalReport>(
      withQuery(path`/api/songs/analytics/grade-goals/${userId}`, { mode, level, target_grade }),
    ),
  levelLeaderboard: (filter: LevelBoardFilter) =>
    client.request<LevelLeaderboard>(
      withQuery("/api/songs/analytics/level-leaderboard", {
        mode: filter.mode,
        level: filter.level,
        scope: ifSet(filter.scope),
        user_id: ifSet(filter.user_id),
      }),
    ),
  // The players keep their a and b places in the query, so swapping the ids swaps the sides. Mode
  // and level narrow the comparison when given.
  headToHead: (filter: HeadToHeadFilter) =>
    client.request<HeadToHeadResult>(
      withQuery("/api/songs/analytics/head-to-head", {
        user_a_id: filter.user_a_id,
        user_b_id: filter.user_b_id,
        mode: ifSet(filter.mode),
        level: ifNotEmpty(filter.level),
      }),
    ),

  // A missing or empty type becomes "Pass". `tiers` has the same fallback, so change both
  // together, or the metadata and the list would describe different types by default.
  tiersMeta: ({ tier_list_type }: { tier_list_type?: string } = {}) =>
    client.request<TierListMeta>(
      withQuery("/api/songs/tiers/meta", { tier_list_type: tier_list_type || "Pass" }),
    ),
  // For mode "Single" and level 20 with no type, the query asks for the "Pass" list of that mode
  // and level. An empty type string gives the same result, because the fallback uses || and not
  // ??.
  tiers: (filter: TierFilter) =>
    client.request<TierList>(
      withQuery("/api/songs/tiers", {
        tier_list_type: filter.tier_list_type || "Pass",
        mode: filter.mode,
        level: filter.level,
        user_id: ifSet(filter.user_id),
      }),
    ),
  skillsMeta: () => client.request<SkillsMeta>("/api/songs/skills/meta"),
  // The skill is part of the address and so required, while the filter can be left out entirely.
  skillCharts: (skill: string, filter: SkillChartFilter = {}) =>
    client.request<SkillChartsResponse>(
      withQuery(path`/api/songs/skill/${skill}`, {
        mode: ifSet(filter.mode),
        min_level: ifNotEmpty(filter.min_level),
        max_level: ifNotEmpty(filter.max_level),
        sort: ifSet(filter.sort),
        user_id: ifSet(filter.user_id),
      }),
    ),
  // `seed` and `limit` are handed over without a helper, while `goal` and `mode` pass through
  // ifSet.
  goalRecommendations: (filter: GoalFilter = {}) =>
    client.request<GoalRecommendationSet>(
      withQuery("/api/songs/recommendations/goals", {
        goal: ifSet(filter.goal),
        mode: ifSet(filter.mode),
        seed: filter.seed,
        limit: filter.limit,
      }),
    ),

  lists: () => client.request<{ lists?: SongList[] }>("/api/songs/lists"),
  createList: (name: string) =>
    client.request<SongList>("/api/songs/lists", { method: "POST", body: { name } }),
  renameList: (listId: Id, name: string) =>
    client.request(path`/api/songs/lists/${listId}`, { method: "PUT", body: { name } }),
  deleteList: (listId: Id) =>
    client.request(path`/api/songs/lists/${listId}`, { method: "DELETE" }),
  // The name is optional, unlike in `createList`. The copy comes back as a SongList, so its new id
  // can be used at once.
  cloneList: (listId: Id, name?: string) =>
    client.request<SongList>(path`/api/songs/lists/${listId}/clone`, {
      method: "POST",
      body: { name: ifSet(name) },
    }),
  // The item itself is the body here, whereas `bulkAddListItems` wraps its array in an `items`
  // field. The two also use different addresses, so neither accepts the other's shape.
  addListItem: (listId: Id, item: NewListItem) =>
    client.request(path`/api/songs/lists/${listId}/items`, { method: "POST", body: item }),
  bulkAddListItems: (listId: Id, items: NewListItem[]) =>
    client.request(path`/api/songs/lists/${listId}/bulk-items`, {
      method: "POST",
      body: { items },
    }),
  removeListItem: (listId: Id, itemId: Id) =>
    client.request(path`/api/songs/lists/${listId}/items/${itemId}`, { method: "DELETE" }),
  // Changes the target of one entry. `itemId` is the entry's id within the list, as in
  // `removeListItem`.
  updateListItemTarget: (listId: Id, itemId: Id, target: string) =>
    client.request(path`/api/songs/lists/${listId}/items/${itemId}/target`, {
      method: "PUT",
      body: { target },
    }),
  // The array's order is the message: [5, 2, 9] puts entry 5 first. The key is camel-case
  // `itemIds`, unlike user_ids above, and must stay so.
  reorderList: (listId: Id, itemIds: Id[]) =>
    client.request(path`/api/songs/lists/${listId}/reorder`, { method: "PUT", body: { itemIds } }),
  // `sharedList` may be missing or null, and its id may be missing too, so check both before
  // opening the shared list. Use that id, not `listId`, with the shared-list calls.
  shareListToConversation: (listId: Id, conversationId: Id) =>
    client.request<{ sharedList?: { id?: Id } | null }>(path`/api/songs/lists/${listId}/share`, {
      method: "POST",
      body: { conversationId },
    }),

  sharedLists: () => client.request<{ sharedLists?: SharedList[] }>("/api/songs/lists/shared"),
  sharedListDetail: (listId: Id) =>
    client.request<SharedListDetail>(path`/api/songs/lists/shared/${listId}`),
  // Takes a shared list's id. Leaving has its own address ending in /leave and uses DELETE, so it
  // isn't the same address with another method, as with follows.
  joinSharedList: (listId: Id) =>
    client.request(path`/api/songs/lists/shared/${listId}/join`, { method: "POST" }),
  leaveSharedList: (listId: Id) =>
    client.request(path`/api/songs/lists/shared/${listId}/leave`, { method: "DELETE" }),
  // Narrows the shared lists to one conversation. As in `sharedLists`, the array may be missing
  // from the answer, so callers need a fallback such as an empty list.
  sharedListsByConversation: (conversationId: Id) =>
    client.request<{ sharedLists?: SharedList[] }>(
      path`/api/songs/lists/shared/by-conversation/${conversationId}`,
    ),
});
