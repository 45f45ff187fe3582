/*
 * Draws the header of a conversation from its record: picture, title and a line below, pressable
 * if there is somebody or some squad behind it.
 */
import { StyleSheet } from "react-native";
import type { Conversation } from "@/api/records/messages";
import { Avatar } from "@/ui/Avatar";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type ThreadTitleProps = { conversation: Conversation | undefined; onPress: () => void };

/** Whom the conversation is with, in the page's header. */
export function ThreadTitle({ conversation, onPress }: ThreadTitleProps) {
  // The empty object lets the header stand before the conversation has loaded. It then reads
  // "Conversation" and "Direct message" and can't be pressed.
  const { kind, title, avatar, partner, member_count } = conversation ?? {};
  const isSquad = kind === "squad";
  // A squad has its own picture, while a direct chat shows the partner's. A squad without a member
  // count is shown with 1.
  return (
    <Press onPress={isSquad || partner?.user_id ? onPress : undefined} style={styles.title}>
      <Avatar image={isSquad ? avatar : partner?.avatar} size={32} />
      <Column style={styles.names}>
        <Txt kind="heading" numberOfLines={1}>
          {title || "Conversation"}
        </Txt>
        <Txt kind="caption" color="textMuted" numberOfLines={1}>
          {isSquad ? `${member_count ?? 1} members` : partner?.skill_title || "Direct message"}
        </Txt>
      </Column>
    </Press>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: "row", alignItems: "center", gap: space.s, minHeight: touchSize },
  names: { flexShrink: 1, minWidth: 0 },
});
