/*
 * Counts what is waiting in the inbox and leads to the places where it is handled. The figures
 * join two sources: the threads query made here, and the capabilities derived from the status that
 * the panel has loaded. The buttons and rows change nothing themselves; they call back to the
 * panel, which switches the workspace or opens the inbox.
 */
import type { InstagramStatus } from "@/api/records/instagram";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { instagramThreadsQuery } from "@/kit/channels/queries";
import { Button } from "@/ui/Button";
import { Card, SectionHeading } from "@/ui/Card";
import { useLoadError } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { SettingsCard } from "@/ui/SettingsCard";
import { SettingsRow } from "@/ui/SettingsRow";
import { LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { IconTile } from "./IconTile";
import { capabilitiesOf, OPERATIONS_WORKSPACES, type OperationsView } from "./rules";

type OverviewWorkspaceProps = {
  status: InstagramStatus;
  onOpenInbox: () => void;
  onSelectView: (view: OperationsView) => void;
};

/** What needs an administrator now, and where to do it. */
export function OverviewWorkspace({ status, onOpenInbox, onSelectView }: OverviewWorkspaceProps) {
  // The spread keeps the query's own key, so the cached threads are shared with its other users.
  // Only the timing differs here: data counts as fresh for ten seconds, and this use does not
  // poll.
  const inbox = usePageQuery({
    ...instagramThreadsQuery,
    staleTime: 10_000,
    refetchInterval: false,
  });
  // Needed to tell a failed load from one still under way, as `threads` is undefined in both.
  const hasFailed = !!useLoadError(inbox);
  // The empty object keeps the destructuring from throwing before the first answer.
  const { threads, total_unread } = inbox.data ?? {};
  const capabilities = capabilitiesOf(status);
  // With five capabilities of which three are ready, the strip shows "3/5". With none listed it
  // shows a dash instead of "0/0".
  const ready = capabilities.filter(({ isReady }) => isReady);
  // Loaded threads win even if a later load failed, so old figures stay visible. A failure without
  // threads puts dashes in the three inbox figures, while the capabilities still show, since they
  // come from `status`. Loading is shown only when there is neither. Further down, a workspace
  // without a description gets no row, so leaving that text out of OPERATIONS_WORKSPACES is how an
  // entry stays off this list.
  return (
    <>
      <Card
        title="Live operations"
        description="The things that need an administrator's attention right now."
      >
        {threads || hasFailed ? (
          <AdminMetricStrip
            metrics={[
              { label: "Unread DMs", value: threads ? (total_unread ?? 0) : "—" },
              {
                label: "Reply windows",
                value: threads?.filter(({ can_reply }) => can_reply).length ?? "—",
              },
              { label: "Conversations", value: threads?.length ?? "—" },
              {
                label: "Capabilities",
                value: capabilities.length ? `${ready.length}/${capabilities.length}` : "—",
              },
            ]}
          />
        ) : (
          <LoadingState />
        )}
        <Column gap="s">
          <Button icon="message.fill" label="Open shared inbox" onPress={onOpenInbox} />
          <Button
            variant="secondary"
            icon="bubble.left.and.bubble.right.fill"
            label="Moderate comments"
            onPress={() => onSelectView("comments")}
          />
          <Button
            variant="secondary"
            icon="paperplane.fill"
            label="Create a post"
            onPress={() => onSelectView("publish")}
          />
        </Column>
      </Card>
      <SectionHeading
        title="Operator routes"
        description="Each area is backed by the live Instagram connection."
      />
      <SettingsCard>
        {OPERATIONS_WORKSPACES.filter(({ description }) => description).map((each) => (
          <SettingsRow
            key={each.value}
            picture={<IconTile icon={each.icon} />}
            label={each.label}
            hint={each.description}
            onPress={() => onSelectView(each.value)}
          />
        ))}
      </SettingsCard>
    </>
  );
}
