/*
 * Lists the requests expected from a client that manages pending songs and their charts, community
 * votes and notes, and skill suggestions. Positional arguments are turned into named body fields,
 * so the rows also fix which position feeds which field. Several methods appear twice, once with
 * an optional argument left out and once with it given.
 */
import type { Requests } from "./types";

/**
 * Omitted arguments become explicit values: setChartTier sends tier_rank 0, the pending list asks
 * for limit 100 and offset 0, and approve or reject sends an empty review_note. Calling the list
 * with 25 and 50 gives limit=25&offset=50, which pins the argument order. A null tier in voteTier
 * must be sent as null, not dropped. addNote nests the text under a field itself called body and
 * keeps the surrounding spaces.
 */
export const songAdminApi: Requests = [
  ["listPending", [], "GET /api/song-admin/pending-songs"],
  ["listPending", [true], "GET /api/song-admin/pending-songs?include_resolved=true"],
  [
    "update",
    ["a/b", { steam_link_exclusive: false }],
    "PATCH /api/song-admin/pending-songs/a%2Fb",
    { body: { steam_link_exclusive: false } },
  ],
  [
    "addChart",
    ["a/b", "Single", 20],
    "POST /api/song-admin/pending-songs/a%2Fb/charts",
    { body: { mode: "Single", level: 20 } },
  ],
  ["removeChart", ["a/b"], "DELETE /api/song-admin/charts/a%2Fb"],
  ["community", ["a/b"], "GET /api/song-admin/charts/a%2Fb/community"],
  [
    "voteTier",
    ["a/b", "Hard"],
    "PUT /api/song-admin/charts/a%2Fb/community/tier-vote",
    { body: { tier_name: "Hard" } },
  ],
  [
    "voteTier",
    [5, null],
    "PUT /api/song-admin/charts/5/community/tier-vote",
    { body: { tier_name: null } },
  ],
  [
    "addNote",
    ["a/b", " Text "],
    "POST /api/song-admin/charts/a%2Fb/community/notes",
    { body: { body: " Text " } },
  ],
  ["deleteNote", ["a/b", "c/d"], "DELETE /api/song-admin/charts/a%2Fb/community/notes/c%2Fd"],
  [
    "setChartTier",
    ["a/b", "Hard"],
    "PUT /api/song-admin/charts/a%2Fb/tier",
    { body: { tier_name: "Hard", tier_rank: 0 } },
  ],
  [
    "setChartTier",
    [5, "Hard", 3],
    "PUT /api/song-admin/charts/5/tier",
    { body: { tier_name: "Hard", tier_rank: 3 } },
  ],
  ["chartSkillSuggestions", ["a/b"], "GET /api/song-admin/charts/a%2Fb/skill-suggestions"],
  [
    "submitChartSkillSuggestion",
    ["a/b", ["twists"]],
    "POST /api/song-admin/charts/a%2Fb/skill-suggestions",
    { body: { skills: ["twists"] } },
  ],
  [
    "pendingChartSkillSuggestions",
    [],
    "GET /api/song-admin/skill-suggestions/pending?limit=100&offset=0",
  ],
  [
    "pendingChartSkillSuggestions",
    [25, 50],
    "GET /api/song-admin/skill-suggestions/pending?limit=25&offset=50",
  ],
  [
    "approveChartSkillSuggestion",
    ["a/b"],
    "POST /api/song-admin/skill-suggestions/a%2Fb/approve",
    { body: { review_note: "" } },
  ],
  [
    "approveChartSkillSuggestion",
    [5, "Yes"],
    "POST /api/song-admin/skill-suggestions/5/approve",
    { body: { review_note: "Yes" } },
  ],
  [
    "rejectChartSkillSuggestion",
    ["a/b"],
    "POST /api/song-admin/skill-suggestions/a%2Fb/reject",
    { body: { review_note: "" } },
  ],
  [
    "rejectChartSkillSuggestion",
    [5, "No"],
    "POST /api/song-admin/skill-suggestions/5/reject",
    { body: { review_note: "No" } },
  ],
];
