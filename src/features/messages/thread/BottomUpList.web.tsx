/*
 * Draws items in a scroll view that rests at its bottom edge, and reports scrolling as a distance
 * from that edge.
 */
import { Fragment, useImperativeHandle, useRef } from "react";
import { ScrollView, type ScrollViewInstance, StyleSheet } from "react-native";
import type { BottomUpListProps } from "./BottomUpList";
import { scrollEventMs } from "./distances";

/** Browsers measure a reversed column from its end, and hold the lines by themselves. */
export function BottomUpList<Item extends { key: string }>(props: BottomUpListProps<Item>) {
  const { ref, items, renderItem, onScroll, onLayout, contentStyle } = props;
  const scroller = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => ({
    // Zero is the bottom here. Offsets further up are negative, so `onScroll` turns the sign
    // round: -240 is passed on as 240.
    toNewest: () => scroller.current?.scrollTo({ y: 0, animated: false }),
  }));
  return (
    <ScrollView
      ref={scroller}
      style={styles.reversed}
      scrollEventThrottle={scrollEventMs}
      onScroll={({ nativeEvent }) => onScroll(-nativeEvent.contentOffset.y)}
      onLayout={onLayout}
      contentContainerStyle={contentStyle}
    >
      {items.map((item) => (
        <Fragment key={item.key}>{renderItem(item)}</Fragment>
      ))}
    </ScrollView>
  );
}

/**
 * This stands on the scroller, not on its content, so the items keep their given order.
 */
const styles = StyleSheet.create({ reversed: { flexDirection: "column-reverse" } });
