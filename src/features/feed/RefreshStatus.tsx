import type { UseInfiniteQueryResult } from "@tanstack/react-query";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { errorText } from "@/lib/errors";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type RefreshStatusProps = {
  feed: Pick<
    UseInfiniteQueryResult,
    "error" | "isFetching" | "isRefetching" | "isRefetchError" | "refetch"
  >;
  /** The list turns its own wheel. */
  pulled: boolean;
};

/** How a refresh goes. It lies over the list, which stays as it is. */
export function RefreshStatus({ feed, pulled }: RefreshStatusProps) {
  const { theme } = useTheme();
  if (feed.isRefetchError) {
    return (
      <Card role="alert" style={[styles.over, styles.failure]}>
        <Txt kind="small" color="danger" style={styles.words}>
          {errorText(feed.error, "Failed to load feed")}
        </Txt>
        <Button
          label="Try again"
          variant="secondary"
          small
          busy={feed.isFetching}
          onPress={() => void feed.refetch()}
        />
      </Card>
    );
  }
  if (!feed.isRefetching || pulled) return null;
  return (
    <View style={[styles.over, styles.wheel, { backgroundColor: theme.card }]}>
      <ActivityIndicator size="small" color={theme.spinner} />
    </View>
  );
}

const styles = StyleSheet.create({
  over: { position: "absolute", top: space.s, alignSelf: "center" },
  failure: { left: space.m, right: space.m, flexDirection: "row", alignItems: "center" },
  words: { flex: 1 },
  wheel: { padding: space.xs, borderRadius: radius.full, pointerEvents: "none" },
});
