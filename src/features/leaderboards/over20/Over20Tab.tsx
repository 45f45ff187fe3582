/*
 * Shows the charts of one level in a grid of three columns, narrowed by mode and search, and opens
 * a chart's top 100 in a sheet. The levels are loaded for the release, then the charts for the
 * level and the release. A link may give the first level and a chart; it is followed once, when
 * charts have arrived, and is dropped if the reader picks a level first. Both the fitting of the
 * level and the following of the link set state while rendering, each behind a condition that its
 * own update makes false.
 */
import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { Over20Chart } from "@/api/records/over20";
import { t } from "@/i18n/texts";
import { keyboardScrollPadding } from "@/lib/keyboard";
import { plural } from "@/lib/labels";
import { readWhole } from "@/lib/numbers";
import { useRefreshControl } from "@/shell/Screen";
import { Chips } from "@/ui/Chips";
import { LongList } from "@/ui/LongList";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { type SegmentOption, Segments } from "@/ui/Segments";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { useChosenInView } from "@/ui/useChosenInView";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { usePageQuery } from "@/ui/usePageQuery";
import { over20ChartsQuery, over20LevelsQuery, type Release } from "../queries";
import { ChartTile } from "./ChartTile";
import {
  filterCharts,
  findLinkedChart,
  fittingLevel,
  type LinkedChart,
  type ModeFilter,
} from "./over20";
import { Top100Sheet } from "./Top100Sheet";

const modes: readonly SegmentOption<ModeFilter>[] = [
  { value: "all", label: "All" },
  { value: "single", label: "Singles", color: "rgba(217, 61, 98, 0.85)" },
  { value: "double", label: "Doubles", color: "rgba(22, 183, 127, 0.85)" },
];

/**
 * The link supplies only first values; a new one takes effect because the parent mounts the tab
 * anew.
 */
type Over20TabProps = { release: Release; link: LinkedChart };

/** The charts from level 20 up, each with the best scores of the game's public board. */
export function Over20Tab({ release, link }: Over20TabProps) {
  // A level that reads as 0 becomes undefined, which here means that none is chosen yet.
  const [level, setLevel] = useState(readWhole(link.level) || undefined);
  const [mode, setMode] = useState<ModeFilter>("all");
  const [search, setSearch] = useState("");
  // While this is set the sheet is open for it, and closing clears it.
  const [chart, setChart] = useState<Over20Chart>();
  // Turns true once and stays so, otherwise closing the linked chart's sheet would open it again
  // on the next render.
  const [isLinkDone, setLinkDone] = useState(false);

  const levels = usePageQuery(over20LevelsQuery(release));
  const charts = usePageQuery(over20ChartsQuery(level, release));
  // The query the reader is waiting for. The empty state and pulling down follow it: the levels
  // until a level is known, then the charts.
  const list = level === undefined ? levels : charts;

  // Moves to a level that the release has, as when level 28 gives way to 25 under Phoenix 2. The
  // update settles only if fittingLevel gives back a level that already fits; otherwise the tab
  // would render without end.
  const fitting = levels.data && fittingLevel(levels.data, level);
  if (fitting !== undefined && fitting !== level) setLevel(fitting);

  // An empty list doesn't use up the link, so it can still be followed when charts come.
  if (!isLinkDone && charts.data?.length) {
    setLinkDone(true);
    // If the chart isn't found, its title goes into the search field, but never over something
    // already typed. A title of " No such song " is searched as "No such song".
    const linked = findLinkedChart(charts.data, link);
    if (linked) setChart(linked);
    else if (link.song && !search) setSearch(link.song.trim());
  }

  const { rail, place } = useChosenInView(level);
  // For presses on a level only. The automatic move to a fitting level uses setLevel directly and
  // so leaves the link waiting.
  const chooseLevel = (value: number) => {
    setLevel(value);
    // The link meant a chart of another level.
    setLinkDone(true);
  };

  // Filters again only when the charts, the mode or the search change, not when a sheet opens.
  // Before the charts arrive it works on an empty list, which brings up the empty slot with its
  // loading state.
  const shown = useMemo(
    () => filterCharts(charts.data ?? [], mode, search),
    [charts.data, mode, search],
  );
  const { bottom } = useSafeAreaInsets();
  // Shortens the list by the height of the keyboard, so that its last rows can still be scrolled
  // into view while searching.
  const marginBottom = useKeyboardHeight();
  const refreshControl = useRefreshControl([list]);
  // A failed refetch is told in the head only over loaded charts; without them the empty slot
  // tells of it. Trouble with the levels comes first, since the charts depend on them.
  return (
    <>
      <LongList
        data={shown}
        numColumns={3}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <QuietBoundary>
            <ChartTile chart={item} onPress={setChart} />
          </QuietBoundary>
        )}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        refreshControl={refreshControl}
        style={{ marginBottom }}
        contentContainerStyle={{
          paddingHorizontal: space.l - tileGap / 2,
          paddingBottom: keyboardScrollPadding(0, bottom, space.xl),
        }}
        ListHeaderComponent={
          <View style={styles.head}>
            {!!levels.data?.length && (
              <Rail ref={rail}>
                <Row gap="s" role="tablist">
                  <Chips
                    role="tab"
                    options={levels.data.map(levelOption)}
                    value={level}
                    onChange={chooseLevel}
                    place={place}
                  />
                </Row>
              </Rail>
            )}
            <SearchField
              value={search}
              onChangeText={setSearch}
              placeholder={t("leaderboards.searchInLevel")}
            />
            <Segments fit look="pills" options={modes} value={mode} onChange={setMode} />
            {charts.data && (
              <RefreshFailure query={levels.error || !levels.data ? levels : charts} />
            )}
          </View>
        }
        ListEmptyComponent={
          <QueryView<unknown> query={list} quietRefresh>
            {() => <EmptyState title={t("leaderboards.noSongsMatch")} />}
          </QueryView>
        }
      />
      {chart && <Top100Sheet chart={chart} onClose={() => setChart(undefined)} />}
    </>
  );
}

/**
 * Falls back on the id where a chart has no key, as an empty key would be shared by several tiles.
 */
const keyOf = ({ chart_key, chart_id }: Over20Chart) => chart_key || String(chart_id);

/**
 * Level 21 with 12 charts is shown as "Lv 21" and spoken as "Level 21, 12 charts".
 */
const levelOption = ({ level, count }: { level: number; count: number }) => ({
  value: level,
  label: `Lv ${level}`,
  count,
  accessibilityLabel: `Level ${level}, ${plural(count, "chart")}`,
});

/**
 * Half of it, 3, is taken off the list's side padding and given back to the head, so the head
 * starts exactly at space.l while the tiles' own padding has room.
 */
const tileGap = 6;

const styles = StyleSheet.create({
  head: { gap: space.m, paddingHorizontal: tileGap / 2, paddingBottom: space.m },
});
