import { createContext, type ReactNode, use, useCallback, useEffect, useState } from "react";
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from "react-native";
import { useTheme } from "./theme";

const Under = createContext(false);
const Report = createContext<(isUnder: boolean) => void>(() => {});

/** Around a page, or what lies over one: joins what scrolls in it with the line below its head. */
export function HeadLineArea({ children }: { children: ReactNode }) {
  const [isUnder, setUnder] = useState(false);
  return (
    <Report value={setUnder}>
      <Under value={isUnder}>{children}</Under>
    </Report>
  );
}

/** The `onScroll` of what scrolls a page. From `end` on, something that sticks there draws the line. */
export function useHeadLine(end = Number.POSITIVE_INFINITY) {
  const report = use(Report);
  // What comes in its place begins at its top.
  useEffect(() => () => report(false), [report]);
  return useCallback(
    ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) =>
      report(contentOffset.y > 0 && contentOffset.y < end),
    [report, end],
  );
}

/** Below what stays in place: a line as soon as something has scrolled under it, which would look cut off. */
export function HeadLine({ isShown }: { isShown?: boolean }) {
  const { theme } = useTheme();
  const isUnder = use(Under);
  return (
    <View style={[styles.line, (isShown ?? isUnder) && { backgroundColor: theme.borderStrong }]} />
  );
}

const styles = StyleSheet.create({
  // Takes no room of its own.
  line: { height: 1, marginBottom: -1, zIndex: 1, pointerEvents: "none" },
});
