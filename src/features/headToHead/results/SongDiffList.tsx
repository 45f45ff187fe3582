import { StyleSheet, View } from "react-native";
import type { ScoreGap } from "@/api/records/headToHead";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { jacketMapQuery, resolveChartJacketUrl } from "@/kit/chart/jacketMap";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import type { Color } from "@/ui/colors";
import { Pill } from "@/ui/Pill";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import type { Sides } from "../comparison";
import { useSideColors, winnerColor } from "../sides";

type SongDiffListProps = {
  rows: readonly ScoreGap[];
  names: Sides<string>;
};

/** The charts on which two players' scores differ the most. */
export function SongDiffList({ rows, names }: SongDiffListProps) {
  const jackets = usePageQuery(jacketMapQuery).data;
  if (!rows.length) {
    return (
      <Txt kind="small" color="textMuted">
        No shared passed charts yet for this filter.
      </Txt>
    );
  }
  return (
    <Column gap="m">
      {rows.map((row, place) => (
        <QuietBoundary key={row.chart_id ?? place}>
          <Gap
            row={row}
            jacketUrl={resolveChartJacketUrl({
              title: row.title,
              mode: row.mode,
              level: row.level,
              jacketLookup: jackets,
            })}
            names={names}
          />
        </QuietBoundary>
      ))}
    </Column>
  );
}

type GapProps = { row: ScoreGap; jacketUrl: string; names: Sides<string> };

function Gap({ row, jacketUrl, names }: GapProps) {
  const { mode, level, score_a, score_b, winner } = row;
  const title = displaySongTitle(row.title);
  const { a, b } = useSideColors();
  const isSingle = /^s/i.test(mode ?? "");
  const chart = `${isSingle ? "S" : "D"}${level ?? ""}`;
  const gap = `diff ${formatNumber(Math.abs(readNumber(score_a) - readNumber(score_b)))}`;
  const scores = `${names.a} ${formatNumber(score_a)}, ${names.b} ${formatNumber(score_b)}`;
  return (
    <Row gap="m" align="flex-start" {...spoken(`${title}, ${chart}. ${scores}. ${gap}`)}>
      <ChartJacket jacketUrl={jacketUrl} withBadge={false} fallback={chart} />
      <Column fill gap="xs">
        <Txt kind="label" numberOfLines={1}>
          {title}
        </Txt>
        <Row gap="s">
          <Pill color={isSingle ? "single" : "double"}>{chart}</Pill>
          <Txt kind="small" color="textMuted" tabular>
            {gap}
          </Txt>
        </Row>
        <Row gap="s">
          <Score score={score_a} name={names.a} color={a.avg} isWinner={winner === "a"} />
          <Score score={score_b} name={names.b} color={b.avg} isWinner={winner === "b"} />
        </Row>
      </Column>
    </Row>
  );
}

type ScoreProps = { score: ScoreGap["score_a"]; name: string; color: Color; isWinner: boolean };

function Score({ score, name, color, isWinner }: ScoreProps) {
  return (
    <View style={styles.score}>
      <Txt
        kind="label"
        weight="800"
        color={isWinner ? winnerColor : "text"}
        tabular
        numberOfLines={1}
      >
        {isWinner && "★ "}
        {formatNumber(score)}
      </Txt>
      <Txt kind="caption" weight="700" color={color} numberOfLines={1}>
        {name}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({ score: { flex: 1, minWidth: 0, gap: space.xxs } });
