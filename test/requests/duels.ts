/*
 * Expected requests of duelsApi.
 */
import type { Requests } from "./types";

/**
 * The false flag and the empty avatar have to arrive as they are.
 */
const duel = { name: "a vs b", best_of: 3, is_public: false, player1_avatar: "" };
/**
 * A score of 0 must not be dropped as if it were missing.
 */
const score = { song_entry_id: 4, player1_score: 0, player2_score: 1_000_000 };

/**
 * Both ids in removeSong are encoded separately, so "c/d" stays one part of the path. `end` sends
 * no body at all.
 */
export const duelsApi: Requests = [
  ["get", ["a/b"], "GET /api/duels/a%2Fb"],
  ["create", [duel], "POST /api/duels", { body: duel }],
  [
    "setVisibility",
    ["a/b", false],
    "PATCH /api/duels/a%2Fb/visibility",
    { body: { is_public: false } },
  ],
  [
    "draw",
    ["a/b", { level: 20, draw_mode: "any" }],
    "POST /api/duels/a%2Fb/draw",
    { body: { level: 20, draw_mode: "any" } },
  ],
  ["score", ["a/b", score], "POST /api/duels/a%2Fb/score", { body: score }],
  ["removeSong", ["a/b", "c/d"], "DELETE /api/duels/a%2Fb/song/c%2Fd"],
  ["end", ["a/b"], "POST /api/duels/a%2Fb/end"],
];
