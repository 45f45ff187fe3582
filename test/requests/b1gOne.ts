/*
 * Expected requests of b1gOneApi.
 */
import type { Requests } from "./types";

/**
 * An empty tournament stays in the query, a slash in an id becomes %2F, and nothing is appended to
 * the FormData that the caller passes.
 */
export const b1gOneApi: Requests = [
  ["summary", [], "GET /api/v1a-voz/summary"],
  ["board", ["a b"], "GET /api/v1a-voz/board?tournament=a%20b"],
  ["board", [""], "GET /api/v1a-voz/board?tournament="],
  [
    "savePractice",
    [{ chart_key: "c", target_score: 0 }],
    "PUT /api/v1a-voz/practice",
    { body: { chart_key: "c", target_score: 0 } },
  ],
  ["addPhoto", [new FormData()], "POST /api/v1a-voz/photos", { form: [], timeoutMs: 30_000 }],
  ["deletePhoto", ["a/b"], "DELETE /api/v1a-voz/photos/a%2Fb"],
];
