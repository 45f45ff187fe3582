/*
 * Shows one day of the heatmap as a card: a line that sums the day up, bars by level and a
 * scrolling list of the plays. The plays arrive already chosen and ordered; tallyLevels counts
 * them once, and both the summary line and the bars use that count. Each play becomes a PlayRow,
 * which hands its play back through onPlayPress when pressed. A day without plays gets a short
 * text in place of the list.
 */
import { ScrollView, StyleSheet } from "react-native";
import type { Play } from "@/api/records/plays";
import type { JacketLookup } from "@/api/records/songs";
import { toCanonicalSongTitle } from "@/i18n/canonicalTitles";
import { ChartRow } from "@/kit/chart/ChartRow";
import { resolveChartJacketUrl } from "@/kit/chart/jacketMap";
import { ScoreFigure } from "@/kit/score/ScoreFigure";
import { formatTime } from "@/lib/time/dates";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { formatDayTitle, playsLine, tallyLevels } from "./dayPlays";
import { LevelBars } from "./LevelBars";

type HeatmapDayDetailProps = {
  /** YYYY-MM-DD, in UTC. */
  dayKey: string;
  /** The plays of that day, in the order in which they are listed. */
  plays: readonly Play[];
  jacketMap?: JacketLookup | null;
  onPlayPress: (play: Play) => void;
};

export function HeatmapDayDetail(props: HeatmapDayDetailProps) {
  const { dayKey, plays, jacketMap, onPlayPress } = props;
  // Can be empty, and LevelBars must not be drawn then, since it takes the largest total of the
  // levels it is given. The key on the list below is the day, so another day mounts a new list
  // that starts at the top and fills in from its first rows again.
  const levels = tallyLevels(plays);
  return (
    <Card title={formatDayTitle(dayKey)} description={playsLine(plays, levels)}>
      {levels.length > 0 && <LevelBars levels={levels} />}
      <Column gap="s">
        <Txt kind="eyebrow" color="textMuted" role="heading">
          PLAYS
        </Txt>
        {plays.length > 0 ? (
          <ScrollView
            key={dayKey}
            nestedScrollEnabled
            style={styles.list}
            contentContainerStyle={styles.rows}
          >
            <InTurn first={6}>
              {plays.map((play, place) => (
                <PlayRow
                  key={play.id ?? play.play_id ?? place}
                  play={play}
                  jacketMap={jacketMap}
                  onPress={onPlayPress}
                />
              ))}
            </InTurn>
          </ScrollView>
        ) : (
          <Txt kind="small" color="textMuted">
            No plays on this day
          </Txt>
        )}
      </Column>
    </Card>
  );
}

type PlayRowProps = Pick<HeatmapDayDetailProps, "jacketMap"> & {
  play: Play;
  onPress: (play: Play) => void;
};

/**
 * The title is used in two forms: the canonical one is shown, while the jacket is looked up with
 * the title as the play has it. Swapping them could miss the jacket.
 */
function PlayRow({ play, jacketMap, onPress }: PlayRowProps) {
  const { song_title: title, mode, level } = play;
  // Leaves out whichever part is missing: "Single" and 18 give "Single 18", and without a level
  // just "Single".
  const chart = [mode, level].filter(Boolean).join(" ");
  // The UTC time is preferred, and an empty one also falls back to date_played.
  const time = formatTime(play.played_at_utc || play.date_played);
  return (
    <ChartRow
      size="sm"
      title={toCanonicalSongTitle(title) || "Unknown"}
      mode={mode}
      level={level}
      jacketUrl={resolveChartJacketUrl({
        title,
        mode,
        level,
        jacketLookup: jacketMap,
        backgroundUrl: play.background_url,
        jacketUrl: play.jacket_url,
      })}
      gap="s"
      line={
        // The row's name has said the chart.
        <Txt {...described(time)} kind="caption" color="textMuted" numberOfLines={2}>
          {`${chart} · ${time}`}
        </Txt>
      }
      right={<ScoreFigure play={play} />}
      onPress={() => onPress(play)}
    />
  );
}

/**
 * A ScrollView grows to fill its parent by default. With flexGrow at 0 a short list takes only the
 * height of its rows, and a long one scrolls beyond 280.
 */
const styles = StyleSheet.create({
  list: { maxHeight: 280, flexGrow: 0 },
  // Room for the badges that hang over the jackets, and for the scroll bar.
  rows: { gap: space.s, paddingBottom: space.xs, paddingRight: space.xs },
});
