/*
 * Shows the menu of a held message: a row of reactions on top, then the actions that fit the
 * message. Each entry depends on whether the caller passed its callback, on whose message it is,
 * or on both. The sheet keeps no state and changes nothing itself: a press calls back with the
 * message's id, or with the whole target for a report, and asks the caller to close. It disappears
 * when the caller clears `target`.
 */
import { StyleSheet, View } from "react-native";
import { ActionRow } from "@/ui/ActionRow";
import { BottomSheet } from "@/ui/BottomSheet";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { ReactionPickerRow } from "./ReactionPickerRow";

/** The message as it was when it was pressed. */
export type MessageActionTarget = {
  messageId: string;
  /**
   * Decides the label as well as what is asked for: a pinned message is offered for unpinning.
   */
  pinned: boolean;
  own: boolean;
  /**
   * Without text there is nothing to edit, so an empty body hides that action.
   */
  body: string;
  messageType: string;
  viewerReaction?: string;
  senderId?: string;
  senderUsername?: string;
};

type MessageActionSheetProps = {
  /**
   * Null or undefined shows nothing. The sheet is mounted just as long as there is a target, and
   * so opens afresh for each message.
   */
  target: MessageActionTarget | null | undefined;
  onClose: () => void;
  onReact: (messageId: string, key: string) => void;
  /**
   * Required, unlike the callbacks below, but offered for the viewer's own messages only.
   */
  onUnsend: (messageId: string) => void;
  onReply?: (messageId: string) => void;
  onEdit?: (messageId: string) => void;
  /**
   * `pinned` is the state wanted, not the present one: for a pinned message this is called with
   * false.
   */
  onPin?: (messageId: string, pinned: boolean) => void;
  /**
   * Gets the whole target rather than an id. Not offered for the viewer's own messages.
   */
  onReport?: (target: MessageActionTarget) => void;
};

/** What can be done with a message. An action that has no callback isn't offered. */
export const MessageActionSheet = ({ target, ...actions }: MessageActionSheetProps) =>
  target && <Actions target={target} {...actions} />;

type ActionsProps = MessageActionSheetProps & { target: MessageActionTarget };

function Actions(props: ActionsProps) {
  const { target, onClose, onReact, onUnsend, onReply, onEdit, onPin, onReport } = props;
  const { messageId, pinned, own } = target;
  // A photo or card of one's own can't be edited, even if it comes with text: the type has to be
  // "text".
  const canEdit = own && target.messageType === "text" && !!target.body;
  // Builds a press handler that runs the action first and closes afterwards. Reporting doesn't use
  // it, because it needs the opposite order.
  const closing = (action: () => void) => () => {
    action();
    onClose();
  };
  return (
    <BottomSheet
      visible
      onClose={onClose}
      backdropLabel="Close menu"
      closeLabel={null}
      head={
        <ReactionPickerRow
          viewerReaction={target.viewerReaction}
          onPick={(key) => {
            // Written out instead of using `closing`, because the key is known only once a
            // reaction is picked.
            onReact(messageId, key);
            onClose();
          }}
        />
      }
    >
      <View style={styles.rows}>
        <Rule />
        {onReply && (
          <ActionRow
            icon="arrowshape.turn.up.left"
            label="Reply"
            onPress={closing(() => onReply(messageId))}
          />
        )}
        {onPin && (
          <ActionRow
            icon="pin"
            label={pinned ? "Unpin message" : "Pin message"}
            onPress={closing(() => onPin(messageId, !pinned))}
          />
        )}
        {onEdit && canEdit && (
          <ActionRow
            icon="pencil"
            label="Edit message"
            onPress={closing(() => onEdit(messageId))}
          />
        )}
        {onReport && !own && (
          <ActionRow
            icon="flag.fill"
            label="Report message"
            onPress={() => {
              // Or the report would open below this sheet.
              onClose();
              onReport(target);
            }}
          />
        )}
        {own && (
          <ActionRow
            icon="trash"
            label="Unsend message"
            color="danger"
            onPress={closing(() => onUnsend(messageId))}
          />
        )}
        <ActionRow icon="xmark" label="Cancel" color="textMuted" onPress={onClose} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ rows: { gap: space.xs } });
