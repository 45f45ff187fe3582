/*
 * Lists the community figures of one song, with one row for each chart, inside a scroll area. One
 * query drives what is seen: a spinner before the first answer, a failure notice, a line for a
 * song without plays, or the rows. Each row sits in its own boundary, apart from its neighbours.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { ActivityIndicator, ScrollView, StyleSheet } from "react-native";
import type { TavoroChartStats } from "@/api/records/songPlays";
import { RefreshFailure, useLoadError } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { ChartStatsRow } from "./ChartStatsRow";

type SongStatsProps = { query: UseQueryResult<{ charts: TavoroChartStats[] }> };

/** A row for each chart. Scrolls where the card is too low for all of them. */
export function SongStats({ query }: SongStatsProps) {
  const { data } = query;
  // The spinner needs both data and error to be missing, so a failed first load ends it. Rows
  // depend on data alone and stay while a later refresh fails.
  const error = useLoadError(query);
  const { theme } = useTheme();
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.body}
      contentContainerStyle={styles.rows}
    >
      {!data && !error && <ActivityIndicator color={theme.spinner} style={styles.loading} />}
      <RefreshFailure query={query} errorText="Could not load the community stats." plainError />
      {data?.charts.length === 0 && (
        <Txt kind="small" color="textMuted">
          No synced plays for this song yet.
        </Txt>
      )}
      {data?.charts.map((chart, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a song may have two charts of one mode and level
        <QuietBoundary key={place}>
          <ChartStatsRow chart={chart} />
        </QuietBoundary>
      ))}
    </ScrollView>
  );
}

/**
 * Without growth a short list is only as high as its rows; with shrinkage a long one yields to the
 * card's height limit and scrolls.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 0, flexShrink: 1 },
  rows: { gap: space.s },
  loading: { paddingVertical: space.xl },
});
