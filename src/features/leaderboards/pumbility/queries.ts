/*
 * Defines the query for one page of the rating board. Metric and page are part of its key, so each
 * pair is cached separately, and the answer passes through the readers before a component gets it.
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  PumbilityBoardPage,
  PumbilityBoardRow,
  PumbilityMetric,
  PumbilityViewerStanding,
} from "@/api/records/boards";
import { piugameApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "leaderboards-pumbility": [metric: PumbilityMetric, page: number];
  }
}

/**
 * Numeric fields such as the ratings have no reader here; the helpers in board.ts put them through
 * readNumber when they format them.
 */
const readPage = recordReader<PumbilityBoardPage>({
  rows: listOf(
    recordReader<PumbilityBoardRow>({
      user_id: text,
      username: text,
      avatar: text,
      overall_average_grade: text,
      singles_average_grade: text,
    }),
  ),
  current_user: recordOf(recordReader<PumbilityViewerStanding>({ username: text })),
  official_rank: recordOf(recordReader({})),
  snapshot: recordOf(recordReader({})),
});

export const pumbilityBoardQuery = (metric: PumbilityMetric, page: number) =>
  queryOptions({
    queryKey: ["leaderboards-pumbility", metric, page],
    queryFn: async () => {
      // `limit` and the sorting are constant and so not in the query key. If one of them came to
      // vary, it would have to join the key, or different answers would share a cache entry.
      const options = { metric, page, limit: 100, sort_by: "pumbility", sort_order: "desc" };
      return readPage(recordFrom(await piugameApi.pumbilityLeaderboard(options)));
    },
  });
