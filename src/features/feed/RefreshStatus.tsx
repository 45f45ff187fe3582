import type { UseInfiniteQueryResult } from "@tanstack/react-query";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { Card } from "@/ui/Card";
import { radius, space } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { useTheme } from "@/ui/theme";

type RefreshStatusProps = {
  feed: Pick<
    UseInfiniteQueryResult,
    "error" | "isFetching" | "isRefetching" | "isRefetchError" | "refetch"
  >;
  /** The list already shows a spinner of its own. */
  pulled: boolean;
};

/** Shows that a refresh is running or has failed. The failure stands below the list, where it covers nothing. */
export function RefreshStatus({ feed, pulled }: RefreshStatusProps) {
  const { theme } = useTheme();
  if (feed.isRefetchError && !feed.isFetching) {
    return (
      <Card style={styles.failure}>
        <ErrorLine
          fallback="Failed to load feed"
          error={feed.error}
          onRetry={() => void feed.refetch()}
        />
      </Card>
    );
  }
  if (!feed.isRefetching || pulled) return null;
  return (
    <View style={[styles.wheel, { backgroundColor: theme.card }]}>
      <ActivityIndicator size="small" color={theme.spinner} />
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { margin: space.m },
  wheel: {
    position: "absolute",
    top: space.s,
    alignSelf: "center",
    padding: space.xs,
    borderRadius: radius.full,
    pointerEvents: "none",
  },
});
