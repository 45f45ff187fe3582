import { useIsFocused } from "expo-router";
import { Fragment, useImperativeHandle, useLayoutEffect, useRef } from "react";
import { ScrollView, type ScrollViewInstance, StyleSheet } from "react-native";
import type { BottomUpListProps } from "./BottomUpList";
import { scrollEventMs } from "./distances";

/** Browsers measure a reversed column from its end, and hold the lines by themselves. */
export function BottomUpList<Item extends { key: string }>(props: BottomUpListProps<Item>) {
  const { ref, items, renderItem, onScroll, onLayout, contentStyle } = props;
  const scroller = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => ({
    toNewest: () => scroller.current?.scrollTo({ y: 0, animated: false }),
  }));
  const place = useRef(0);
  const isFocused = useIsFocused();
  // After another page has covered it, Chromium shows a reversed column from its far end.
  useLayoutEffect(() => {
    if (isFocused) scroller.current?.scrollTo({ y: place.current, animated: false });
  }, [isFocused]);
  return (
    <ScrollView
      ref={scroller}
      style={styles.reversed}
      scrollEventThrottle={scrollEventMs}
      onScroll={({ nativeEvent }) => {
        place.current = nativeEvent.contentOffset.y;
        onScroll(-place.current);
      }}
      onLayout={onLayout}
      contentContainerStyle={contentStyle}
    >
      {items.map((item) => (
        <Fragment key={item.key}>{renderItem(item)}</Fragment>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ reversed: { flexDirection: "column-reverse" } });
