/*
 * Checks that the archive summary request escapes the user id.
 */
import type { Requests } from "./types";

export const phoenixArchiveApi: Requests = [
  ["getUserSummary", ["a/b"], "GET /api/phoenix-1-archive/users/a%2Fb/summary"],
];
