/*
 * Reads the state of two ranking schedulers, starts either ranking on demand and pages through the
 * runs. The two rankings have parallel addresses that differ only in `over-ranking` and
 * `pumbility-ranking`.
 */
import type { ApiClient } from "../../client";
import type {
  RankingRunKind,
  RankingRunsPage,
  RankingSchedulerStatus,
} from "../../records/adminRankings";
import { type PageQuery, queryString } from "./queryString";

export const leaderboardsAdmin = (client: ApiClient) => ({
  overScheduler: () =>
    client.request<RankingSchedulerStatus>("/api/piugame/admin/over-ranking/scheduler"),
  pumbilityScheduler: () =>
    client.request<RankingSchedulerStatus>("/api/piugame/admin/pumbility-ranking/scheduler"),
  runOver: () => client.request("/api/piugame/admin/over-ranking/run", { method: "POST" }),
  runPumbility: () =>
    client.request("/api/piugame/admin/pumbility-ranking/run", { method: "POST" }),
  // The runs are read under `over-ranking` alone; `type` asks for one kind of run.
  runs: (query?: PageQuery & { type?: RankingRunKind }) =>
    client.request<RankingRunsPage>(`/api/piugame/admin/over-ranking/runs${queryString(query)}`),
});
