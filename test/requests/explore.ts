/*
 * Expected requests of exploreApi.
 */
import type { Requests } from "./types";

/**
 * `people` drops an empty q but keeps an offset of 0, and its parameters have a fixed order. `day`
 * keeps both of its parameters even when they are empty.
 */
export const exploreApi: Requests = [
  ["people", [], "GET /api/explore/people"],
  ["people", [{ q: "", limit: 30, offset: 0 }], "GET /api/explore/people?limit=30&offset=0"],
  [
    "people",
    [{ sort: "newest", offset: 30, limit: 30, q: "a b" }],
    "GET /api/explore/people?q=a+b&limit=30&offset=30&sort=newest",
  ],
  ["activity", [], "GET /api/explore/activity"],
  ["activity", [{ offset: 0, limit: 12 }], "GET /api/explore/activity?limit=12&offset=0"],
  [
    "day",
    [{ date: "2030-01-01", userId: "a b" }],
    "GET /api/explore/day?user_id=a+b&date=2030-01-01",
  ],
  ["day", [{ date: "", userId: "" }], "GET /api/explore/day?user_id=&date="],
];
