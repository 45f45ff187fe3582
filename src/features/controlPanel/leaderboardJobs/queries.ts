/*
 * Fetches the status of both schedulers and the pages of past runs, and decides how often each is
 * asked for again. Both queries count as stale at once, and they poll only while a job runs: the
 * status query finds that out from its own data, the history is told by its caller.
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  RankingImportRun,
  RankingRunKind,
  RankingSchedulerStatus,
  ScraperLogin,
} from "@/api/records/adminRankings";
import { adminApi } from "@/api/registry";
import { readNumber, readWhole } from "@/lib/numbers";
import { recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "ranking-schedulers": [];
    "ranking-runs": [kind: RankingRunKind, page: number];
  }
}

/**
 * Five seconds between two looks at a running job.
 */
const pollMs = 5_000;

const readStatus = recordReader<RankingSchedulerStatus>({
  authentication: recordOf(recordReader<ScraperLogin>({})),
});

/**
 * The two are asked for together and succeed or fail as one, so a caller never gets one status
 * without the other.
 */
export async function fetchSchedulers() {
  const { overScheduler, pumbilityScheduler } = adminApi.leaderboards;
  const [over, pumbility] = await Promise.all([overScheduler(), pumbilityScheduler()]);
  return { over: readStatus(recordFrom(over)), pumbility: readStatus(recordFrom(pumbility)) };
}

export type Schedulers = Awaited<ReturnType<typeof fetchSchedulers>>;

export const isAnyRunning = (schedulers: Schedulers | undefined) =>
  !!(schedulers?.over.running || schedulers?.pumbility.running);

export const schedulersQuery = () =>
  queryOptions({
    queryKey: ["ranking-schedulers"],
    queryFn: fetchSchedulers,
    staleTime: 0,
    // Worked out from the latest data, so the polling stops by itself once neither job runs.
    refetchInterval: ({ state }) => isAnyRunning(state.data) && pollMs,
  });

const readRun = recordReader<RankingImportRun>({ status: text, details: text });

/**
 * Absent `rows` mean that a page is on its way, an empty list that there are no runs. A view has
 * to tell the two apart.
 */
type RunsPage = { rows?: RankingImportRun[]; total: number; totalPages: number };

/**
 * `isRunning` is left out of the key because it changes only the polling, not the answer. In the
 * key, it would make every start or end of a job begin with an empty cache entry.
 */
export const runsQuery = (kind: RankingRunKind, page: number, isRunning: boolean) =>
  queryOptions({
    queryKey: ["ranking-runs", kind, page],
    // There is at least one page, even for an empty history.
    async queryFn(): Promise<RunsPage> {
      const answer = await adminApi.leaderboards.runs({ type: kind, page, limit: 20 });
      const { rows, total, total_pages } = recordFrom(answer);
      return {
        rows: recordsIn(rows).map(readRun),
        total: readNumber(total),
        totalPages: Math.max(1, readWhole(total_pages)),
      };
    },
    staleTime: 0,
    refetchInterval: isRunning && pollMs,
    // On the way to another page, only the totals still hold.
    placeholderData: (shown, from) =>
      shown && from?.queryKey[1] === kind ? { ...shown, rows: undefined } : undefined,
  });
