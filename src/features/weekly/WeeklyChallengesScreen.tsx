/*
 * Shows one week's board with a switch for the division and buttons for other weeks and the
 * all-time records. The link gives the first view; from then on the page keeps its own, and each
 * change of division, week or filter goes through change and makes the board query ask for that
 * view. The picker and the chart's scores are sheets over the same page, each opened by a piece of
 * state.
 */
import { useLocalSearchParams } from "expo-router";
import { useState } from "react";
import { StyleSheet } from "react-native";
import type { Id } from "@/api/address";
import { t } from "@/i18n/texts";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { type SegmentOption, Segments } from "@/ui/Segments";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { NoCharts } from "./pool/NoCharts";
import { boardQuery, weeksQuery } from "./queries";
import { ChartScoresSheet } from "./scores/ChartScoresSheet";
import { Filters } from "./standings/Filters";
import { WeekBoard } from "./WeekBoard";
import { WeekPicker } from "./WeekPicker";
import { type Division, isFiltered, viewOf, type WeekView, weekLabel } from "./week";

/** One week of the weekly challenge. */
export function WeeklyChallengesScreen() {
  // The view is turned into text for the key, so a fresh object with the same values keeps the
  // page, while a different link mounts a new one. Without the key the page would ignore the new
  // link, as useState reads it only on mounting.
  const linked = viewOf(useLocalSearchParams());
  // Another link may change the open page, which then begins anew.
  return <WeekPage key={JSON.stringify(linked)} linked={linked} />;
}

const divisions: readonly SegmentOption<Division>[] = [
  { value: "main", label: "Singles + Doubles" },
  { value: "coop", label: "Co-Op" },
];

function WeekPage({ linked }: { linked: WeekView }) {
  const { user } = useAuth();
  const [view, setView] = useState(linked);
  const [isPicking, setPicking] = useState(false);
  // Undefined until a chart is first pressed. Closing keeps the id and only clears isOpen, so the
  // sheet stays mounted and is told to hide.
  const [chart, setChart] = useState<{ id: Id; isOpen: boolean }>();
  const weeks = usePageQuery(weeksQuery);
  // The viewer's id is part of the query, since the board carries the viewer's own results.
  const board = usePageQuery(boardQuery(view, user?.id));
  // Merges into the latest view: { division: "coop" } changes the division and leaves week and
  // filters alone.
  const change = (part: Partial<WeekView>) => setView((shown) => ({ ...shown, ...part }));
  // Taken from the loaded board, because the view may just say "current". Until there is a board
  // the button shows "…".
  const weekKey = board.data?.week?.week_key;
  // Filters aren't part of the content key, so setting one doesn't send the reader back to the
  // top. They are drawn here only while no week is loaded; otherwise the leaderboard within the
  // board has them.
  return (
    <Screen
      // Another division or week begins at its top.
      contentKey={`${view.division} ${view.weekKey}`}
      refresh={[board, weeks]}
      rightExtra={
        <TopButtons label={weekKey ? weekLabel(weekKey) : "…"} onPick={() => setPicking(true)} />
      }
      head={
        <Segments
          look="accent"
          options={divisions}
          value={view.division}
          onChange={(division) => change({ division })}
        />
      }
    >
      {/* Or a filter that can't be loaded would leave no way back. */}
      {!board.data?.week && isFiltered(view) && <Filters view={view} onChange={change} />}
      <QueryView
        query={board}
        errorText="Failed to load week"
        isEmpty={({ week }) => !week}
        empty={<NoCharts division={view.division} />}
      >
        {(data) => (
          <WeekBoard
            board={data}
            view={view}
            isChanging={board.isPlaceholderData}
            onChange={change}
            onChart={(id) => setChart({ id, isOpen: true })}
          />
        )}
      </QueryView>
      {isPicking && (
        <WeekPicker
          weeks={weeks}
          shown={view.weekKey}
          onPick={(picked) => change({ weekKey: picked })}
          onClose={() => setPicking(false)}
        />
      )}
      {chart && (
        <ChartScoresSheet
          chartId={chart.id}
          visible={chart.isOpen}
          onClose={() => setChart({ ...chart, isOpen: false })}
        />
      )}
    </Screen>
  );
}

/** To the records of all weeks, and to another week. */
function TopButtons({ label, onPick }: { label: string; onPick: () => void }) {
  // The trophy has no readable text, so its button is given a label of its own.
  return (
    <>
      <Press
        role="link"
        label="All-Time stats"
        onPress={() => openPath(links.weeklyChallengesSummary())}
        style={styles.button}
      >
        <Txt kind="heading">🏆</Txt>
      </Press>
      <Press name={t("wc.pickWeek")} onPress={onPick} style={styles.button}>
        <Txt kind="label" weight="800" tabular>
          {label}
        </Txt>
        <IconSymbol name="chevron.down" size={16} color="textMuted" />
      </Press>
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    minWidth: 36,
    minHeight: touchSize,
    paddingHorizontal: space.xs,
  },
});
