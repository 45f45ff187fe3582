/*
 * Fetches the Open Day round-up for a span of days and passes it through record readers before the
 * page gets it. Small readers for plays, players and plain rows are put together into one for the
 * whole report. Both days are part of the query key, so each span has its own cache entry.
 */
import { queryOptions } from "@tanstack/react-query";
import type { OpenDayChart, OpenDayPlayer, OpenDayRoundup } from "@/api/records/openDay";
import { adminApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { asRecord } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "open-day": [from: string, to: string];
  }
}

/**
 * Names no field, for the parts of the report of which no more is asked here than that they are
 * records.
 */
const readPlain = recordReader({});
const record = recordOf(readPlain);
const rows = listOf(readPlain);

const readPlay = recordReader<OpenDayChart>({ mode: text, grade: text });
const plays = listOf(readPlay);

const readPlayer = recordReader<OpenDayPlayer>({
  best_chart: recordOf(readPlay),
  hardest_chart: recordOf(readPlay),
  achievements: rows,
});

const readRoundup = recordReader<OpenDayRoundup>({
  window: recordOf(recordReader({ from: text, to: text })),
  event: record,
  totals: record,
  pumbility: record,
  by_day: listOf(recordReader({ day: text })),
  players: listOf(readPlayer),
  top_scores: plays,
  hardest_cleared: plays,
  upscores: plays,
  new_clears: plays,
  achievements: listOf(recordReader({ awarded_at: text })),
  backfills: rows,
});

export const openDayQuery = (from: string, to: string) =>
  queryOptions({
    queryKey: ["open-day", from, to],
    queryFn: async () => {
      // If asRecord gives nothing back, that is the result as it stands, and readRoundup is not
      // called.
      const report = asRecord(await adminApi.openDayRoundup.get({ from, to }));
      return report && readRoundup(report);
    },
    // Read whenever it is opened, and not after every deed.
    staleTime: 0,
    retry: false,
    meta: { follows: "nothing" },
  });
