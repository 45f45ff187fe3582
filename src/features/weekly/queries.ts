import { queryOptions } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import type {
  WeeklyChallengeBoard,
  WeeklyChallengeChartScores,
  WeeklyChallengeWeek,
} from "@/api/records/weeklyChallenges";
import { weeklyChallengesApi } from "@/api/registry";
import { playFields } from "@/kit/score/readPlay";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { asRecord, listFrom, recordFrom } from "@/lib/records";
import { dayMs, minuteMs, readTime } from "@/lib/time/instants";
import type { WeekView } from "./week";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "wc-weeks": [];
    "wc-week": [weekKey: string, division: string, mode: string, family: string, viewer: string];
    "wc-chart-scores": [chart: Id];
  }
}

const readWeek = recordReader<WeeklyChallengeWeek>({ week_key: text, status: text });

/**
 * Reads once more when a running week has ended: by then there is another one. Clocks differ by some seconds. Where the
 * phone's is further ahead, the service still calls the week running, and is asked until it doesn't.
 */
function readsAtEndOf(week: WeeklyChallengeWeek | null | undefined) {
  const left = readTime(week?.ends_at_utc) + 10_000 - Date.now();
  if (left <= 0 && week?.status === "active") return minuteMs;
  // A timer for more than 24 days would run at once, again and again.
  return left > 0 && Math.min(left, dayMs);
}

export const weeksQuery = queryOptions({
  queryKey: ["wc-weeks"],
  queryFn: async () => listFrom(await weeklyChallengesApi.weeks()).map(readWeek),
  refetchInterval: ({ state: { data } }) =>
    readsAtEndOf(data?.find(({ status }) => status === "active")),
});

const player = { user_id: text, username: text, avatar: text };

/** For records that are found by a name, such as a chart's id. */
const eachOf = (read: (value: unknown) => unknown) => (value: unknown) => {
  const records = asRecord(value as object);
  return (
    records &&
    Object.fromEntries(Object.entries(records).map(([name, record]) => [name, read(record)]))
  );
};

const readBoard = recordReader<WeeklyChallengeBoard>({
  week: recordOf(readWeek),
  viewerSummary: recordOf(recordReader({ bests: eachOf(recordOf(recordReader({ grade: text }))) })),
  awards: listOf(
    recordReader({
      award_key: text,
      user_id: text,
      username_snapshot: text,
      avatar_snapshot: text,
    }),
  ),
  leaderboard: listOf(recordReader(player)),
  groupedByLevel: eachOf(
    listOf(
      recordReader({
        mode: text,
        song_title_snapshot: text,
        jacket_url_snapshot: text,
        top3: listOf(recordReader({ ...player, grade: text })),
      }),
    ),
  ),
});

/** One week as the viewer sees it. */
export const boardQuery = ({ weekKey, division, mode, family }: WeekView, viewer = "anon") =>
  queryOptions({
    queryKey: ["wc-week", weekKey, division, mode, family, viewer],
    queryFn: async () =>
      readBoard(
        recordFrom(
          await weeklyChallengesApi.week(weekKey, {
            chart_mode: mode,
            leaderboard_mode: mode,
            skill_family: family,
            division,
          }),
        ),
      ),
    refetchInterval: ({ state: { data } }) => readsAtEndOf(data?.week),
    // While only a filter changes, the page stays where it is.
    placeholderData: (shown, from) =>
      from?.queryKey[1] === weekKey && from.queryKey[2] === division ? shown : undefined,
  });

const readScores = recordReader<WeeklyChallengeChartScores>({
  chart: recordOf(recordReader({})),
  scores: listOf(recordReader(playFields)),
});

/** Everybody's scores on one of a week's charts. */
export const chartScoresQuery = (chart: Id) =>
  queryOptions({
    queryKey: ["wc-chart-scores", chart],
    queryFn: async () => readScores(recordFrom(await weeklyChallengesApi.chartScores(chart))),
  });
