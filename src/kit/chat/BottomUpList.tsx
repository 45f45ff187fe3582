import {
  type ReactElement,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from "react-native";
import { isReadAloud } from "@/platform/screenReader";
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
  // Android reads in the order of the layout, which would begin with the newest line: then the list isn't turned over.
  const [isUpright, setUpright] = useState(false);
  useEffect(() => void isReadAloud().then(setUpright), []);
  const toNewest = () =>
    isUpright
      ? // The end has moved only once the new lines are laid out.
        requestAnimationFrame(() => list.current?.scrollToEnd({ animated: false }))
      : list.current?.scrollToOffset({ offset: 0, animated: false });
  useImperativeHandle(ref, () => ({ toNewest }));
  const tell = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const end = contentSize.height - layoutMeasurement.height;
    onScroll(isUpright ? end - contentOffset.y : contentOffset.y);
  };
  return (
    <FlatList
      key={String(isUpright)}
      ref={list}
      inverted={!isUpright}
      data={isUpright ? items : [...items].reverse()}
      renderItem={({ item }) => renderItem(item)}
      initialNumToRender={items.length}
      maintainVisibleContentPosition={{
        minIndexForVisible: 0,
        autoscrollToTopThreshold: isUpright ? undefined : followedWithin,
      }}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={scrollEventMs}
      onScroll={tell}
      // The last event of a fling may fall to the throttle.
      onMomentumScrollEnd={tell}
      onLayout={onLayout}
      onContentSizeChange={isUpright ? onLayout : undefined}
      contentContainerStyle={contentStyle}
    />
  );
}
