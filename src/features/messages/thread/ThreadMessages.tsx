import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Message, ReadReceipt } from "@/api/records/messages";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { parseDayKey } from "@/lib/time/days";
import { IconButton } from "@/ui/IconButton";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useDay } from "@/ui/useDay";
import { buildThreadItems, findSeenMarker, groupMessages, type ThreadItem } from "../bubble/layout";
import { MessageBubble } from "../bubble/MessageBubble";
import type { Thread } from "../queries";
import { type ChatThemePalette, chatGrounds } from "../themes";
import { BottomUpList, type BottomUpListRef } from "./BottomUpList";
import { farFrom, followedWithin } from "./distances";

export type ThreadMessagesRef = { jumpToNewest: () => void };

type RowActions = {
  onHold: (message: Message) => void;
  onReact: (message: Message, key: string) => void;
  onPhoto: (url: string) => void;
};

type ThreadMessagesProps = RowActions & {
  ref: Ref<ThreadMessagesRef>;
  thread: Thread;
  viewerId: string;
  palette: ChatThemePalette;
};

const senderOf = ({ sender }: Message) => sender.id;
const readerOf = ({ user_id }: ReadReceipt) => user_id;

/** The messages of a conversation, the newest at the bottom. */
export function ThreadMessages({ ref, thread, viewerId, ...row }: ThreadMessagesProps) {
  const styles = useThemedStyles(makeStyles);
  const list = useRef<BottomUpListRef>(null);
  const follows = useRef(true);
  const [isFar, setFar] = useState(false);

  const messages = useHideBlocked(thread.messages, senderOf);
  const isSquad = thread.conversation.kind === "squad";
  const receipts = useHideBlocked(thread.read_receipts, readerOf);
  const seen = findSeenMarker({
    messages: thread.messages,
    receipts,
    isSquad,
    viewerId,
  });
  const today = parseDayKey(useDay());
  const items = buildThreadItems(groupMessages(messages), seen, today);

  const jumpToNewest = () => {
    follows.current = true;
    setFar(false);
    list.current?.toNewest();
  };
  const keepUp = () => {
    if (follows.current) list.current?.toNewest();
  };
  useImperativeHandle(ref, () => ({ jumpToNewest }));
  const newest = messages.at(-1)?.id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new message moves the list
  useLayoutEffect(keepUp, [newest]);

  if (!messages.length) return <NothingYet palette={row.palette} />;
  return (
    <View style={styles.fill}>
      <BottomUpList
        ref={list}
        items={items}
        renderItem={(item) => <ThreadRow item={item} isSquad={isSquad} {...row} />}
        onScroll={(offset) => {
          follows.current = offset < followedWithin;
          setFar(offset > farFrom);
        }}
        onLayout={keepUp}
        contentStyle={styles.content}
      />
      {isFar && (
        <IconButton
          icon="chevron.down"
          label="Jump to latest message"
          onPress={jumpToNewest}
          style={styles.jump}
        />
      )}
    </View>
  );
}

type ThreadRowProps = RowActions & {
  item: ThreadItem;
  isSquad: boolean;
  palette: ChatThemePalette;
};

function ThreadRow({ item, isSquad, palette, onHold, onReact, onPhoto }: ThreadRowProps) {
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
  if (item.kind === "seen") {
    return (
      <Txt kind="caption" align="right" color={page.soft} style={rowStyles.seen}>
        {item.label}
      </Txt>
    );
  }
  const { message } = item;
  return (
    <MessageBubble
      message={message}
      isSquad={isSquad}
      chatTheme={palette}
      onLongPress={() => onHold(message)}
      onReactionToggle={(key) => onReact(message, key)}
      onImagePress={onPhoto}
    />
  );
}

function NothingYet({ palette }: { palette: ChatThemePalette }) {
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

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    fill: { flex: 1 },
    content: { paddingHorizontal: space.m, paddingVertical: space.m },
    jump: {
      position: "absolute",
      right: space.m,
      bottom: space.m,
      backgroundColor: theme.card,
      borderWidth: 1,
      borderColor: theme.border,
    },
  });
