/*
 * Shows a conversation and decides when it scrolls to its newest message. Scroll events report the
 * distance from the newest end, which sets whether the list follows and whether the jump button
 * shows. A new message or a change of layout then scrolls only if the list still follows.
 */
import {
  type ReactElement,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { StyleSheet, View } from "react-native";
import { IconButton } from "@/ui/IconButton";
import { space } from "@/ui/scale";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { BottomUpList, type BottomUpListRef } from "./BottomUpList";
import { farFrom, followedWithin } from "./distances";

export type ChatListRef = { jumpToNewest: () => void };

type ChatListProps<Item> = {
  ref?: Ref<ChatListRef>;
  /** Oldest first. */
  items: readonly Item[];
  renderItem: (item: Item) => ReactElement;
  /** The id of the latest message: only another one moves the list. */
  newest: string | undefined;
};

/** The lines of a conversation, the newest at the bottom. It follows them, unless the reader has gone up. */
export function ChatList<Item extends { key: string }>(props: ChatListProps<Item>) {
  const { ref, items, renderItem, newest } = props;
  const styles = useThemedStyles(makeStyles);
  const list = useRef<BottomUpListRef>(null);
  // A ref, since scroll events change it often and nothing drawn depends on it. It starts as true,
  // so a conversation opens at its newest message.
  const follows = useRef(true);
  const [isFar, setFar] = useState(false);
  // Following is switched on before the scroll, so a layout change that comes before the next
  // scroll event still keeps the list at its end.
  const jumpToNewest = () => {
    follows.current = true;
    setFar(false);
    list.current?.toNewest();
  };
  const keepUp = () => {
    if (follows.current) list.current?.toNewest();
  };
  useImperativeHandle(ref, () => ({ jumpToNewest }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new message moves the list
  useLayoutEffect(keepUp, [newest]);
  return (
    <View style={styles.fill}>
      <BottomUpList
        ref={list}
        items={items}
        renderItem={renderItem}
        onScroll={(offset) => {
          // The two limits leave a gap: at an offset of 200 the list no longer follows, but the
          // button isn't shown yet, as that takes more than 320.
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
