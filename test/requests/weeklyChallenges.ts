/*
 * States the requests expected for weekly challenges.
 */
import type { Requests } from "./types";

/**
 * The filters leave in the method's order, here the reverse of the argument's, and empty ones are
 * dropped. Encoding depends on the place: "a b" is `a+b` in the query, and "a/b" is `a%2Fb` in the
 * path.
 */
export const weeklyChallengesApi: Requests = [
  ["home", [], "GET /api/weekly-challenges/home"],
  ["summary", [], "GET /api/weekly-challenges/summary"],
  ["weeks", [], "GET /api/weekly-challenges/weeks"],
  ["week", ["current"], "GET /api/weekly-challenges/week/current"],
  [
    "week",
    ["a/b", { division: "a b", skill_family: "s", leaderboard_mode: "l", chart_mode: "c" }],
    "GET /api/weekly-challenges/week/a%2Fb?chart_mode=c&leaderboard_mode=l&skill_family=s&division=a+b",
  ],
  [
    "week",
    ["2030-W01", { division: "", skill_family: "", leaderboard_mode: "", chart_mode: "" }],
    "GET /api/weekly-challenges/week/2030-W01",
  ],
  ["chartScores", ["a/b"], "GET /api/weekly-challenges/charts/a%2Fb/scores"],
  ["userHistory", ["a/b"], "GET /api/weekly-challenges/users/a%2Fb/history"],
];
