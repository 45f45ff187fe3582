/*
 * Sums up the health of the account beside whichever workspace is open. The webhook alone decides
 * between "Good" and "Check"; the last sync and the capabilities are listed without changing that
 * verdict. The operator note at the end is the only part that depends on `view`.
 */
import type { InstagramStatus } from "@/api/records/instagram";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { Card } from "@/ui/Card";
import { Dot } from "@/ui/Dot";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { capabilitiesOf, OPERATIONS_WORKSPACES, type OperationsView } from "./rules";
import { StatusRow } from "./StatusRow";

type OperationsInspectorProps = { status: InstagramStatus; view: OperationsView };

/** Whether the account works as it should, and what to know about the open workspace. */
export function OperationsInspector({ status, view }: OperationsInspectorProps) {
  const { theme } = useTheme();
  // An absent or null flag counts as not live here, so it is marked as danger. ConnectionReadout
  // gives the same null no dot at all.
  const isLive = !!status.webhook_subscribed;
  // One name for two uses: the key of a theme colour for the dot and the colour name that Txt
  // takes.
  const mark = isLive ? "success" : "danger";
  // An empty list means that nothing was reported, and gets a sentence instead of rows.
  const capabilities = capabilitiesOf(status);
  // An absent reply window is shown as 24 hours, and so is 0, because `||` replaces both. A view
  // that has no entry in OPERATIONS_WORKSPACES leaves the note blank.
  return (
    <Card
      title="Account health"
      right={
        <Row gap="s">
          <Dot color={theme[mark]} />
          <Txt kind="small" weight="700" color={mark}>
            {isLive ? "Good" : "Check"}
          </Txt>
        </Row>
      }
    >
      <Column>
        <StatusRow label="Webhook" value={isLive ? "Live" : "Repair needed"} good={isLive} />
        <StatusRow label="Last sync" value={formatAdminDate(status.last_synced_at)} />
        <StatusRow label="Reply window" value={`${status.reply_window_hours || 24} hours`} />
      </Column>
      <AdminSubsection title="Capabilities">
        {capabilities.length ? (
          <Column>
            {capabilities.map(({ key, label, isReady }) => (
              <StatusRow
                key={key}
                label={label}
                value={isReady ? "Ready" : "Unavailable"}
                good={isReady}
              />
            ))}
          </Column>
        ) : (
          <Txt kind="small" color="textMuted">
            Reconnect status will list each granted Instagram capability here.
          </Txt>
        )}
      </AdminSubsection>
      <AdminSubsection title="Operator note">
        <Txt kind="small" color="textMuted">
          {OPERATIONS_WORKSPACES.find(({ value }) => value === view)?.note}
        </Txt>
      </AdminSubsection>
    </Card>
  );
}
