/*
 * Shows the figures of one chart as a row: its level, the counts, and below them the best play if
 * there is one. The same counts and grade also go into a single sentence for screen readers, so
 * what is heard agrees with what is seen.
 */
import { StyleSheet } from "react-native";
import type { BestPlay, TavoroChartStats } from "@/api/records/songPlays";
import { spokenChart } from "@/kit/chart/modes";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { authorName } from "@/kit/people/authorName";
import { formatNumber } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { Avatar } from "@/ui/Avatar";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { LevelChip } from "./LevelChip";

/** The grade of a pass. What was only attempted has none worth telling. */
const gradeOrAttempt = ({ passing, grade, score }: BestPlay) =>
  passing ? getGradeDisplayLabel(grade, score) : "best attempt";

/** How often one chart was played and passed, and its best play. */
export function ChartStatsRow({ chart }: { chart: TavoroChartStats }) {
  const { mode, level, best } = chart;
  const counts = [
    plural(chart.plays, "play"),
    plural(chart.players, "player"),
    plural(chart.passes, "pass", "passes"),
  ];
  // Stays undefined without a best play, and the filter below then drops it from the sentence.
  const bestInWords =
    best && `${authorName(best.username)}, ${formatNumber(best.score)}, ${gradeOrAttempt(best)}`;
  // A Single 18 with 2 plays, 1 player, no passes and no best play becomes "Single 18, 2 plays, 1
  // player, 0 passes". Zero counts stay, since they are worded by now and no longer falsy.
  const sentence = [spokenChart(mode, level), ...counts, bestInWords].filter(Boolean).join(", ");
  return (
    <Column gap="s" {...spoken(sentence)}>
      <Rule />
      <Row gap="m">
        <LevelChip mode={mode} level={level} />
        <Column fill gap="xs">
          <Txt kind="small" tabular>
            {counts.join(" · ")}
          </Txt>
          {best && <Best play={best} />}
        </Column>
      </Row>
    </Column>
  );
}

/**
 * Expects a play to be there, which the row checks first. A pass and an attempt get their words
 * from the same function and differ here only in style.
 */
const Best = ({ play }: { play: BestPlay }) => (
  <Row gap="xs">
    <Avatar image={play.avatar} size={16} letterOf="" />
    <Txt kind="small" color="textMuted" numberOfLines={1} style={styles.name}>
      {authorName(play.username)}
    </Txt>
    <Txt kind="small" weight="800" tabular style={styles.score}>
      {formatNumber(play.score)}
    </Txt>
    {play.passing ? (
      <Txt kind="small" weight="800" color="accent">
        {gradeOrAttempt(play)}
      </Txt>
    ) : (
      <Txt kind="small" color="textDim" style={styles.attempt}>
        {gradeOrAttempt(play)}
      </Txt>
    )}
  </Row>
);

/**
 * Only the name may shrink, so a long one is cut off while the score and the grade beside it stay
 * whole.
 */
const styles = StyleSheet.create({
  name: { flexShrink: 1 },
  score: { marginLeft: space.xs },
  attempt: { fontStyle: "italic" },
});
