/*
 * Collects the requests expected from a songs client, covering the catalogue, charts, analytics,
 * tier lists, skills, recommendations and personal or shared lists. Most reads build a query from
 * an options object, and their rows pass the keys in a different order from the URL to show that
 * the client sets the order. List calls put ids in the path and the change in the body. Paths
 * under lists/shared take a shared-list id in the position where others have a list id, so the
 * word shared must come before the escaped id.
 */
import type { Requests } from "./types";

/**
 * Zero, the empty grade and false are real values that must survive the trip. addListItem sends
 * this object as the body itself, while bulkAddListItems wraps an array of them under items. Keys
 * are already in camel case and are not converted.
 */
const item = { chartId: 5, songTitle: "Song", originalScore: 0, originalGrade: "", hadPass: false };
/**
 * A null rating beside an empty note checks that both keys are still sent, so the receiver can
 * tell an emptied field from one that was left out.
 */
const feedback = { passability_rating: null, note: "" };

/**
 * Empty values follow the method. list keeps numeric 0 but drops the string "5", and
 * skillBreakdown treats min_level the same way. trainingGapAnalytics drops a null chart_id yet
 * keeps an empty level as level=, and goalRecommendations does so with seed. headToHead keeps both
 * user ids even when empty, whereas levelLeaderboard drops an empty user_id but keeps mode=. An
 * empty tier_list_type falls back to Pass. The plus in SSS+ must become %2B, since a bare plus in
 * a query reads as a space. cloneList sends {} for a missing or empty name, and reorderList keeps
 * the ids in the given order.
 */
