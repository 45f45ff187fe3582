/*
 * Draws one message of a tournament's discussion: avatar, author, age and text, with a row of
 * actions below it. The same row serves threads and replies; what differs is whether the caller
 * passes onReply. The actions are a component of their own, which gets the same props and is
 * mounted only for a saved message. Pumping and deleting go through useMessageActions, which also
 * updates the cached discussion that these rows are drawn from.
 */
import { StyleSheet } from "react-native";
import { isSameId } from "@/api/address";
import type { TournamentDiscussionMessage } from "@/api/records/tournaments";
import { isSaved } from "@/kit/comments/comments";
import { StompPumpIcon } from "@/kit/comments/StompPumpIcon";
import { ContentMenuButton } from "@/kit/moderation/ContentMenuButton";
import { excerptOf } from "@/kit/moderation/reportTarget";
import { authorName } from "@/kit/people/authorName";
import { plural } from "@/lib/labels";
import { useAuth } from "@/shell/session";
import { Age } from "@/ui/Age";
import { Avatar } from "@/ui/Avatar";
import { colorOf } from "@/ui/colors";
import { confirmAction } from "@/ui/dialogs";
import { Pill } from "@/ui/Pill";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { postedLabel } from "./messages";
import { useMessageActions } from "./queries";

/**
 * These props are passed on whole to MessageActions, so a new one reaches both components.
 */
type DiscussionRowProps = {
  tournamentId: string;
  message: TournamentDiscussionMessage;
  /** Only threads can be answered. */
  onReply?: () => void;
};

export function DiscussionRow(props: DiscussionRowProps) {
  // A message that isn't saved yet is shown without actions, because pumping, deleting and
  // reporting all refer to it by its id.
  const { message } = props;
  const { username, avatar } = message;
  return (
    <Row gap="m" align="flex-start">
      <Avatar image={avatar} letterOf={username || "?"} size={32} />
      <Column fill gap="xs">
        <Row gap="s">
          <Txt kind="small" weight="700" numberOfLines={1} style={styles.name}>
            {authorName(username)}
          </Txt>
          {!!message.is_participant && <Pill color="accent">Player</Pill>}
          <Age of={message.created_at} by={postedLabel} />
        </Row>
        <Txt kind="label" weight="400">
          {message.message}
        </Txt>
        {isSaved(message) && <MessageActions {...props} />}
      </Column>
    </Row>
  );
}

/**
 * Reply appears only when onReply is given, and Delete only when the author's id matches that of
 * the signed-in user. Delete asks first: remove.write is handed to the dialog and not called here.
 * The button is busy while the removal is pending.
 */
function MessageActions({ tournamentId, message, onReply }: DiscussionRowProps) {
  const { theme } = useTheme();
  const { user } = useAuth();
  const { pump, remove } = useMessageActions(tournamentId, message);
  const { id, user_id, username, reply_count: replies } = message;
  // A missing count is shown as 0, and a missing user_pumped counts as not pumped.
  const pumps = message.pump_count ?? 0;
  const isPumped = !!message.user_pumped;
  // The icon and the number share this colour, so both change together when the pump is set or
  // taken back.
  const pumpColor = isPumped ? colorOf(theme, "accent") : theme.textDim;
  // Both actions share one error line below the buttons. If both have failed, the error of the
  // pump is the one shown.
  const error = pump.error ?? remove.error;
  return (
    <>
      <Row gap="l">
        <Press
          label={`${isPumped ? "Remove pump" : "Zevo this message"}, ${plural(pumps, "pump")}`}
          hitSlop={12}
          onPress={() => pump.write()}
          style={styles.pump}
        >
          <StompPumpIcon size={13} filled={isPumped} color={pumpColor} />
          <Txt kind="caption" weight="700" color={pumpColor} tabular>
            {pumps}
          </Txt>
        </Press>
        {onReply && (
          <Press label={`Reply to ${authorName(username)}`} hitSlop={12} onPress={onReply}>
            <Txt kind="caption" weight="700" color="textMuted">
              {replies ? `Reply (${replies})` : "Reply"}
            </Txt>
          </Press>
        )}
        {isSameId(user_id, user?.id) && (
          <Press
            hitSlop={12}
            busy={remove.isPending}
            onPress={() =>
              confirmAction("Delete this message?", "This cannot be undone.", remove.write, {
                confirmLabel: "Delete",
                destructive: true,
              })
            }
          >
            <Txt kind="caption" weight="700" color="danger">
              Delete
            </Txt>
          </Press>
        )}
        <ContentMenuButton
          target={{
            type: "tournament_discussion",
            id,
            ownerId: user_id ? String(user_id) : undefined,
            ownerUsername: username || undefined,
            excerpt: excerptOf(message.message),
            source: "tournament-discussion",
          }}
          size={14}
          accessibilityLabel="More options for this message"
          style={styles.menu}
        />
      </Row>
      {error && <ErrorLine error={error} fallback="Please try again." />}
    </>
  );
}

/**
 * The name may shrink, so a long one is cut to its single line and leaves room for the pill and
 * the age. The automatic margin pushes the menu to the far end of the row, whichever of the other
 * buttons are there.
 */
const styles = StyleSheet.create({
  name: { flexShrink: 1 },
  pump: { flexDirection: "row", alignItems: "center", gap: space.xs },
  menu: { marginLeft: "auto" },
});
