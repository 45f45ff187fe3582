/*
 * Reads weekly challenges, from the overall summary down to one chart or one player. Nothing here
 * changes anything: no call sends a body. A week is addressed by its key, and a chart's scores and
 * a player's history by their ids, without a week.
 */
import { type Id, ifSet, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import type { WeeklyChallengeHistoryEntry } from "../records/competitions";
import type {
  WeeklyChallengeAllTimeSummary,
  WeeklyChallengeBoard,
  WeeklyChallengeChartScores,
  WeeklyChallengeHome,
  WeeklyChallengeWeek,
} from "../records/weeklyChallenges";

/**
 * Each name is also the name of a query parameter, hence the underscores. All may be left out, and
 * `week` then needs only its key.
 */
export type WeekOptions = {
  chart_mode?: string;
  leaderboard_mode?: string;
  skill_family?: string;
  division?: string;
};

/** Weekly challenges, their scores and a player's history. */
export const createWeeklyChallengesApi = (client: ApiClient) => ({
  home: () => client.request<WeeklyChallengeHome>("/api/weekly-challenges/home"),
  summary: () => client.request<WeeklyChallengeAllTimeSummary>("/api/weekly-challenges/summary"),
  weeks: () => client.request<WeeklyChallengeWeek[]>("/api/weekly-challenges/weeks"),
  /** The current week has the key "current". */
  week: (
    weekKey: string,
    { chart_mode, leaderboard_mode, skill_family, division }: WeekOptions = {},
  ) =>
    client.request<WeeklyChallengeBoard>(
      withQuery(path`/api/weekly-challenges/week/${weekKey}`, {
        chart_mode: ifSet(chart_mode),
        leaderboard_mode: ifSet(leaderboard_mode),
        skill_family: ifSet(skill_family),
        division: ifSet(division),
      }),
    ),
  // No week is named, so the chart's id alone decides which scores are meant.
  chartScores: (chartId: Id) =>
    client.request<WeeklyChallengeChartScores>(
      path`/api/weekly-challenges/charts/${chartId}/scores`,
    ),
  userHistory: (userId: Id) =>
    client.request<WeeklyChallengeHistoryEntry[]>(
      path`/api/weekly-challenges/users/${userId}/history`,
    ),
});
