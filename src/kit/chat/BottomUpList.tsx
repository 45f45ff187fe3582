import { type ReactElement, type Ref, useImperativeHandle, useRef } from "react";
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from "react-native";
import { followedWithin, scrollEventMs } from "./distances";

export type BottomUpListRef = { toNewest: () => void };

export type BottomUpListProps<Item> = {
  ref?: Ref<BottomUpListRef>;
  /** Oldest first. */
  items: readonly Item[];
  renderItem: (item: Item) => ReactElement;
  /** How far the newest end is below what can be seen. */
  onScroll: (offset: number) => void;
  /** Called when there is more or less room, as for the keyboard. */
  onLayout: () => void;
  contentStyle: StyleProp<ViewStyle>;
};

/**
 * A short list that begins at its end. Away from the end, the lines stay in place whatever comes below or goes above
 * them.
 */
export function BottomUpList<Item extends { key: string }>(props: BottomUpListProps<Item>) {
  const { ref, items, renderItem, onScroll, onLayout, contentStyle } = props;
  const list = useRef<FlatList<Item>>(null);
  useImperativeHandle(ref, () => ({
    toNewest: () => list.current?.scrollToOffset({ offset: 0, animated: false }),
  }));
  const tell = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    onScroll(nativeEvent.contentOffset.y);
  return (
    <FlatList
      ref={list}
      inverted
      data={[...items].reverse()}
      renderItem={({ item }) => renderItem(item)}
      initialNumToRender={items.length}
      maintainVisibleContentPosition={{
        minIndexForVisible: 0,
        autoscrollToTopThreshold: followedWithin,
      }}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={scrollEventMs}
      onScroll={tell}
      // The last event of a fling may fall to the throttle.
      onMomentumScrollEnd={tell}
      onLayout={onLayout}
      contentContainerStyle={contentStyle}
    />
  );
}
