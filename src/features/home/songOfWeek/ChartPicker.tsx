import type { UseQueryResult } from "@tanstack/react-query";
import { useDeferredValue, useRef, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import type { CatalogueChart } from "@/api/records/catalogue";
import { Chips } from "@/ui/Chips";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { space } from "@/ui/scale";
import { EmptyState, ErrorState, LoadingState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { type ChartChoice, groupCharts, groupLimit, type ModeFilter, modeFilters } from "./charts";
import { SongCharts } from "./SongCharts";

export type ChartSearch = { search: string; mode: ModeFilter };

type ChartPickerProps = {
  catalogue: UseQueryResult<CatalogueChart[]>;
  /** What to begin with. */
  last: ChartSearch;
  /** Also gets how the chart was found, for a second look. */
  onPick: (chart: ChartChoice, by: ChartSearch) => void;
};

const noCharts: CatalogueChart[] = [];

/** The whole catalogue, searched while typing. It keeps the search to itself: a letter must not draw the whole sheet. */
export function ChartPicker({ catalogue, last, onPick }: ChartPickerProps) {
  const [search, setSearch] = useState(last.search);
  const [mode, setMode] = useState(last.mode);
  const list = useRef<FlatList>(null);
  const toTop = () => list.current?.scrollToOffset({ offset: 0, animated: false });
  // A letter is shown before the songs that go with it are looked up and drawn.
  const words = useDeferredValue(search);
  const shownMode = useDeferredValue(mode);
  const groups = groupCharts(catalogue.data ?? noCharts, words, shownMode);
  // By what is listed, not by the latest letter: that would draw all songs anew before it shows.
  const pick = (chart: ChartChoice) => onPick(chart, { search: words, mode: shownMode });
  return (
    <View style={styles.frame}>
      <View style={styles.search}>
        <SearchField
          value={search}
          onChangeText={(next) => {
            setSearch(next);
            toTop();
          }}
          placeholder="Search by title or artist"
        />
      </View>
      <FlatList
        ref={list}
        data={groups}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => (
          <QuietBoundary>
            <SongCharts song={item} onPick={pick} />
          </QuietBoundary>
        )}
        ListHeaderComponent={
          <Row gap="s" wrap>
            <Chips
              options={modeFilters}
              value={mode}
              onChange={(value) => {
                setMode(value);
                toTop();
              }}
            />
          </Row>
        }
        ListEmptyComponent={<NoCharts catalogue={catalogue} searched={!!words.trim()} />}
        ListFooterComponent={
          groups.length >= groupLimit ? (
            <Txt kind="small" color="textMuted" align="center">
              Showing first {groupLimit} songs — refine your search to see more.
            </Txt>
          ) : undefined
        }
        initialNumToRender={5}
        maxToRenderPerBatch={3}
        windowSize={3}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.rows}
      />
    </View>
  );
}

type NoChartsProps = Pick<ChartPickerProps, "catalogue"> & { searched: boolean };

function NoCharts({ catalogue, searched }: NoChartsProps) {
  if (catalogue.isLoading) return <LoadingState />;
  if (catalogue.data) {
    return (
      <EmptyState title={searched ? "No charts match your search." : "No charts available."} />
    );
  }
  return (
    <ErrorState
      error={null}
      fallback="Could not load the charts."
      onRetry={() => void catalogue.refetch()}
      busy={catalogue.isFetching}
    />
  );
}

const styles = StyleSheet.create({
  // The same height for every search, or the field would move while somebody types into it.
  frame: { height: 640, flexShrink: 1 },
  search: { paddingHorizontal: space.l, paddingBottom: space.s },
  rows: { paddingHorizontal: space.l, paddingVertical: space.xs, gap: space.l },
});
