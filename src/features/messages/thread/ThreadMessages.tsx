/*
 * Turns a thread into the rows of a chat list. Messages go through the hiding of blocked people
 * first, then into groups, and then together with the seen marker and the current day into items,
 * which `ThreadRow` draws by their kind. Text outside the bubbles takes its colours from the
 * palette's grounds, as it stands on the chat's own background. Nothing is changed here: presses
 * go up through the row actions.
 */
import type { Ref } from "react";
import { StyleSheet, View } from "react-native";
import type { Message } from "@/api/records/messages";
import { ChatList, type ChatListRef } from "@/kit/chat/ChatList";
import { useContentModeration, useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { parseDayKey } from "@/lib/time/days";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useDay } from "@/ui/useDay";
import {
  buildThreadItems,
  findSeenMarker,
  groupMessages,
  hiddenQuote,
  type ThreadItem,
} from "../bubble/layout";
import { MessageBubble } from "../bubble/MessageBubble";
import type { Thread } from "../queries";
import { type ChatThemePalette, chatGrounds } from "../themes";

type RowActions = {
  onHold: (message: Message) => void;
  onReact: (message: Message, key: string) => void;
  onPhoto: (url: string) => void;
  onStory: (ownerId: string) => void;
};

type ThreadMessagesProps = RowActions & {
  ref: Ref<ChatListRef>;
  thread: Thread;
  viewerId: string;
  palette: ChatThemePalette;
};

/**
 * Stands outside the component, so that `useHideBlocked` gets the same function on each render.
 */
const senderOf = ({ sender }: Message) => sender.id;

/** The messages of a conversation, the newest at the bottom. */
export function ThreadMessages(props: ThreadMessagesProps) {
  // What is left in `row` is the palette and the actions, passed on to each row as they are.
  const { ref, thread, viewerId, ...row } = props;
  const { blockedNames } = useContentModeration();
  const shown = useHideBlocked(thread.messages, senderOf);
  // A message from somebody else can still quote a blocked person, so its quote is replaced too.
  // Only such messages are copied; the others stay the same objects.
  const messages = shown.map((message) =>
    blockedNames.has(message.reply_to?.senderUsername)
      ? { ...message, reply_to: hiddenQuote }
      : message,
  );
  const isSquad = thread.conversation.kind === "squad";
  // Reads the whole thread and not the filtered list, so that hiding messages doesn't change what
  // the receipts are compared with.
  const seen = findSeenMarker({
    messages: thread.messages,
    receipts: thread.read_receipts,
    isSquad,
    viewerId,
  });
  const today = parseDayKey(useDay());
  const items = buildThreadItems(groupMessages(messages), seen, today);

  // Must stay below the hooks, which have to run on each render. It asks for the filtered
  // messages, so a thread in which all are hidden counts as empty too.
  if (!messages.length) return <NothingYet palette={row.palette} />;
  // `newest` is the id of the last message shown, not of the last item, since items can also be
  // day and seen lines.
  return (
    <ChatList
      ref={ref}
      items={items}
      newest={messages.at(-1)?.id}
      renderItem={(item) => <ThreadRow item={item} isSquad={isSquad} {...row} />}
    />
  );
}

type ThreadRowProps = RowActions & {
  item: ThreadItem;
  isSquad: boolean;
  palette: ChatThemePalette;
};

function ThreadRow({ item, isSquad, palette, onHold, onReact, onPhoto, onStory }: ThreadRowProps) {
  // Worked out once per palette object, so asking again in each row costs only a lookup.
  const { page, chip } = chatGrounds(palette);
  if (item.kind === "day") {
    return (
      <View style={[rowStyles.day, { backgroundColor: chip.color }]}>
        <Txt kind="caption" weight="700" color={chip.soft}>
          {item.label}
        </Txt>
      </View>
    );
  }
  // This line stands right on the background, so it uses the page's soft colour, where the day
  // label uses that of its chip.
  if (item.kind === "seen") {
    return (
      <Txt kind="caption" align="right" color={page.soft} style={rowStyles.seen}>
        {item.label}
      </Txt>
    );
  }
  // Whatever is neither a day nor a seen line is a message. A new kind of item needs its own
  // branch above.
  const { message } = item;
  return (
    <MessageBubble
      message={message}
      isSquad={isSquad}
      chatTheme={palette}
      onLongPress={() => onHold(message)}
      onReactionToggle={(key) => onReact(message, key)}
      onImagePress={onPhoto}
      onStory={onStory}
    />
  );
}

function NothingYet({ palette }: Pick<ThreadMessagesProps, "palette">) {
  // The background follows the chat's palette, so the app theme's text colours might not be
  // readable on it.
  const { page } = chatGrounds(palette);
  return (
    <Column fill gap="s" align="center" justify="center">
      <Txt kind="display">💬</Txt>
      <Txt kind="heading" color={page.text}>
        No messages yet
      </Txt>
      <Txt kind="small" color={page.soft}>
        Send the first one below.
      </Txt>
    </Column>
  );
}

const rowStyles = StyleSheet.create({
  day: {
    alignSelf: "center",
    marginTop: space.l,
    marginBottom: space.xs,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.full,
  },
  seen: { paddingTop: space.xs },
});
