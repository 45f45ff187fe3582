import { queryOptions } from "@tanstack/react-query";
import type { OpenDayPlayer, OpenDayRoundup } from "@/api/records/openDay";
import { adminApi } from "@/api/registry";
import { listOf, recordOf, recordReader } from "@/lib/recordReader";
import { asRecord } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "open-day": [from: string, to: string];
  }
}

const record = recordOf(recordReader({}));
const rows = listOf(recordReader({}));

const readPlayer = recordReader<OpenDayPlayer>({
  best_chart: record,
  hardest_chart: record,
  achievements: rows,
});

const readRoundup = recordReader<OpenDayRoundup>({
  window: record,
  event: record,
  totals: record,
  pumbility: record,
  by_day: rows,
  players: listOf(readPlayer),
  top_scores: rows,
  hardest_cleared: rows,
  upscores: rows,
  new_clears: rows,
  achievements: rows,
  backfills: rows,
});

export const openDayQuery = (from: string, to: string) =>
  queryOptions({
    queryKey: ["open-day", from, to],
    queryFn: async () => {
      const report = asRecord(await adminApi.openDayRoundup.get({ from, to }));
      return report && readRoundup(report);
    },
    // Read whenever it is opened, and not after every deed.
    staleTime: 0,
    meta: { follows: "nothing" },
  });
