/*
 * Draws one conversation of the inbox: picture, title, pin, age, preview and unread count, with a
 * button for more at the end. The texts come from the helpers in labels, and the number of unread
 * messages sets the look of the whole row. The row changes nothing itself; it hands its
 * conversation to the callbacks, and the parent decides what a touch, a press or a long press
 * does.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { Conversation } from "@/api/records/messages";
import { CountBadge } from "@/kit/channels/CountBadge";
import { PictureMark } from "@/kit/channels/PictureMark";
import { useContentModeration } from "@/kit/moderation/ModerationProvider";
import { Age } from "@/ui/Age";
import { Avatar } from "@/ui/Avatar";
import { IconButton } from "@/ui/IconButton";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { lastMessageAge, previewLine, unreadIn } from "./labels";

type ConversationRowProps = {
  conversation: Conversation;
  /**
   * Needed to tell the viewer's own last message, which the preview starts with "You: ". Without
   * it no message counts as their own.
   */
  viewerId: string | undefined;
  onPress: (conversation: Conversation) => void;
  /**
   * Comes as soon as a finger is down, before it is known whether this becomes a press, a long
   * press or a scroll.
   */
  onPressIn: (conversation: Conversation) => void;
  /** For a long press and for the button at the end. */
  onMore: (conversation: Conversation) => void;
};

/**
 * memo compares the props by reference, so a render is skipped only while the conversation and the
 * callbacks are the same objects as before. Changes of theme or moderation still come through the
 * hooks.
 */
export const ConversationRow = memo(function ConversationRow(props: ConversationRowProps) {
  const { conversation, viewerId, onPress, onPressIn, onMore } = props;
  const styles = useThemedStyles(makeStyles);
  const { kind, avatar, partner, is_pinned, last_message, last_message_at, created_at } =
    conversation;
  const title = conversation.title || "Conversation";
  // A squad shows its own picture with a mark on it, other conversations the picture of the
  // partner.
  const isSquad = kind === "squad";
  // Never negative, so 0 is the one value for "read". Anything above it tints the row, makes the
  // title and preview heavier and colours the age.
  const unread = unreadIn(conversation);
  // A squad stays in the list when one of its members is hidden, so the words of that member are
  // covered here. The id is made a string because a Set compares strictly: 7 would not match "7".
  // Without a last message the lookup is for "undefined", and the row goes on to previewLine.
  const { hiddenUserIds } = useContentModeration();
  const preview = hiddenUserIds.has(String(last_message?.sender_user_id))
    ? "Hidden message"
    : previewLine(conversation, viewerId);
  // Shared by the long press and the button. The button stands beside the pressable area, not in
  // it, so pressing it doesn't open the conversation.
  const more = () => onMore(conversation);
  return (
    <View style={[styles.row, unread > 0 && styles.unread]}>
      <Press
        onPress={() => onPress(conversation)}
        onPressIn={() => onPressIn(conversation)}
        onLongPress={more}
        delayLongPress={280}
        style={styles.main}
      >
        <View>
          <Avatar image={isSquad ? avatar : partner?.avatar} size={48} />
          {isSquad && <PictureMark icon="person.2.fill" />}
        </View>
        <View style={styles.words}>
          <View style={styles.line}>
            <View style={[styles.line, styles.rest]}>
              <Txt weight={unread ? "800" : "600"} numberOfLines={1} style={styles.title}>
                {title}
              </Txt>
              {!!is_pinned && (
                <Txt {...described("pinned")} kind="caption">
                  📌
                </Txt>
              )}
            </View>
            <Age
              of={last_message_at || created_at}
              by={lastMessageAge}
              color={unread ? "accent" : undefined}
            />
          </View>
          <View style={styles.line}>
            <Txt
              kind="small"
              weight={unread ? "600" : undefined}
              color={unread ? "text" : "textMuted"}
              numberOfLines={1}
              style={styles.rest}
            >
              {preview}
            </Txt>
            <CountBadge count={unread} most={9} />
          </View>
        </View>
      </Press>
      <IconButton
        icon="ellipsis"
        label={`Conversation options, ${title}`}
        size={18}
        box={28}
        color="textDim"
        onPress={more}
      />
    </View>
  );
});

/**
 * The title may shrink, so a long one is cut and the pin after it keeps its place. "rest" takes
 * the width that is left, which pushes the age and the count to the end of their lines.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      alignItems: "center",
      marginHorizontal: space.s,
      marginBottom: space.xxs,
      borderRadius: radius.l,
    },
    unread: { backgroundColor: theme.accentTint },
    main: {
      flex: 1,
      minWidth: 0,
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      paddingVertical: space.m,
      paddingLeft: space.s,
      paddingRight: space.xs,
      // A long press in the browser would select the words.
      userSelect: "none",
    },
    words: { flex: 1, minWidth: 0, gap: space.xxs },
    line: { flexDirection: "row", alignItems: "center", gap: space.s },
    title: { flexShrink: 1 },
    rest: { flex: 1 },
  });
