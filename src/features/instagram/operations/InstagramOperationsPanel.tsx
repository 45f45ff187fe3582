/*
 * Loads the Instagram status and shows one of three screens: what the server lacks, an invitation
 * to connect, or the workspaces of a connected account. The feedback and busy state of writes and
 * the connection actions are created once here and handed down, so they outlive a change of
 * workspace. The chosen view is local state, which the segmented control and the overview's rows
 * both set. The inspector below follows the same view.
 */
import { useRef, useState } from "react";
import { View, type ViewInstance } from "react-native";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { instagramStatusQuery } from "@/kit/channels/queries";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { scrollTo } from "@/ui/scrollIntoView";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { useConnection } from "../connection/useConnection";
import { ConnectionReadout } from "./ConnectionReadout";
import { ConnectionWorkspace } from "./ConnectionWorkspace";
import { CommentsWorkspace } from "./comments/CommentsWorkspace";
import { IconTile } from "./IconTile";
import { InsightsWorkspace } from "./insights/InsightsWorkspace";
import { OperationsHeader } from "./OperationsHeader";
import { OperationsInspector } from "./OperationsInspector";
import { OverviewWorkspace } from "./OverviewWorkspace";
import { PublishingWorkspace } from "./publishing/PublishingWorkspace";
import { OPERATIONS_WORKSPACES, type OperationsView } from "./rules";
import { InboxToolsWorkspace } from "./tools/InboxToolsWorkspace";

/**
 * The wording for useConnection, whose outcomes appear in this panel's banner. It stands outside
 * the component, so each render passes the same object.
 */
const connectionTexts = {
  connected: "Instagram permissions updated.",
  noLogin: "The server did not return an Instagram Login URL.",
  notRepaired: "Could not repair the webhook subscription.",
  question:
    "This removes the encrypted token and the shared inbox history stored by Tavoro. It does not delete anything from Instagram.",
  confirmLabel: "Confirm",
  disconnected: "Instagram disconnected from Tavoro.",
};

/**
 * Needs nothing from the component, so the header and the overview share this one function.
 */
const openInbox = () => openPath(links.messages({ channel: "instagram" }));

/** Runs the venue's Instagram account. Customers are answered in the shared inbox. */
export function InstagramOperationsPanel() {
  const [view, setView] = useState<OperationsView>("overview");
  // One instance serves the workspaces that write. They get its members spread as props, so a
  // write begun in one of them is reported in the banner at the head, even after another view is
  // opened.
  const writes = useAdminWrites("instagram");
  // `tell` leads the results of connecting, repairing, syncing and disconnecting into the same
  // banner as the workspaces' writes.
  const connection = useConnection({
    screen: "panel",
    texts: connectionTexts,
    tell: writes.tell,
  });
  const query = usePageQuery(instagramStatusQuery);
  // Null until the connected screen is mounted, as the other two screens do not use it; hence the
  // check before scrolling.
  const head = useRef<ViewInstance>(null);
  // For jumps from the overview only. The segmented control calls setView directly, because
  // whoever presses it is already at the head of the page.
  const selectView = (next: OperationsView) => {
    setView(next);
    // The rows that lead there are far down the page.
    if (head.current) scrollTo(head.current, 0);
  };
  return (
    <QueryView query={query} errorText="Could not load Instagram status.">
      {(status) => {
        // Checked before `connected`, since an account cannot be connected while the server lacks
        // its credentials. Two missing names, A and B, read "Missing: A, B"; with an empty or
        // absent list the joined text is empty and the general wording takes its place.
        if (!status.configured) {
          const missing = status.missing_configuration ?? [];
          return (
            <Card
              title="Instagram needs server configuration"
              description="Add the Instagram app credentials and webhook secret before an account can connect."
            >
              <Notice
                stay
                text={`Missing: ${missing.join(", ") || "Instagram environment variables"}`}
              />
              <ConnectionReadout status={status} />
            </Card>
          );
        }
        // False, null and an absent flag all lead here. The banner is repeated on this screen
        // because the one in the header card is not mounted yet, and a failed attempt to connect
        // has to be seen.
        if (!status.connected) {
          return (
            <>
              <Card
                title="Connect the business account"
                description="Sign in with the Instagram professional account that Tavoro should operate."
              >
                <Row gap="m" align="flex-start">
                  <IconTile icon="message.fill" />
                  <Column fill gap="xs">
                    <Txt kind="label">Instagram Login for @corvane</Txt>
                    <Txt kind="small" color="textMuted">
                      Tavoro requests messaging, comments, publishing and insights access for this
                      owned account. You can revoke it at any time.
                    </Txt>
                  </Column>
                </Row>
                <Button
                  icon="link"
                  label="Connect Instagram"
                  busy={connection.connecting}
                  onPress={connection.connect}
                />
              </Card>
              <AdminFeedback {...writes.banner} />
            </>
          );
        }
        // Just the chosen workspace is mounted, so whatever it keeps in component state is gone
        // after a switch. What has to survive belongs in this panel or in a store outside the
        // workspace.
        return (
          <>
            <View ref={head}>
              <Card>
                <OperationsHeader
                  status={status}
                  syncing={connection.syncing}
                  onSync={connection.sync}
                  onOpenInbox={openInbox}
                />
                <AdminSegmented
                  label="Instagram workspace"
                  options={OPERATIONS_WORKSPACES}
                  value={view}
                  onChange={setView}
                />
                <AdminFeedback {...writes.banner} />
              </Card>
            </View>
            {view === "overview" && (
              <OverviewWorkspace
                status={status}
                onOpenInbox={openInbox}
                onSelectView={selectView}
              />
            )}
            {view === "tools" && <InboxToolsWorkspace {...writes} />}
            {view === "comments" && <CommentsWorkspace {...writes} />}
            {view === "publish" && <PublishingWorkspace {...writes} />}
            {view === "insights" && <InsightsWorkspace />}
            {view === "connection" && (
              <ConnectionWorkspace status={status} connection={connection} />
            )}
            <OperationsInspector status={status} view={view} />
          </>
        );
      }}
    </QueryView>
  );
}
