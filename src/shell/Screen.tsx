import { onlineManager } from "@tanstack/react-query";
import { Stack } from "expo-router";
import { type ReactNode, useState, useSyncExternalStore } from "react";
import { RefreshControl, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardScrollPadding } from "@/lib/keyboard";
import { IconButton } from "@/ui/IconButton";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { goBack } from "./openPath";
import { TopBar } from "./TopBar";

const isOnlineNow = () => onlineManager.isOnline();

type Refetchable = { refetch: () => Promise<unknown> };

/** Pull to refresh: asks all of them again and turns until the last has answered. */
export function useRefresh(queries: readonly Refetchable[]) {
  const [refreshing, setRefreshing] = useState(false);
  // Without network the answers wait for it, and the sign would turn over the list until then.
  const isOnline = useSyncExternalStore(onlineManager.subscribe, isOnlineNow);
  const onRefresh = () => {
    setRefreshing(true);
    void Promise.allSettled(queries.map((query) => query.refetch())).then(() =>
      setRefreshing(false),
    );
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
  /** Draws a way back before the top bar; where there is none, it opens this path. */
  backTo?: string;
  children?: ReactNode;
};

/** The top bar below the phone's status bar, and what a screen keeps in place under it. */
export function PageHead({ rightExtra, backTo, children }: PageHeadProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.head, { paddingTop: top + space.s }]}>
      <Row>
        {backTo && (
          <IconButton
            icon="chevron.left"
            label="Back"
            box={32}
            hitSlop={10}
            onPress={() => goBack(backTo)}
          />
        )}
        <TopBar rightExtra={rightExtra} />
      </Row>
      {children}
    </View>
  );
}

type ScreenProps = {
  /** Names a page that lies above the menu. The navigator's header then takes the top bar's place. */
  title?: string;
  /** What the header calls the page before. */
  backTitle?: string;
  /** "none" for a page that draws its own head. */
  top?: "bar" | "none";
  rightExtra?: ReactNode;
  backTo?: string;
  /** What a pull refreshes. */
  refresh?: readonly Refetchable[];
  /** Switched off for content that scrolls by itself. */
  scroll?: boolean;
  children: ReactNode;
};

/** A page: its ground, its head, and content that scrolls clear of the keyboard and the phone's edges. */
export function Screen(props: ScreenProps) {
  const {
    title,
    backTitle = "Back",
    top = "bar",
    rightExtra,
    backTo,
    refresh,
    scroll = true,
    children,
  } = props;
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  const control = useRefreshControl(refresh ?? []);
  return (
    <View style={[styles.page, { backgroundColor: theme.bg }]}>
      {title !== undefined && <Stack.Screen options={{ title, headerBackTitle: backTitle }} />}
      {title === undefined && top === "bar" && <PageHead rightExtra={rightExtra} backTo={backTo} />}
      {scroll ? (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          refreshControl={refresh ? control : undefined}
          contentContainerStyle={[
            styles.content,
            { paddingBottom: keyboardScrollPadding(keyboard, bottom, space.xl) },
          ]}
        >
          {children}
        </ScrollView>
      ) : (
        children
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { paddingHorizontal: space.l, paddingBottom: space.m },
  content: { flexGrow: 1, paddingHorizontal: space.l, gap: space.l },
});
