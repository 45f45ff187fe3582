import type { UseInfiniteQueryResult } from "@tanstack/react-query";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { Card } from "./Card";
import { radius, space } from "./scale";
import { ErrorLine } from "./states";
import { useTheme } from "./theme";

type RefreshStatusProps = {
  feed: Pick<
    UseInfiniteQueryResult,
    "error" | "isFetching" | "isRefetching" | "isRefetchError" | "refetch"
  >;
  /** The list already shows a spinner of its own. */
  pulled: boolean;
  errorText: string;
};

/** Shows that a refresh is running or has failed. The failure stands below the list, where it covers nothing. */
export function RefreshStatus({ feed, pulled, errorText }: RefreshStatusProps) {
  const { theme } = useTheme();
  if (feed.isRefetchError && !feed.isFetching) {
    return (
      <Card style={styles.failure}>
        <ErrorLine fallback={errorText} error={feed.error} onRetry={() => void feed.refetch()} />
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
