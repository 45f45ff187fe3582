import type { ApiClient } from "../client";

/** The chart search: by filters, or by a question in plain words. */
export const createChartSearchApi = (client: ApiClient) => ({
  options: () => client.request("/api/chart-search/options"),
  query: (filter: object) =>
    client.request("/api/chart-search/query", { method: "POST", body: { filter } }),
  translate: (question: string) =>
    client.request("/api/chart-search/translate", {
      method: "POST",
      body: { question },
      timeoutMs: 20_000,
    }),
});
