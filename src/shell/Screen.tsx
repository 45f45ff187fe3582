import { onlineManager, useQueryClient } from "@tanstack/react-query";
import { Stack } from "expo-router";
import { createContext, type ReactNode, use, useState, useSyncExternalStore } from "react";
import { ActivityIndicator, RefreshControl, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { readFailed } from "@/api/cache";
import { HeadLine, HeadLineArea } from "@/ui/HeadLine";
import { IconButton } from "@/ui/IconButton";
import { PageScroll } from "@/ui/PageScroll";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { goBack } from "./openPath";
import { type PageTabs, TabbedScroll } from "./TabbedScroll";
import { TitleHead } from "./TitleHead";
import { TopBar } from "./TopBar";

const isOnlineNow = () => onlineManager.isOnline();

/** How much of the window lies below a page: the tab bar, which the keyboard covers first. */
export const RoomBelow = createContext(0);

type Refetchable = { refetch: () => Promise<unknown>; isRefetching?: boolean };

/** Pull to refresh: refetches all of them and whatever has failed, and spins until the last one is done. */
function useRefresh(queries: readonly Refetchable[]) {
  const [refreshing, setRefreshing] = useState(false);
  // Offline, refetches are paused, and the spinner would cover the list until the network is back.
  const isOnline = useSyncExternalStore(onlineManager.subscribe, isOnlineNow);
  const client = useQueryClient();
  const onRefresh = () => {
    setRefreshing(true);
    const reads = queries.map((query) => query.refetch());
    void Promise.allSettled([...reads, readFailed(client)]).then(() => setRefreshing(false));
  };
  return { refreshing: refreshing && isOnline, onRefresh };
}

export function useRefreshControl(queries: readonly Refetchable[]) {
  const { theme } = useTheme();
  return (
    <RefreshControl
      {...useRefresh(queries)}
      tintColor={theme.spinner}
      colors={[theme.spinner]}
      progressBackgroundColor={theme.card}
    />
  );
}

type PageHeadProps = {
  rightExtra?: ReactNode;
  /** Shows a back button. Where there is no page to go back to, it opens this path. */
  backTo?: string;
  /** What that button says to a screen reader. */
  backTitle?: string;
  /** The page itself stands clear of the status bar. */
  isClear?: boolean;
  /** The children end with a line of their own. */
  isLined?: boolean;
  children?: ReactNode;
};

/** The top bar, and below it whatever stays in place while the content scrolls. */
export function PageHead(props: PageHeadProps) {
  const { rightExtra, backTo, backTitle = "Back", isClear, isLined, children } = props;
  const { top } = useSafeAreaInsets();
  return (
    <>
      <View
        style={[
          styles.head,
          { paddingTop: (isClear ? 0 : top) + space.s },
          isLined && { paddingBottom: 0 },
        ]}
      >
        <Row>
          {backTo && (
            <IconButton
              icon="chevron.left"
              label={backTitle}
              box={32}
              hitSlop={10}
              onPress={() => goBack(backTo)}
            />
          )}
          <TopBar rightExtra={rightExtra} />
        </Row>
        {children}
      </View>
      {!isClear && !isLined && <HeadLine />}
    </>
  );
}

type ScreenProps = {
  /** Shown in the navigator's header, which takes the place of the top bar. */
  title?: string;
  /** Below the title, for a page with a `backTo`. */
  sub?: string;
  /** The label of the back button. With a title and a `backTo`, only what lies there, such as "the feed". */
  backTitle?: string;
  /**
   * "scrolls" for a bar that scrolls away with the content, "clear" for none, "none" for a page with a header of its own.
   */
  top?: "bar" | "scrolls" | "clear" | "none";
  rightExtra?: ReactNode;
  /** Where "Back" leads if a link opened the page. With a title, the navigator's header gives way to one like it. */
  backTo?: string;
  /** Tabs, filters, a search field: whatever stays in place while the content scrolls. */
  head?: ReactNode;
  /** Below the top bar: the head ends with a line of its own, as underlined tabs do. */
  isHeadLined?: boolean;
  /** Tabs that stand below other content until they have scrolled to the top, where they stay. */
  tabs?: PageTabs;
  /** The queries that pull to refresh refetches. */
  refresh?: readonly Refetchable[];
  /** Off for content that scrolls by itself, such as a `LongList`. */
  scroll?: boolean;
  /** Another one begins at its top, while the head stays as it is: what was pressed there keeps the focus. */
  contentKey?: string;
  children: ReactNode;
};

/** The frame of a page. Its content scrolls clear of the keyboard, the system bars and the camera. */
export function Screen(props: ScreenProps) {
  const {
    title,
    sub,
    backTitle = "Back",
    top = "bar",
    rightExtra,
    backTo,
    head,
    isHeadLined,
    tabs,
    refresh,
    scroll = true,
    contentKey,
    children,
  } = props;
  const { theme } = useTheme();
  const insets = useSafeAreaInsets();
  const marginBottom = Math.max(useKeyboardHeight() - use(RoomBelow), 0);
  const control = useRefreshControl(refresh ?? []);
  const ownBar = title === undefined && top === "bar";
  const barScrolls = top === "scrolls";
  // The navigator's header already does.
  const standsClear = title === undefined && (barScrolls || top === "clear");
  const scroller = {
    keyboardShouldPersistTaps: "handled",
    refreshControl: refresh ? control : undefined,
    // Android scrolls to the line that is being written, and takes all of the scroll view for visible.
    style: { marginBottom },
    contentContainerStyle: [
      styles.content,
      ((title !== undefined && !head) || isHeadLined) && styles.belowTitle,
      { paddingBottom: insets.bottom + space.xl },
    ],
  } as const;
  return (
    <HeadLineArea>
      {/* In landscape the camera is at the side. */}
      <View
        style={[
          styles.page,
          {
            paddingTop: standsClear ? insets.top : 0,
            paddingLeft: insets.left,
            paddingRight: insets.right,
            backgroundColor: theme.bg,
          },
        ]}
      >
        {title !== undefined && (
          <Stack.Screen options={{ title, headerBackTitle: backTitle, headerShown: !backTo }} />
        )}
        {title !== undefined && backTo && (
          <TitleHead {...{ title, sub, backTo, backTitle }} right={rightExtra} />
        )}
        {ownBar && (
          <PageHead {...{ rightExtra, backTo, backTitle }} isLined={isHeadLined}>
            {head && <View style={[styles.fixed, styles.belowBar]}>{head}</View>}
          </PageHead>
        )}
        {!ownBar && head && <View style={[styles.fixed, styles.belowHeader]}>{head}</View>}
        {!ownBar && (head || title !== undefined || standsClear) && <HeadLine />}
        {scroll && tabs ? (
          <TabbedScroll {...scroller} tabs={tabs}>
            {children}
          </TabbedScroll>
        ) : scroll ? (
          <PageScroll
            key={contentKey}
            {...scroller}
            // A block that arrives late above what is read doesn't move it. Browsers do this by themselves.
            maintainVisibleContentPosition={barScrolls ? { minIndexForVisible: 0 } : undefined}
          >
            {barScrolls && (
              <View style={styles.scrollingHead}>
                <PageHead isClear {...{ rightExtra, backTo, backTitle }} />
              </View>
            )}
            {children}
          </PageScroll>
        ) : (
          children
        )}
        {barScrolls && refresh?.some(({ isRefetching }) => isRefetching) && (
          <View style={[styles.refreshing, { top: insets.top + space.xs }]}>
            <ActivityIndicator size="small" color={theme.spinner} />
          </View>
        )}
      </View>
    </HeadLineArea>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { paddingHorizontal: space.l, paddingBottom: space.m },
  // The content's own distances would come on top.
  scrollingHead: { marginHorizontal: -space.l, marginBottom: -space.l },
  fixed: { gap: space.m },
  belowBar: { paddingTop: space.s },
  belowHeader: { paddingHorizontal: space.l, paddingVertical: space.m },
  refreshing: { position: "absolute", alignSelf: "center", pointerEvents: "none" },
  belowTitle: { paddingTop: space.m },
  content: { flexGrow: 1, paddingHorizontal: space.l, gap: space.l },
});
