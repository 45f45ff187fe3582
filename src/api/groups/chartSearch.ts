/*
 * Searches charts in two ways that share one answer type, so a screen can show either result with
 * the same code.
 */
import type { ApiClient } from "../client";
import type {
  ChartSearchAnswer,
  ChartSearchFilter,
  ChartSearchOptions,
} from "../records/chartSearch";

/** The chart search: by filters, or by a question in plain words. */
export const createChartSearchApi = (client: ApiClient) => ({
  options: () => client.request<ChartSearchOptions>("/api/chart-search/options"),
  query: (filter: ChartSearchFilter) =>
    client.request<ChartSearchAnswer>("/api/chart-search/query", {
      method: "POST",
      body: { filter },
    }),
  // Sends the question as typed and allows 20 seconds for it, where `query` keeps the client's own
  // timeout.
  translate: (question: string) =>
    client.request<ChartSearchAnswer>("/api/chart-search/translate", {
      method: "POST",
      body: { question },
      timeoutMs: 20_000,
    }),
});
