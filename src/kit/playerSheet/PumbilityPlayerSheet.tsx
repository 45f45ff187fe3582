/*
 * Shows a player's rating in a sheet that slides up: rank in the head, a tab for each rating, then
 * the figures, the charts and possible improvements. The target prop opens and closes it, while a
 * copy in state keeps the content in place during closing. Player and metric together select the
 * sheet that is fetched. The last answer is kept apart in latest, so that the head doesn't go
 * blank when another tab is loading.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import type { PlayerSheetData, PumbilityMetric } from "@/api/records/boards";
import { fmtNum } from "@/lib/figures";
import { Avatar } from "@/ui/Avatar";
import { BottomSheet } from "@/ui/BottomSheet";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { space } from "@/ui/scale";
import { EmptyState, Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { ImprovementsList } from "../boards/improvements/ImprovementsList";
import { jacketMapQuery } from "../chart/jacketMap";
import { pumbilityMetrics } from "./metrics";
import { boardMovesQuery, playerSheetQuery, type SheetPlayer } from "./queries";
import { SheetChartRow } from "./SheetChartRow";

export type PlayerSheetTarget = SheetPlayer & {
  /** The rating that the sheet opens on. */
  metric: PumbilityMetric;
};

/**
 * A new target object counts as a new opening and resets the tab. The parent must therefore keep
 * the same object for as long as the sheet is open; one built on each render would undo the user's
 * choice of tab each time.
 */
type PumbilityPlayerSheetProps = {
  /** Open while there is one. */
  target: PlayerSheetTarget | undefined;
  onClose: () => void;
};

/**
 * Stands in until the first target arrives. Its empty name is never asked for, as the queries are
 * off without a target.
 */
const closed: PlayerSheetTarget = { playerName: "", metric: "overall" };

/** The charts behind a player's rating, for anybody on the public boards. */
export function PumbilityPlayerSheet({ target, onClose }: PumbilityPlayerSheetProps) {
  // Kept while the sheet slides out.
  const [player, setPlayer] = useState(target ?? closed);
  // Starts with the target's rating and then follows the tabs, until another target resets it.
  const [metric, setMetric] = useState(player.metric);
  // The last answer for this player, of whichever rating. It feeds only the head; the list below
  // uses the query's own data.
  const [latest, setLatest] = useState<PlayerSheetData>();
  // Without a target nothing is fetched, but what is cached for the kept player can still be shown
  // while the sheet closes.
  const sheet = useQuery({ ...playerSheetQuery(player, metric), enabled: !!target });
  // State is set during rendering, so React renders again at once and the old player is never
  // painted under a new target. Both conditions turn false after their update, which ends the
  // repetition. The target must be checked first: in that pass sheet.data still belongs to the
  // player before, and storing it would put the wrong rank and avatar in the head.
  if (target && target !== player) {
    setPlayer(target);
    setMetric(target.metric);
    setLatest(undefined);
  } else if (sheet.data && sheet.data !== latest) setLatest(sheet.data);
  // Follows the same player and rating as the sheet, but also needs a name that isn't empty.
  const moves = useQuery({
    ...boardMovesQuery(player.playerName, metric),
    enabled: !!target?.playerName,
  });
  // Undefined until it has loaded; the rows can do without it.
  const { data: jacketMap } = useQuery(jacketMapQuery);

  // The list scrolls by itself, so the sheet's own scrolling is off. Its key is the metric, which
  // makes a new list for each rating, so that one doesn't start at the place where another was
  // left. The keys of the rows include their place, so they stay distinct even if a chart id is
  // missing or repeated.
  return (
    <BottomSheet
      visible={!!target}
      onClose={onClose}
      motion="slide"
      maxHeight="86%"
      scroll={false}
      icon={<Avatar image={latest?.avatar} size={36} />}
      head={
        <>
          <Txt kind="heading" role="heading" numberOfLines={1}>
            {latest?.player_name || player.playerName}
          </Txt>
          {latest && !sheet.isLoadingError && (
            <Txt kind="small" color="textMuted" tabular>
              {rankLine(latest)}
            </Txt>
          )}
        </>
      }
    >
      <View style={styles.tabs}>
        <Segments options={pumbilityMetrics} value={metric} onChange={setMetric} />
      </View>
      <View style={styles.body}>
        <QueryView
          query={sheet}
          errorText="Could not load this sheet."
          isEmpty={({ rows }) => !rows?.length}
          empty={<EmptyState fill title="No scores we can attribute to this player yet." />}
          fill
        >
          {(data) => (
            <FlatList
              key={metric}
              data={data.rows ?? []}
              keyExtractor={({ chart_id }, place) => `${chart_id} ${place}`}
              renderItem={({ item, index }) => (
                <QuietBoundary>
                  <SheetChartRow row={item} place={index + 1} jacketMap={jacketMap} />
                </QuietBoundary>
              )}
              ListHeaderComponent={<Figures sheet={data} />}
              ListFooterComponent={
                <QueryView
                  query={moves}
                  errorText="Could not load the improvements."
                  loading={<ImprovementsList items={[]} isLoading={player.playerName !== ""} />}
                  quietRefresh
                >
                  {(items) => <ImprovementsList items={items} maxRows={15} />}
                </QueryView>
              }
              keyboardShouldPersistTaps="handled"
              showsVerticalScrollIndicator={false}
              contentContainerStyle={styles.rows}
            />
          )}
        </QueryView>
      </View>
    </BottomSheet>
  );
}

/**
 * Heads the list, and so scrolls away with it.
 */
function Figures({ sheet: { source, summary, rows } }: { sheet: PlayerSheetData }) {
  // A count of 0 from the summary is kept, and only a missing one is replaced by the number of
  // rows. An average of 0 is treated as missing and shown as a dash.
  const figures = [
    { label: "CHARTS", value: String(summary?.score_count ?? rows?.length) },
    { label: "AVG LEVEL", value: fmtNum(summary?.average_level || undefined, 1) },
    { label: "AVG SCORE", value: fmtNum(summary?.average_score || undefined) },
  ];
  // The notice appears for every other source, and also when the answer names none.
  return (
    <Column gap="m">
      {source !== "user_best_scores" && (
        <Notice
          tone="info"
          text="Reconstructed from the OVER Lv.20+ boards — it only sees charts this player placed top 300 on, so it is a floor, not their real total."
        />
      )}
      <StatGrid>
        {figures.map((figure) => (
          <StatTile key={figure.label} perRow={3} {...figure} />
        ))}
      </StatGrid>
    </Column>
  );
}

/**
 * A rank or rating that is 0 or missing counts as none: rank 12 without a rating gives "Global
 * #12", and with neither it is "Unranked".
 */
function rankLine({ global_rank, global_pumbility }: PlayerSheetData) {
  const rank = global_rank ? `Global #${global_rank}` : "Unranked";
  return global_pumbility ? `${rank}  ·  ${fmtNum(global_pumbility)}` : rank;
}

/**
 * The body may shrink, which brings its great height down to what the sheet's 86% leaves over.
 */
const styles = StyleSheet.create({
  tabs: { paddingHorizontal: space.l, paddingBottom: space.m },
  // Higher than any phone, so that the sheet always has its full height: the tabs stay where they are while a rating loads.
  body: { height: 2_000, flexShrink: 1, paddingHorizontal: space.l },
  rows: { gap: space.m, paddingBottom: space.l },
});
