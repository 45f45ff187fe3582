import { type ReactNode, useState } from "react";
import { RefreshControl, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardScrollPadding } from "@/lib/keyboard";
import { space } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { TopBar } from "./TopBar";

type Refetchable = { refetch: () => Promise<unknown> };

/** Pull to refresh: asks all of them again and turns until the last has answered. */
export function useRefresh(queries: readonly Refetchable[]) {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = () => {
    setRefreshing(true);
    void Promise.allSettled(queries.map((query) => query.refetch())).then(() =>
      setRefreshing(false),
    );
  };
  return { refreshing, onRefresh };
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

type PageHeadProps = { rightExtra?: ReactNode; children?: ReactNode };

/** The top bar below the phone's status bar, and what a screen keeps in place under it. */
export function PageHead({ rightExtra, children }: PageHeadProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.head, { paddingTop: top + space.s }]}>
      <TopBar rightExtra={rightExtra} />
      {children}
    </View>
  );
}

type ScreenProps = {
  /** "bar" for the pages of the signed-in area; "none" below a header of the navigator. */
  top?: "bar" | "none";
  rightExtra?: ReactNode;
  /** What a pull refreshes. */
  refresh?: readonly Refetchable[];
  /** Switched off for content that scrolls by itself. */
  scroll?: boolean;
  children: ReactNode;
};

/** A page: its ground, its head, and content that scrolls clear of the keyboard and the phone's edges. */
export function Screen({ top = "bar", rightExtra, refresh, scroll = true, children }: ScreenProps) {
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  const control = useRefreshControl(refresh ?? []);
  return (
    <View style={[styles.page, { backgroundColor: theme.bg }]}>
      {top === "bar" && <PageHead rightExtra={rightExtra} />}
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
