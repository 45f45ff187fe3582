import { type Id, path } from "../address";
import type { ApiClient } from "../client";
import type {
  DrawnChart,
  HypotheticalTitlesReport,
  Phoenix1ImportResult,
  Phoenix1RefreshResult,
  PumbilityExplanation,
  ToolList,
} from "../records/tools";

/** The pool to draw from, and the charts already drawn. */
export type ChartDraw = {
  modes: string[];
  min_level: number;
  max_level: number;
  exclude_chart_ids: number[];
  exclude_song_titles: string[];
  no_repeat_song: boolean;
};

/** The rating tools and the chart randomizer. */
export const createToolsApi = (client: ApiClient) => ({
  list: () => client.request<ToolList>("/api/tools"),
  /** Defaults to the signed-in player. */
  hypotheticalTitles: (userId?: Id) =>
    client.request<HypotheticalTitlesReport>(
      userId
        ? path`/api/tools/hypothetical-titles?user_id=${userId}`
        : "/api/tools/hypothetical-titles",
    ),
  pumbilityExplained: () => client.request<PumbilityExplanation>("/api/tools/pumbility-explained"),
  refreshPhoenix1: () =>
    client.request<Phoenix1RefreshResult>("/api/tools/hypothetical-titles/refresh", {
      method: "POST",
    }),
  importPhoenix1: () =>
    client.request<Phoenix1ImportResult>("/api/tools/hypothetical-titles/import", {
      method: "POST",
      // The service first reads the old scores from the score site.
      timeoutMs: 90_000,
    }),
  drawChart: (draw: ChartDraw) =>
    client.request<DrawnChart>("/api/tools/chart-randomizer/draw", { method: "POST", body: draw }),
});
