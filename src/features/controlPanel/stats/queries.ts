/*
 * Fetches the stats report for a window and fills its gaps, so that the pages can map lists and
 * read groups of counts without checking each. The readers are built from small ones up to
 * readReport, which platformReportQuery runs on every record it receives.
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  PlatformActivity,
  PlatformStatsReport,
  PlatformSyncs,
  SyncedMember,
  TopPlayer,
} from "@/api/records/platformStats";
import { adminApi } from "@/api/registry";
import { listOf, recordOf, recordReader } from "@/lib/recordReader";
import { asRecord } from "@/lib/records";
import type { Period } from "./periods";

/**
 * Adds this key to the app's own list of query keys; its three places must match the queryKey
 * below.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "platform-stats": [from: string | undefined, to: string | undefined, era: string | undefined];
  }
}

/** Reads the given fields even where the service left them out: a missing list is an empty one. */
function fullReader<T extends object>(fields: Parameters<typeof recordReader<T>>[0]) {
  const read = recordReader<T>(fields);
  // Each known field starts as undefined and the record is spread over it, so sent values win and
  // the field readers also meet the names left out.
  const missing = Object.fromEntries(Object.keys(fields).map((name) => [name, undefined]));
  return (record: T) => read({ ...missing, ...record });
}

const rows = listOf(recordReader({}));

/** Without what its bar stands for, a row says nothing. */
const rowsBy = (name: string) => (value: unknown) =>
  (rows(value) as Record<string, unknown>[]).filter((row) => row[name] != null);

/**
 * Puts an empty record in place of a missing one, for groups whose fields are read directly.
 */
const present =
  <T extends object>(read: (record: T) => T) =>
  (value: unknown) =>
    read(asRecord(value as T) ?? ({} as T));

const counts = present(recordReader({}));

/**
 * The choice of reader decides what a page sees: `counts` hides an absence behind an empty record,
 * while mode_mix and syncs use recordOf, so their pages can still tell that nothing was sent.
 */
const readReport = fullReader<PlatformStatsReport>({
  span: counts,
  totals: counts,
  activity: recordOf(fullReader<PlatformActivity>({ by_day: rows, recent_users: rows })),
  by_day: rows,
  by_month: rows,
  busiest_day: recordOf(recordReader({})),
  by_hour: rowsBy("hour"),
  by_weekday: rowsBy("weekday"),
  coverage: counts,
  eras: rows,
  top_players: listOf(
    fullReader<TopPlayer>({ mode_mix: recordOf(recordReader({})), levels: rows }),
  ),
  by_mode: rows,
  by_level: rows,
  judgements: counts,
  by_grade: rows,
  top_songs: rows,
  top_charts: rows,
  community: counts,
  dojo: counts,
  live: counts,
  commerce: present(
    fullReader<PlatformStatsReport["commerce"]>({ venue: counts, shop: counts, fridge: counts }),
  ),
  signups_by_month: rows,
  syncs: recordOf(
    fullReader<PlatformSyncs>({
      by_day: rows,
      freshness: rows,
      by_type: rows,
      users: listOf(fullReader<SyncedMember>({ by_type: rows })),
    }),
  ),
});

export const platformReportQuery = ({ from, to, era }: Period) =>
  queryOptions({
    queryKey: ["platform-stats", from, to, era],
    queryFn: async () => {
      // `top` is the same for every window and so is not in the key; from, to and era are in both,
      // which keeps each window's answer apart.
      const report = asRecord(await adminApi.platformStats.get({ top: 25, from, to, era }));
      return report && readReport(report);
    },
    // Every choice of a window asks the service, and nothing else does: the report takes it seconds.
    staleTime: 0,
    gcTime: 0,
    retry: false,
    meta: { follows: "nothing" },
  });
