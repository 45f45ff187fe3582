/*
 * Shows the scores of one chart in a bottom sheet, with the chart's jacket as its head and a
 * virtualized list below. The query runs only while the sheet is visible, and its result feeds
 * both the head and the rows. The scroll offset is kept in a ref of the sheet, outside the list,
 * so that a list mounted anew can begin where the last one was. On phones the sheet steps aside
 * while a replay plays, without telling its owner that it has closed.
 */
import { type RefObject, useEffect, useRef, useState } from "react";
import { FlatList, type FlatListProps, StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import type {
  WeeklyChallengeChartScore,
  WeeklyChallengeChartScores,
} from "@/api/records/weeklyChallenges";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { shownPlay } from "@/kit/score/shownPlay";
import { plural } from "@/lib/labels";
import { useStore } from "@/lib/store";
import { useAuth } from "@/shell/session";
import { BottomSheet } from "@/ui/BottomSheet";
import { IconButton } from "@/ui/IconButton";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { JacketGround } from "../pool/JacketGround";
import { chartScoresQuery } from "../queries";
import { modeOf } from "../week";
import { ScoreRow } from "./ScoreRow";

type ChartScoresSheetProps = {
  chartId: Id;
  /** It still shows the chart while it slides out. */
  visible: boolean;
  /**
   * Also handed to the rows, which call it before a profile opens, so that the sheet isn't left
   * lying over that page.
   */
  onClose: () => void;
};

/** Everybody's scores on one of the week's charts. */
export function ChartScoresSheet({ chartId, visible, onClose }: ChartScoresSheetProps) {
  // `enabled` follows the `visible` prop alone. A replay that hides the sheet for a while
  // therefore doesn't switch the query off.
  const scores = usePageQuery({ ...chartScoresQuery(chartId), enabled: visible });
  const chart = scores.data?.chart;
  // It would cover a video that fills a phone's screen. It is there again afterwards, as it was left.
  const isReplaying = useStore(shownPlay, ({ replay }) => !!replay);
  // On the web the sheet stays open during a replay. Elsewhere it is hidden, but `visible` stays
  // true for the owner, which is what brings it back when the replay ends.
  const givesWay = process.env.EXPO_OS !== "web" && isReplaying;
  // The list's vertical offset. As a ref it can be written on every scroll event without rendering
  // the sheet again.
  const place = useRef(0);
  // Only a change of `visible` puts the offset back to 0. Adding `givesWay` here would lose the
  // reader's place after each replay.
  useEffect(() => {
    if (visible) place.current = 0;
  }, [visible]);
  // Until the chart is known the sheet has a plain text title. Then Hero takes over with the
  // song's title and a close button of its own, so the sheet's title is dropped. The sheet's own
  // scrolling is off because the FlatList scrolls: inside another scroll view it could no longer
  // tell which rows are in sight.
  return (
    <BottomSheet
      visible={visible && !givesWay}
      onClose={onClose}
      motion="slide"
      maxHeight="90%"
      scroll={false}
      title={chart ? undefined : "Chart leaderboard"}
      closeLabel={chart ? null : undefined}
      head={chart && <Hero chart={chart} onClose={onClose} />}
    >
      <QueryView query={scores} errorText="Failed to load scores" atEdges>
        {({ scores: rows, total_attempts }) => (
          <>
            <Txt kind="small" color="textMuted" tabular style={styles.counts}>
              {`${plural(rows?.length, "player")} · ${plural(total_attempts, "attempt")}`}
            </Txt>
            <ScoreList
              rows={rows ?? []}
              chart={chart}
              onLeave={onClose}
              place={place}
              onScroll={({ nativeEvent }) => {
                place.current = nativeEvent.contentOffset.y;
              }}
            />
          </>
        )}
      </QueryView>
    </BottomSheet>
  );
}

type ScoreListProps = {
  rows: readonly WeeklyChallengeChartScore[];
  chart: WeeklyChallengeChartScores["chart"];
  /**
   * Passed on to each row.
   */
  onLeave: () => void;
  /** Where it begins. */
  place: RefObject<number>;
  onScroll: FlatListProps<WeeklyChallengeChartScore>["onScroll"];
};

function ScoreList({ rows, chart, onLeave, place, onScroll }: ScoreListProps) {
  // The entry's id goes through String before it is compared, so one that arrives as a number
  // still matches. Without a signed-in user no row is marked.
  const { user } = useAuth();
  // Read once, when the list mounts. Were it read at each render, contentOffset would change along
  // with the reader's own scrolling. An offset of 800 makes the first render 10 + 800 / 80 = 20
  // rows; an offset of 0 makes it 10.
  const [start] = useState(() => place.current);
  return (
    <FlatList
      data={rows}
      keyExtractor={({ rank, user_id }) => `${rank}-${user_id}`}
      renderItem={({ item }) => (
        <QuietBoundary>
          <ScoreRow
            entry={item}
            chart={chart}
            isViewer={!!user && String(item.user_id) === user.id}
            onLeave={onLeave}
          />
        </QuietBoundary>
      )}
      ListEmptyComponent={<EmptyState title="No plays yet — be the first." />}
      contentOffset={{ x: 0, y: start }}
      // It can only begin where there are rows. None is lower than this.
      initialNumToRender={10 + Math.ceil(start / 80)}
      onScroll={onScroll}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.rows}
    />
  );
}

type HeroProps = {
  /**
   * Never null here: the sheet draws Hero only once the chart has loaded.
   */
  chart: NonNullable<WeeklyChallengeChartScores["chart"]>;
  onClose: () => void;
};

const Hero = ({ chart, onClose }: HeroProps) => (
  <View style={styles.hero}>
    <JacketGround url={chart.jacket_url} mode={modeOf(chart.mode)} />
    <Row justify="space-between">
      <ChartBadge mode={modeOf(chart.mode)} level={chart.level} size="md" withMode />
      <IconButton icon="xmark" label="Close" onPicture onPress={onClose} />
    </Row>
    <View>
      <Txt kind="title" color="#ffffff" numberOfLines={2} role="heading" style={styles.title}>
        {displaySongTitle(chart.song_title)}
      </Txt>
      {!!chart.artist && (
        <Txt kind="small" color="#ffffff" numberOfLines={1} style={styles.title}>
          {chart.artist}
        </Txt>
      )}
    </View>
  </View>
);

/**
 * The shadow keeps white text legible on a bright jacket. `flexGrow: 0` undoes the growing that
 * scroll views do by default, so a short list is only as tall as its rows.
 */
const styles = StyleSheet.create({
  hero: {
    minHeight: 160,
    justifyContent: "space-between",
    gap: space.m,
    padding: space.m,
    borderRadius: radius.m,
    overflow: "hidden",
  },
  title: {
    textShadowColor: "rgba(0,0,0,0.8)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  counts: { paddingHorizontal: space.l, paddingBottom: space.s },
  list: { flexGrow: 0 },
  rows: { gap: space.s, paddingHorizontal: space.l },
});
