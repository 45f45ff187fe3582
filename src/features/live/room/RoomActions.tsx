/*
 * Offers sharing of the room and, to those who may do so, ending it. Ending takes two steps: the
 * button opens a confirmation, and the dialog is handed onEnd to run. The parent owns the write
 * and reports back through isEnding, which turns the button busy.
 */
import type { LiveSession } from "@/api/records/live";
import { authorName } from "@/kit/people/authorName";
import { shareLink } from "@/kit/score/shareLink";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { IconButton } from "@/ui/IconButton";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { canEnd, isHostOf, shareOf } from "./room";

type RoomActionsProps = {
  id: string;
  session: LiveSession;
  isEnding: boolean;
  onEnd: () => void;
};

/** The buttons in the header of the room. */
export function RoomActions({ id, session, isEnding, onEnd }: RoomActionsProps) {
  const { user } = useAuth();
  // Chooses wording alone. Whether the user may end the session is decided by canEnd, which can
  // also hold for someone who isn't the host.
  const isHost = isHostOf(session, user);
  // Someone ending another person's room is told so and sees whose it is. If the host has no
  // username, the title reads "End this host's session?".
  const askToEnd = () => {
    const [title, message] = isHost
      ? [
          "End live session?",
          "This closes the Tavoro room and creates its recap. It cannot be reopened. Any YouTube broadcast is managed separately.",
        ]
      : [
          `End ${session.host?.username ? authorName(session.host.username) : "this host"}'s session?`,
          "You are closing someone else's room as an admin. It creates their recap, cannot be reopened, and any YouTube broadcast is managed separately.",
        ];
    // onEnd is passed on, not called, so pressing the button by itself ends nothing.
    confirmAction(title, message, onEnd, { confirmLabel: "End session", destructive: true });
  };
  const endLabel = isHost ? "End live session" : "End this host's live session as an admin";
  // Testing isEnding before canEnd keeps the button in place during the write, even if the session
  // changes meanwhile so that canEnd no longer holds. Otherwise the busy state could vanish
  // halfway.
  return (
    <Row gap="s" style={{ marginRight: space.s }}>
      <IconButton
        icon="square.and.arrow.up"
        label="Share this live session"
        hint="Opens the share sheet with a link to this room"
        box={38}
        onPress={() => void shareLink(shareOf(session, id))}
      />
      {(isEnding || canEnd(session, user)) && (
        <Button
          small
          variant="danger"
          icon={isEnding ? undefined : "stop.fill"}
          label="End"
          busy={isEnding}
          busyLabel="Ending"
          accessibilityLabel={isEnding ? "Ending live session" : endLabel}
          hint="Stops the room and creates its recap"
          onPress={askToEnd}
        />
      )}
    </Row>
  );
}
