/*
 * Lays out one message of a thread: the time if it is due, the sender's avatar and name, the
 * bubble, and the reactions below. The flags on the grouped message decide which of these appear,
 * so that a run of messages from one sender shows the name once at its start and the avatar once
 * at its end. `memo` skips rendering while all props are the same by identity, so a callback or
 * palette created anew on each render of the thread would defeat it.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { displayUsername } from "@/kit/people/systemAccount";
import { formatTime } from "@/lib/time/dates";
import { Avatar } from "@/ui/Avatar";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { type ChatThemePalette, chatGrounds } from "../themes";
import { Bubble } from "./Bubble";
import { avatarSize, type GroupedMessage } from "./layout";
import { ReactionBar } from "./ReactionBar";

type MessageBubbleProps = {
  message: GroupedMessage;
  /**
   * Names are shown only in a squad; elsewhere the avatar alone tells who is writing.
   */
  isSquad: boolean;
  chatTheme: ChatThemePalette;
  onLongPress: () => void;
  /**
   * Gets the key of the pressed reaction; the message is known to whoever passes the callback.
   */
  onReactionToggle: (key: string) => void;
  onImagePress: (url: string) => void;
  onStory?: (ownerId: string) => void;
};

/** One message of a thread, with everything that belongs to it. */
export const MessageBubble = memo(function MessageBubble(props: MessageBubbleProps) {
  // The row is a component of its own so that its work happens below the boundary. Anything
  // computed here, in MessageBubble, would run outside it.
  return (
    <QuietBoundary>
      <MessageRow {...props} />
    </QuietBoundary>
  );
});

function MessageRow(props: MessageBubbleProps) {
  const { message, isSquad, chatTheme } = props;
  // A message without the flag is treated as somebody else's and goes on the left.
  const { sender, is_own: own = false } = message;
  // For what lies directly on the page: the time, the name and the reactions. The bubble derives
  // its own from the same palette.
  const grounds = chatGrounds(chatTheme);
  // The first message of a group gets `space.s` above it, the others `space.xxs`, which is what
  // makes a group look like one.
  return (
    <View style={message.isFirstOfGroup ? styles.groupStart : styles.next}>
      {message.showTimestamp && (
        <Txt
          kind="caption"
          weight="700"
          align="center"
          color={grounds.page.soft}
          style={styles.time}
        >
          {formatTime(message.created_at)}
        </Txt>
      )}
      <View style={[styles.row, own && styles.ownRow]}>
        {!own && (
          <View style={styles.gutter}>
            {message.isLastOfGroup && <Avatar image={sender.avatar} size={avatarSize} />}
          </View>
        )}
        <View style={[styles.column, own ? styles.ownSide : styles.otherSide]}>
          {isSquad && !own && message.isFirstOfGroup && !!sender.username && (
            <Txt kind="caption" weight="700" numberOfLines={1} color={grounds.page.soft}>
              {displayUsername(sender.username)}
            </Txt>
          )}
          <Bubble
            message={message}
            palette={chatTheme}
            onLongPress={props.onLongPress}
            onImagePress={props.onImagePress}
            onStory={props.onStory}
          />
        </View>
      </View>
      {!message.is_unsent && (
        <ReactionBar
          reactions={message.reactions}
          viewerReaction={message.viewer_reaction}
          own={own}
          grounds={grounds}
          onToggle={props.onReactionToggle}
        />
      )}
    </View>
  );
}

/**
 * The gutter keeps its width without an avatar, so all bubbles of a group start at the same edge.
 * `flex-end` on the row sets the avatar level with the bottom of the bubble, and the 78% leaves a
 * blank margin that shows whose side a message is on.
 */
const styles = StyleSheet.create({
  groupStart: { paddingTop: space.s, gap: space.xs },
  next: { paddingTop: space.xxs, gap: space.xs },
  time: { paddingTop: space.m, paddingBottom: space.xs },
  row: { flexDirection: "row", alignItems: "flex-end", gap: space.s },
  ownRow: { justifyContent: "flex-end" },
  gutter: { width: avatarSize },
  column: { maxWidth: "78%", gap: space.xs },
  ownSide: { alignItems: "flex-end" },
  otherSide: { alignItems: "flex-start" },
});