export const songsApi: Requests = [
  ["list", [], "GET /api/songs"],
  ["list", [{ offset: 0, limit: 0, q: "a b" }], "GET /api/songs?q=a+b&limit=0&offset=0"],
  ["list", [{ q: "", limit: "5", offset: "5" }], "GET /api/songs"],
  ["library", [], "GET /api/songs/library"],
  ["library", [{ user_id: "", search: "", mode: "", level: "" }], "GET /api/songs/library"],
  [
    "library",
    [{ level: 0, mode: "Single", search: "a b", user_id: "u" }],
    "GET /api/songs/library?user_id=u&search=a+b&mode=Single&level=0",
  ],
  ["latestRelease", [], "GET /api/songs/releases/latest"],
  ["mostPlayed", [], "GET /api/songs/most-played?limit=12"],
  ["mostPlayed", [3], "GET /api/songs/most-played?limit=3"],
  ["tavoroSongStats", ["a b&c"], "GET /api/songs/tavoro-song-stats?title=a%20b%26c"],
  ["tavoroSongStats", [""], "GET /api/songs/tavoro-song-stats?title="],
  ["chartDetail", ["a/b"], "GET /api/songs/chart/a%2Fb"],
  [
    "chartDetail",
    [5, { follow_from_user_id: "f", user_id: "u" }],
    "GET /api/songs/chart/5?user_id=u&follow_from_user_id=f",
  ],
  ["chartDetail", [5, { follow_from_user_id: "", user_id: "" }], "GET /api/songs/chart/5"],
  ["chartDifficulty", ["a/b"], "GET /api/songs/chart/a%2Fb/difficulty"],
  [
    "saveChartFeedback",
    ["a/b", feedback],
    "PUT /api/songs/chart/a%2Fb/feedback",
    { body: feedback },
  ],
  ["jacketMap", [], "GET /api/songs/jacket-map"],

  ["songAnalytics", ["a/b"], "GET /api/songs/analytics/user/a%2Fb"],
  ["scoutingCard", ["a/b"], "GET /api/songs/analytics/scouting-card/a%2Fb"],
  [
    "scoutingCards",
    [["u", "v"]],
    "POST /api/songs/analytics/scouting-cards",
    { body: { user_ids: ["u", "v"] } },
  ],
  ["skillBreakdown", ["a/b"], "GET /api/songs/analytics/skill-breakdown/a%2Fb"],
  [
    "skillBreakdown",
    ["u", { min_level: 0, mode: "Single" }],
    "GET /api/songs/analytics/skill-breakdown/u?mode=Single&min_level=0",
  ],
  [
    "skillBreakdown",
    ["u", { min_level: "20", mode: "" }],
    "GET /api/songs/analytics/skill-breakdown/u",
  ],
  ["trainingGapAnalytics", ["a/b"], "GET /api/songs/analytics/training-gap/a%2Fb"],
  [
    "trainingGapAnalytics",
    ["u", { chart_id: 0, level: 0, mode: "Single" }],
    "GET /api/songs/analytics/training-gap/u?mode=Single&level=0&chart_id=0",
  ],
  [
    "trainingGapAnalytics",
    ["u", { chart_id: null, level: "", mode: "" }],
    "GET /api/songs/analytics/training-gap/u?level=",
  ],
  ["rankings", ["a/b"], "GET /api/songs/analytics/rankings/a%2Fb"],
  [
    "rankings",
    ["u", { mode: "Single", scope: "global" }],
    "GET /api/songs/analytics/rankings/u?scope=global&mode=Single",
  ],
  ["rankings", ["u", { mode: "", scope: "" }], "GET /api/songs/analytics/rankings/u"],
  [
    "gradeGoals",
    ["a/b", { target_grade: "SSS+", level: 0, mode: "" }],
    "GET /api/songs/analytics/grade-goals/a%2Fb?mode=&level=0&target_grade=SSS%2B",
  ],
  [
    "levelLeaderboard",
    [{ user_id: "u", scope: "global", level: 20, mode: "Single" }],
    "GET /api/songs/analytics/level-leaderboard?mode=Single&level=20&scope=global&user_id=u",
  ],
  [
    "levelLeaderboard",
    [{ user_id: "", scope: "", level: 0, mode: "" }],
    "GET /api/songs/analytics/level-leaderboard?mode=&level=0",
  ],
  [
    "headToHead",
    [{ level: 0, mode: "Single", user_b_id: "b", user_a_id: "a" }],
    "GET /api/songs/analytics/head-to-head?user_a_id=a&user_b_id=b&mode=Single&level=0",
  ],
  [
    "headToHead",
    [{ level: "", mode: "", user_b_id: "", user_a_id: "a" }],
    "GET /api/songs/analytics/head-to-head?user_a_id=a&user_b_id=",
  ],

  ["tiersMeta", [], "GET /api/songs/tiers/meta?tier_list_type=Pass"],
  ["tiersMeta", [{ tier_list_type: "" }], "GET /api/songs/tiers/meta?tier_list_type=Pass"],
  ["tiersMeta", [{ tier_list_type: "a b" }], "GET /api/songs/tiers/meta?tier_list_type=a+b"],
  [
    "tiers",
    [{ user_id: "", level: 0, mode: "" }],
    "GET /api/songs/tiers?tier_list_type=Pass&mode=&level=0",
  ],
  [
    "tiers",
    [{ user_id: "u", level: 20, mode: "Single", tier_list_type: "Score" }],
    "GET /api/songs/tiers?tier_list_type=Score&mode=Single&level=20&user_id=u",
  ],
  ["skillsMeta", [], "GET /api/songs/skills/meta"],
  ["skillCharts", ["a/b"], "GET /api/songs/skill/a%2Fb"],
  [
    "skillCharts",
    ["s", { user_id: "u", sort: "level", max_level: 0, min_level: 0, mode: "Single" }],
    "GET /api/songs/skill/s?mode=Single&min_level=0&max_level=0&sort=level&user_id=u",
  ],
  [
    "skillCharts",
    ["s", { user_id: "", sort: "", max_level: "", min_level: "", mode: "" }],
    "GET /api/songs/skill/s",
  ],
  ["goalRecommendations", [], "GET /api/songs/recommendations/goals"],
  [
    "goalRecommendations",
    [{ limit: 0, seed: 0, mode: "Single", goal: "a b" }],
    "GET /api/songs/recommendations/goals?goal=a+b&mode=Single&seed=0&limit=0",
  ],
  [
    "goalRecommendations",
    [{ seed: "", mode: "", goal: "" }],
    "GET /api/songs/recommendations/goals?seed=",
  ],

  ["lists", [], "GET /api/songs/lists"],
  ["createList", ["New"], "POST /api/songs/lists", { body: { name: "New" } }],
  ["renameList", ["a/b", "New"], "PUT /api/songs/lists/a%2Fb", { body: { name: "New" } }],
  ["deleteList", ["a/b"], "DELETE /api/songs/lists/a%2Fb"],
  ["cloneList", ["a/b", "New"], "POST /api/songs/lists/a%2Fb/clone", { body: { name: "New" } }],
  ["cloneList", [1], "POST /api/songs/lists/1/clone", { body: {} }],
  ["cloneList", [1, ""], "POST /api/songs/lists/1/clone", { body: {} }],
  ["addListItem", ["a/b", item], "POST /api/songs/lists/a%2Fb/items", { body: item }],
  [
    "bulkAddListItems",
    ["a/b", [item]],
    "POST /api/songs/lists/a%2Fb/bulk-items",
    { body: { items: [item] } },
  ],
  ["removeListItem", ["a/b", "c/d"], "DELETE /api/songs/lists/a%2Fb/items/c%2Fd"],
  [
    "updateListItemTarget",
    ["a/b", "c/d", "SSS+"],
    "PUT /api/songs/lists/a%2Fb/items/c%2Fd/target",
    { body: { target: "SSS+" } },
  ],
  [
    "reorderList",
    ["a/b", [2, 1]],
    "PUT /api/songs/lists/a%2Fb/reorder",
    { body: { itemIds: [2, 1] } },
  ],
  [
    "shareListToConversation",
    ["a/b", 7],
    "POST /api/songs/lists/a%2Fb/share",
    { body: { conversationId: 7 } },
  ],

  ["sharedLists", [], "GET /api/songs/lists/shared"],
  ["sharedListDetail", ["a/b"], "GET /api/songs/lists/shared/a%2Fb"],
  ["joinSharedList", ["a/b"], "POST /api/songs/lists/shared/a%2Fb/join"],
  ["leaveSharedList", ["a/b"], "DELETE /api/songs/lists/shared/a%2Fb/leave"],
  ["sharedListsByConversation", ["a/b"], "GET /api/songs/lists/shared/by-conversation/a%2Fb"],
];
