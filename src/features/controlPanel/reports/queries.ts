/*
 * Reads moderation reports by status, caches them and works out what the cache should hold after
 * one is closed. The cached query, the read before a decision and the search after a lost reply
 * all go through fetchReports.
 */
import { queryOptions } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import type { ReportResolution, ReportStatus } from "@/api/groups/moderation";
import type { ModerationReport, ReportUpdate } from "@/api/records/moderation";
import { moderationApi } from "@/api/registry";
import { readNumber } from "@/lib/numbers";
import { recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "moderation-reports": [status: ReportStatus];
  }
}

const readReport = recordReader<ModerationReport>({
  target_type: text,
  resolution_action: text,
  link: text,
  context: recordOf(recordReader({ excerpt: text })),
});

async function fetchReports(status: ReportStatus) {
  const { reports, open_count } = recordFrom(await moderationApi.listReports(status, 200));
  return { reports: recordsIn(reports).map(readReport), openCount: readNumber(open_count) };
}

type Reports = Awaited<ReturnType<typeof fetchReports>>;

/**
 * Only the open list is polled, once a minute; for the closed ones the interval is false, which
 * turns polling off.
 */
export const reportsQuery = (status: ReportStatus) =>
  queryOptions({
    queryKey: ["moderation-reports", status],
    queryFn: () => fetchReports(status),
    staleTime: 10_000,
    refetchInterval: status === "open" && 60_000,
  });

/**
 * Goes past the query cache, so that a decision is compared with a list fetched at that moment.
 */
export const readOpenReports = async () => (await fetchReports("open")).reports;

/** For a lost answer: whether the report has been closed in this way. */
export const findClosed =
  ({ id }: ModerationReport, { status, action }: ReportResolution) =>
  async (): Promise<ReportUpdate | undefined> => {
    // The report is sought in the list of its new status. If it isn't there, or was closed with
    // another action, the result is undefined.
    const { reports } = await fetchReports(status);
    const report = reports.find(
      (each) => isSameId(each.id, id) && each.resolution_action === action,
    );
    return report && { report, removed: action === "content_removed" };
  };

/** The open reports after one has been closed. Whatever else was open on removed content is closed with it. */
export const withoutClosed =
  (closed: ModerationReport, { removed }: ReportUpdate) =>
  (open: Reports): Reports => {
    const reports = open.reports.filter(
      ({ id, target_type, target_id }) =>
        !isSameId(id, closed.id) &&
        !(removed && target_type === closed.target_type && isSameId(target_id, closed.target_id)),
    );
    // Subtracts what the filter dropped instead of counting the rest, since the total may exceed
    // the loaded list: 30 open with 20 loaded and 2 dropped leaves 28.
    return { reports, openCount: open.openCount - (open.reports.length - reports.length) };
  };
