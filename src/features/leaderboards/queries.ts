/*
 * Defines the queries for the hard charts and their scores, the hop board and the viewer's own
 * placements. Each takes the list out of the service's answer and passes its records through a
 * reader, so components work with typed rows. A level leads to its charts and a chart's key to its
 * scores, and those two queries stay disabled until their argument is known.
 */
import { queryOptions } from "@tanstack/react-query";
import type { HopBoardRow } from "@/api/records/hopBoard";
import type {
  MyTop100Placement,
  Over20Chart,
  Over20Level,
  Over20Score,
} from "@/api/records/over20";
import { liveApi, piugameApi } from "@/api/registry";
import { readWhole } from "@/lib/numbers";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom, recordsIn } from "@/lib/records";

/** Which songs the boards of the hard charts show. */
export type Release = "all" | "phoenix2";

/**
 * Adds these keys to the shared type. The parts of each `queryKey` below must keep the order given
 * here, such as level before release.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "leaderboards-over20-levels": [release: Release];
    "leaderboards-over20-charts": [level: number | undefined, release: Release];
    "leaderboards-over20-top100": [chartKey: string];
    "leaderboards-hop": [];
    "leaderboards-mytop100": [page: number];
  }
}

/**
 * Numbers are not listed in these readers, so their users convert them, as the sheet of scores
 * does with `top100_count`.
 */
const readChart = recordReader<Over20Chart>({
  chart_key: text,
  song_title: text,
  mode: text,
  jacket_url: text,
});
const readScore = recordReader<Over20Score>({
  player_name: text,
  player_avatar: text,
  grade: text,
});
const readRunner = recordReader<HopBoardRow>({ user_id: text, username: text, avatar: text });
const readPlacement = recordReader<MyTop100Placement>({
  song_title: text,
  mode: text,
  jacket_url: text,
  grade: text,
});
/**
 * Both values become numbers here, since `fittingLevel` subtracts levels to find the nearest one.
 */
const readLevel = ({ level, chart_count }: Over20Level) => ({
  level: readWhole(level),
  count: readWhole(chart_count),
});

export const over20LevelsQuery = (release: Release) =>
  queryOptions({
    queryKey: ["leaderboards-over20-levels", release],
    // The levels count as fresh for 300,000 ms, so opening the page again within five minutes
    // doesn't request them anew.
    queryFn: async () =>
      listFrom(recordFrom(await piugameApi.over20Levels({ release })).levels).map(readLevel),
    staleTime: 300_000,
  });

/** Both modes: they are told apart on the phone. */
export const over20ChartsQuery = (level: number | undefined, release: Release) =>
  queryOptions({
    queryKey: ["leaderboards-over20-charts", level, release],
    // Without a level the query is disabled and doesn't fetch by itself. Level and release are
    // both in the key, so changing either leads to a separate cache entry.
    queryFn: async () => {
      const answer = await piugameApi.over20Charts({ level: level ?? "", release });
      return listFrom(recordFrom(answer).charts).map(readChart);
    },
    enabled: level !== undefined,
  });

export const chartTop100Query = (chartKey: string) =>
  queryOptions({
    queryKey: ["leaderboards-over20-top100", chartKey],
    queryFn: async () =>
      listFrom(recordFrom(await piugameApi.over20ChartTop100(chartKey)).scores).map(readScore),
    enabled: chartKey !== "",
  });

export const hopBoardQuery = queryOptions({
  queryKey: ["leaderboards-hop"],
  queryFn: async () => {
    const { rows } = recordFrom(await liveApi.hopLeaderboard({ limit: 100 }));
    return recordsIn(rows).map((row, place) => {
      const runner = readRunner(row);
      // A row without a rank takes its place in the answer, counted from 1: the third row gets 3.
      // This relies on the rows arriving in order of rank. With `??` a rank of 0 is kept.
      return { ...runner, rank: runner.rank ?? place + 1 };
    });
  },
});

export const myTop100Query = (page: number) =>
  queryOptions({
    queryKey: ["leaderboards-mytop100", page],
    queryFn: async () => {
      const { rows, total_pages } = recordFrom(
        await piugameApi.myTop100Scores({ page, limit: 50 }),
      );
      // The page count is at least 1, so even an empty list has a first page to stand on. It
      // refers to pages of 50, the limit requested above.
      return {
        rows: recordsIn(rows).map(readPlacement),
        pageCount: Math.max(1, readWhole(total_pages)),
      };
    },
  });
