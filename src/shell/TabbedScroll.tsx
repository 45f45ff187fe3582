import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import {
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  StyleSheet,
  View,
} from "react-native";
import { HeadLine, useHeadLine } from "@/ui/HeadLine";
import { space } from "@/ui/scale";
import { stuckHeights } from "@/ui/scrollIntoView";
import { useTheme } from "@/ui/theme";

export type PageTabs = {
  /** Which one is shown. */
  chosen: string;
  /** Scrolls away. */
  above: ReactNode;
  /** Stays in sight. */
  bar: ReactNode;
  /** The bar has a line below it anyway. */
  isLined?: boolean;
};

type TabbedScrollProps = Omit<ScrollViewProps, "onScroll" | "style"> & {
  tabs: PageTabs;
  /** The room that the keyboard takes. */
  style: { marginBottom: number };
};

/** A page with tabs below its head, which stick. Another tab begins right under them. */
export function TabbedScroll({
  tabs,
  style,
  contentContainerStyle,
  children,
  ...rest
}: TabbedScrollProps) {
  const { theme } = useTheme();
  const scroller = useRef<ScrollViewInstance>(null);
  const [height, setHeight] = useState(0);
  /** Where the tabs stand before anything has scrolled. */
  const [start, setStart] = useState(0);
  const [place, setPlace] = useState<"top" | "between" | "stuck">("top");
  const drawHeadLine = useHeadLine(start);
  const beginUnderTabs = useEffectEvent(() => {
    if (place === "stuck") scroller.current?.scrollTo({ y: start, animated: false });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another tab moves the page
  useEffect(beginUnderTabs, [tabs.chosen]);
  return (
    <ScrollView
      {...rest}
      ref={scroller}
      style={[styles.page, style]}
      stickyHeaderIndices={[1]}
      scrollEventThrottle={50}
      // As without the keyboard: when it closes, a short tab would pull the page down.
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height + style.marginBottom)}
      onScroll={(event) => {
        drawHeadLine(event);
        const { y } = event.nativeEvent.contentOffset;
        setPlace(y <= 0 ? "top" : y < start ? "between" : "stuck");
      }}
      contentContainerStyle={[
        contentContainerStyle,
        // A short tab, or one that still loads, would pull the page down.
        place !== "top" && { minHeight: start + height },
      ]}
    >
      <View
        onLayout={({ nativeEvent: { layout } }) =>
          setStart(Math.floor(layout.y + layout.height + space.s))
        }
        style={[styles.content, styles.above]}
      >
        {tabs.above}
      </View>
      {/* On phones, what sticks gives its style away. */}
      <View>
        <View
          onLayout={({ nativeEvent: { layout } }) => {
            if (scroller.current) stuckHeights.set(scroller.current, layout.height);
          }}
          style={[styles.bar, tabs.isLined && styles.lined, { backgroundColor: theme.bg }]}
        >
          {tabs.bar}
        </View>
        {!tabs.isLined && (
          <View style={styles.wide}>
            <HeadLine isShown={place === "stuck"} />
          </View>
        )}
      </View>
      <View style={[styles.content, styles.below, tabs.isLined && styles.belowLine]}>
        {children}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Browsers keep in place what is seen: another tab's blocks, as they arrive, would push its beginning out of sight.
  page: { overflowAnchor: "none" } as object,
  content: { gap: space.l },
  // The bar's own room is a part of the distances.
  above: { marginBottom: -space.s },
  below: { flexGrow: 1, marginTop: -space.s },
  belowLine: { marginTop: 0 },
  wide: { marginHorizontal: -space.l },
  bar: { marginHorizontal: -space.l, paddingHorizontal: space.l, paddingVertical: space.s },
  lined: { paddingBottom: 0 },
});
