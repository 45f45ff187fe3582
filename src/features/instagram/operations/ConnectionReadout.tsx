/*
 * Lists the facts of the Instagram connection as rows of a label and a value. Dates go through
 * formatAdminDate, and the rows that can be judged also pass `good`, which gives them a coloured
 * dot. It reads nothing but the status it is given and keeps no state.
 */
import type { InstagramStatus } from "@/api/records/instagram";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { Column } from "@/ui/Row";
import { StatusRow } from "./StatusRow";

/** How the connection is, in the service's own facts. */
export function ConnectionReadout({ status }: { status: InstagramStatus }) {
  // A null `connected` or `webhook_subscribed` gets the negative wording but no dot, while false
  // gets the danger dot as well.
  const { connected, webhook_subscribed, last_webhook_at } = status;
  return (
    <Column>
      <StatusRow
        label="Connection"
        value={connected ? "Connected" : "Disconnected"}
        good={connected ?? undefined}
      />
      <StatusRow
        label="Webhook"
        value={webhook_subscribed ? "Subscribed" : "Needs repair"}
        good={webhook_subscribed ?? undefined}
      />
      <StatusRow label="Last sync" value={formatAdminDate(status.last_synced_at)} />
      <StatusRow
        label="Last webhook"
        value={formatAdminDate(last_webhook_at)}
        good={!!last_webhook_at}
      />
      <StatusRow label="Token expiry" value={formatAdminDate(status.token_expires_at)} />
      <StatusRow label="Graph API" value={status.graph_api_version || "—"} />
    </Column>
  );
}
