/*
 * Lists the most popular shoe models two by two under a header with totals, and opens a sheet with
 * the wearers of the model that is pressed. One page query feeds the list and the header: its
 * models are cut into pairs, one pair to a row. `chosen` joins the list and the sheet: a tile sets
 * it, the sheet reads it, and closing clears it.
 */
import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import type { ShoeModelStat } from "@/api/records/shoes";
import { Screen, useRefreshControl } from "@/shell/Screen";
import { LongList } from "@/ui/LongList";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { shoeStatsQuery } from "./queries";
import { ShoesSummary } from "./ShoesSummary";
import { ShoeTile } from "./ShoeTile";
import { ShoeUsersSheet } from "./ShoeUsersSheet";

/**
 * Used for a failed load as well as for a failed refresh, which is shown in the header.
 */
const loadError = "Failed to load shoes";

/** Which dance shoes the community wears, and who wears them. */
export function ShoesScreen() {
  const stats = usePageQuery(shoeStatsQuery);
  // For the list, which does the scrolling once there is data. Until then the screen scrolls
  // itself.
  const refreshControl = useRefreshControl([stats]);
  // Cut again only with new data, so the list keeps its rows while the sheet opens and closes.
  const rows = useMemo(() => inPairs(stats.data?.models ?? []), [stats.data]);
  // The model whose sheet is open. Its setter goes to the tiles as it is, since it stays the same
  // between renders and so keeps their `memo` working.
  const [chosen, setChosen] = useState<Id>();
  return (
    <Screen refresh={[stats]} scroll={!stats.data}>
      <QueryView query={stats} errorText={loadError} quietRefresh fill>
        {({ summary, models }) => (
          <LongList
            data={rows}
            keyExtractor={keyOf}
            renderItem={({ item, index }) => (
              <Row gap="m" align="stretch">
                {item.map((shoe, place) => (
                  <QuietBoundary key={String(shoe.id)}>
                    <ShoeTile shoe={shoe} rank={2 * index + place + 1} onPress={setChosen} />
                  </QuietBoundary>
                ))}
              </Row>
            )}
            gap="m"
            refreshControl={refreshControl}
            contentContainerStyle={styles.list}
            ListHeaderComponent={
              <View style={styles.head}>
                <RefreshFailure query={stats} errorText={loadError} />
                <Txt kind="small" color="textMuted">
                  See which pairs the Tavoro community is bouncing on right now. Tap any model to
                  peek at the players wearing it.
                </Txt>
                {summary && <ShoesSummary summary={summary} />}
                <Row justify="space-between">
                  <Txt kind="eyebrow" color="accent" role="heading">
                    TOP MODELS
                  </Txt>
                  <Txt kind="caption" color="textDim" tabular>
                    {models.length}
                  </Txt>
                </Row>
              </View>
            }
            ListEmptyComponent={
              <EmptyState title="No shoes registered yet — be the first to add a pair from Account." />
            }
          />
        )}
      </QueryView>
      <ShoeUsersSheet shoeId={chosen} onClose={() => setChosen(undefined)} />
    </Screen>
  );
}

/**
 * Two models, or one in the last row of an odd number.
 */
type Pair = readonly ShoeModelStat[];

/**
 * Even positions give a slice, and odd ones an empty array that `flatMap` drops: five models
 * become rows of 2, 2 and 1. The rank relies on two per row: the fifth model is in row 2 at place
 * 0, and 2 * 2 + 0 + 1 is 5. Another row length has to change both.
 */
const inPairs = (models: readonly ShoeModelStat[]) =>
  models.flatMap((_model, index): Pair[] => (index % 2 ? [] : [models.slice(index, index + 2)]));
// By position, since a record may lack its id.
const keyOf = (_: Pair, row: number) => String(row);

const styles = StyleSheet.create({
  list: { paddingHorizontal: space.l, paddingBottom: 80 },
  head: { gap: space.l, paddingBottom: space.m },
});
