/*
 * Sets calls of the tools methods beside the requests they should send.
 */
import type { Requests } from "./types";

const draw = { modes: ["Single"], min_level: 1, exclude_chart_ids: [], no_repeat_song: true };

/**
 * An empty `user_id` counts as none and leaves the address bare, while "a b" goes out as `a%20b`.
 * The import states its own limit of 90 seconds.
 */
export const toolsApi: Requests = [
  ["list", [], "GET /api/tools"],
  ["hypotheticalTitles", [], "GET /api/tools/hypothetical-titles"],
  ["hypotheticalTitles", [""], "GET /api/tools/hypothetical-titles"],
  ["hypotheticalTitles", ["a b"], "GET /api/tools/hypothetical-titles?user_id=a%20b"],
  ["pumbilityExplained", [], "GET /api/tools/pumbility-explained"],
  ["refreshPhoenix1", [], "POST /api/tools/hypothetical-titles/refresh"],
  ["importPhoenix1", [], "POST /api/tools/hypothetical-titles/import", { timeoutMs: 90_000 }],
  ["drawChart", [draw], "POST /api/tools/chart-randomizer/draw", { body: draw }],
];
