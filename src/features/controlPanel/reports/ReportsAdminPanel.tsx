/*
 * Lists reports of one status at a time, with counts, a status switch and a message line above the
 * cards. The chosen status selects the query, and each card reports back through setOutcome, which
 * feeds the message line.
 */
import { useState } from "react";
import type { ReportStatus } from "@/api/groups/moderation";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Settled } from "@/ui/Settled";
import { usePageQuery } from "@/ui/usePageQuery";
import { reportsQuery } from "./queries";
import { ReportCard } from "./ReportCard";

const statuses: { value: ReportStatus; label: string }[] = [
  { value: "open", label: "Open" },
  { value: "resolved", label: "Resolved" },
  { value: "dismissed", label: "Dismissed" },
];

/** What members have reported, and what became of it. */
export function ReportsAdminPanel() {
  const [status, setStatus] = useState<ReportStatus>("open");
  // Kept here and not in the card, because a card leaves the open list once its report is closed
  // and would take the message with it.
  const [outcome, setOutcome] = useState("");
  // Each status has its own cache entry, so a switch reads another list rather than filtering this
  // one.
  const query = usePageQuery(reportsQuery(status));
  const nothing =
    status === "open" ? "No open reports. Nothing needs attention." : `No ${status} reports.`;
  // Open shows the count that came with the list, which needn't equal Showing, the number of
  // reports loaded for the chosen status. The status as key makes React build InTurn afresh at
  // each switch, so no state inside it carries over from the former list.
  return (
    <>
      <Card
        title="Reports"
        description="Reports members file on posts, comments, messages, stories, events, venues and accounts. Review within 24 hours: remove what breaks the Community Guidelines, then warn, restrict or suspend the account from Users if needed."
        right={<RefreshButton query={query} />}
      >
        <AdminMetricStrip
          metrics={[
            { label: "Open", value: fmtNum(query.data?.openCount) },
            { label: "Showing", value: fmtNum(query.data?.reports.length) },
          ]}
        />
        <AdminSegmented options={statuses} value={status} onChange={setStatus} />
        <AdminFeedback message={outcome} onDismiss={() => setOutcome("")} />
      </Card>
      {/* Not inside the card: their buttons need the room. */}
      <QueryView
        query={query}
        errorText="Could not load reports."
        isEmpty={({ reports }) => !reports.length}
        empty={<AdminEmpty>{nothing}</AdminEmpty>}
      >
        {({ reports }) => (
          <Settled gap="l" ids={reports.map(({ id }) => id)}>
            <InTurn key={status} first={4}>
              {reports.map((report) => (
                <ReportCard key={report.id} report={report} onTell={setOutcome} />
              ))}
            </InTurn>
          </Settled>
        )}
      </QueryView>
    </>
  );
}
