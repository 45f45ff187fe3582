/*
 * Shows one chart of a match above two boxes with the players' scores. Details that the played
 * chart lacks are filled in from its nested song. chartResult gives both scores and the winner,
 * and ScoreBox only draws what it is told, so no scores are compared here.
 */
import { StyleSheet, View } from "react-native";
import type { PlayedChart, TournamentMatch } from "@/api/records/tournaments";
import { ChartRow } from "@/kit/chart/ChartRow";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { markOf, thin } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { chartResult, WIN_COLOR } from "./matchResult";

type PlayedChartRowProps = {
  /** Counted from 1. */
  place: number;
  chart: PlayedChart;
  match: TournamentMatch;
  /**
   * In the order player1, player2: the first name is put beside p1's score and the second beside
   * p2's.
   */
  names: readonly [string, string];
};

/** A chart of a match with both scores. */
export function PlayedChartRow({ place, chart, match, names }: PlayedChartRowProps) {
  const { song } = chart;
  // An empty title is skipped like a missing one. Without any, the second chart is called "Song
  // 2".
  const title = chart.title || song?.title || `Song ${place}`;
  const level = chart.level ?? song?.level;
  const mode = chart.mode || song?.mode || "Single";
  // Here the song comes before the chart, the other way round than for title, level and mode.
  const artist = song?.artist || chart.artist;
  // A recorded winner outranks the scores: with 900 to 950 and "p1" recorded, the first box is
  // marked. A tie marks neither.
  const { p1, p2, winner } = chartResult(chart, match);
  return (
    <Card>
      <ChartRow
        size="sm"
        withBadge={false}
        jacketUrl={
          chart.jacket_url || chart.song_jacket_url || song?.jacket_url || song?.song_jacket_url
        }
        title={title}
        line={[level == null ? mode : `${mode} Lv.${level}`, artist].filter(Boolean).join(" · ")}
      />
      <Row gap="s" align="stretch">
        <ScoreBox name={names[0]} score={p1} won={winner === "p1"} />
        <ScoreBox name={names[1]} score={p2} won={winner === "p2"} />
      </Row>
    </Card>
  );
}

/**
 * The score is undefined if none was entered, which is not the same as 0.
 */
type ScoreBoxProps = { name: string; score?: number; won: boolean };

function ScoreBox({ name, score, won }: ScoreBoxProps) {
  const { theme } = useTheme();
  const { ink, tint } = markOf(theme, won ? WIN_COLOR : "text");
  // False for the other player, which a style array ignores. It stands last in that array, so its
  // border colour replaces the theme's.
  const marked = won && { backgroundColor: tint, borderColor: thin(ink, 0.45) };
  return (
    <View
      {...spoken([name, fmtNum(score), won && "won"].filter(Boolean).join(", "))}
      style={[styles.box, { borderColor: theme.border }, marked]}
    >
      <Txt kind="small" color={won ? ink : "textMuted"} numberOfLines={1}>
        {name}
      </Txt>
      <Txt kind="heading" weight="800" color={ink} tabular numberOfLines={1}>
        {fmtNum(score)}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.m,
    borderWidth: 1,
  },
});
