/*
 * Shows a sheet for one conversation, with a row that pins or unpins it and a row that cancels. It
 * holds no state and is visible as long as it is mounted, so the parent opens it by rendering it
 * and has to remove it in onClose.
 */
import { StyleSheet } from "react-native";
import type { Conversation } from "@/api/records/messages";
import { t } from "@/i18n/texts";
import { BottomSheet } from "@/ui/BottomSheet";
import { Press } from "@/ui/Press";
import { touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type ConversationMenuProps = {
  /**
   * Inbox passes the row as it was when the menu was asked for.
   */
  conversation: Conversation;
  onClose: () => void;
  onPin: (change: { id: string; pinned: boolean }) => void;
};

/** What can be done with a conversation of the inbox. */
export function ConversationMenu({ conversation, onClose, onPin }: ConversationMenuProps) {
  const { id, title, is_pinned } = conversation;
  // Closes first, then asks for the opposite of the present mark. A missing is_pinned counts as
  // not pinned, so the request is then pinned: true.
  const pin = () => {
    onClose();
    onPin({ id, pinned: !is_pinned });
  };
  return (
    <BottomSheet
      visible
      onClose={onClose}
      closeLabel={null}
      head={
        <Txt kind="title" numberOfLines={1} role="heading">
          {title || "Conversation"}
        </Txt>
      }
    >
      <Press onPress={pin} style={styles.item}>
        <Txt kind="heading">{is_pinned ? "📍 Unpin conversation" : "📌 Pin to top"}</Txt>
      </Press>
      <Press onPress={onClose} style={styles.item}>
        <Txt kind="heading" color="textMuted">{`✕ ${t("common.cancel")}`}</Txt>
      </Press>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ item: { minHeight: touchSize, justifyContent: "center" } });
