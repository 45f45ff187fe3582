/*
 * Expected requests of chartSearchApi.
 */
import type { Requests } from "./types";

/**
 * Sent inside a `filter` property, with the null mode kept.
 */
const filter = { subject: "charts", mode: null, offset: 50 };

export const chartSearchApi: Requests = [
  ["options", [], "GET /api/chart-search/options"],
  ["query", [filter], "POST /api/chart-search/query", { body: { filter } }],
  [
    "translate",
    ["Which?"],
    "POST /api/chart-search/translate",
    { body: { question: "Which?" }, timeoutMs: 20_000 },
  ],
];
