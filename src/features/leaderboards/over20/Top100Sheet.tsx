/*
 * Shows the best scores of one chart in a bottom sheet, below a picture with the song's title, the
 * chart's badge and a close button. The chart's key starts the query, and the answer feeds the
 * list and, where the chart has no count of its own, the number in the head. A chart without a key
 * gets the empty state instead. The sheet is visible for as long as it is mounted, so the parent
 * has to unmount it in `onClose`.
 */
import { FlatList, StyleSheet, View } from "react-native";
import type { Over20Chart } from "@/api/records/over20";
import { displaySongTitle } from "@/i18n/songTitles";
import { t } from "@/i18n/texts";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { plural } from "@/lib/labels";
import { readWhole } from "@/lib/numbers";
import { useAuth } from "@/shell/session";
import { BottomSheet } from "@/ui/BottomSheet";
import { IconButton } from "@/ui/IconButton";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { radius, space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { JacketPicture } from "../JacketPicture";
import { chartTop100Query } from "../queries";
import { ScoreRow } from "./ScoreRow";

type Top100SheetProps = { chart: Over20Chart; onClose: () => void };

/** The best scores on a chart, from the game's public board. */
export function Top100Sheet({ chart, onClose }: Top100SheetProps) {
  const { user } = useAuth();
  // A hook can't be skipped, so it also runs for a chart without a key. chartTop100Query is
  // disabled for the fallback passed here, and the sheet then shows `empty` without a QueryView.
  const scores = usePageQuery(chartTop100Query(chart.chart_key ?? ""));
  const empty = <EmptyState title={t("leaderboards.noScoresCached")} />;
  // With `||` a count that reads as 0 gives way to the number of loaded rows: 0 with 37 rows gives
  // 37. Until those rows arrive the result is undefined.
  const count = readWhole(chart.top100_count) || scores.data?.length;
  // The FlatList does the scrolling, so the sheet's own is off. Its keys join rank and name, which
  // keeps two players at the same rank apart.
  return (
    <BottomSheet
      visible
      onClose={onClose}
      maxHeight="90%"
      scroll={false}
      closeLabel={null}
      head={<Hero chart={chart} count={count} onClose={onClose} />}
    >
      {chart.chart_key ? (
        <QueryView query={scores} errorText="Failed to load top 100" empty={empty} atEdges>
          {(rows) => (
            <FlatList
              data={rows}
              keyExtractor={({ rank, player_name }) => `${rank} ${player_name}`}
              renderItem={({ item }) => (
                <QuietBoundary>
                  <ScoreRow
                    entry={item}
                    isViewer={item.player_name?.toLowerCase() === user?.username.toLowerCase()}
                  />
                </QuietBoundary>
              )}
              keyboardShouldPersistTaps="handled"
              showsVerticalScrollIndicator={false}
              style={styles.list}
              contentContainerStyle={styles.rows}
            />
          )}
        </QueryView>
      ) : (
        empty
      )}
    </BottomSheet>
  );
}

/**
 * `count` must be passed but may be undefined, in which case the line below the title leaves out
 * the number of entries.
 */
type HeroProps = Top100SheetProps & { count: number | undefined };

function Hero({ chart, count, onClose }: HeroProps) {
  const { song_title, mode, level, jacket_url } = chart;
  return (
    <View style={styles.hero}>
      <JacketPicture url={jacket_url} title={song_title} letter="display" />
      <View style={styles.veil}>
        <View style={styles.top}>
          <ChartBadge mode={mode} level={level} size="md" withMode />
          <IconButton icon="xmark" label="Close" onPicture onPress={onClose} />
        </View>
        <View>
          <Txt kind="title" color="#ffffff" numberOfLines={2} role="heading">
            {displaySongTitle(song_title)}
          </Txt>
          <Txt kind="small" color="#ffffff">
            {count === undefined
              ? "OVER board"
              : `OVER board · ${plural(count, "entry", "entries")}`}
          </Txt>
        </View>
      </View>
    </View>
  );
}

/**
 * The veil darkens the picture so that the white text stays readable on a bright one, and the
 * hero's hidden overflow cuts the picture to the rounded corners. `flexGrow: 0` keeps a short list
 * at the height of its rows.
 */
const styles = StyleSheet.create({
  hero: {
    height: 150,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.m,
    backgroundColor: "#101a2c",
    overflow: "hidden",
  },
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: "space-between",
    padding: space.m,
    backgroundColor: "rgba(0, 0, 0, 0.45)",
  },
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  list: { flexGrow: 0 },
  rows: { gap: space.xs, paddingHorizontal: space.l },
});
