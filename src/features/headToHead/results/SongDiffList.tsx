/*
 * Lists charts with both players' scores and the difference between them. SongDiffList keeps the
 * order of the rows it is given and shows a sentence when there are none. Gap prepares the texts
 * of one row, for the eye and for screen readers, and hands each score to Score, which stars the
 * winner's.
 */
import { StyleSheet } from "react-native";
import type { ScoreGap } from "@/api/records/headToHead";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import type { Color } from "@/ui/colors";
import { Pill } from "@/ui/Pill";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import type { Sides } from "../comparison";
import { useSideColors, winnerColor } from "../sides";

type SongDiffListProps = {
  rows: readonly ScoreGap[];
  names: Sides<string>;
};

/** The charts on which two players' scores differ the most. */
export function SongDiffList({ rows, names }: SongDiffListProps) {
  if (!rows.length) {
    return (
      <Txt kind="small" color="textMuted">
        No shared passed charts yet for this filter.
      </Txt>
    );
  }
  // The position serves as the key only for a row without a chart id.
  return (
    <Column gap="l">
      {rows.map((row, place) => (
        <QuietBoundary key={row.chart_id ?? place}>
          <Gap row={row} names={names} />
        </QuietBoundary>
      ))}
    </Column>
  );
}

function Gap({ row, names }: { row: ScoreGap; names: Sides<string> }) {
  // The winner is taken from the row and not worked out from the scores, so the star follows what
  // the service says.
  const { title = "", mode, level, score_a, score_b, winner } = row;
  const { a, b } = useSideColors();
  // Only the first letter counts, in either case: "Single" and "s" are singles, while anything
  // else, a missing mode included, is shown as a double.
  const isSingle = /^s/i.test(mode ?? "");
  // A missing level leaves the letter alone, as in "S".
  const chart = `${isSingle ? "S" : "D"}${level ?? ""}`;
  // Scores are made numbers before subtracting, and the sign is dropped: 950,000 against 962,500
  // is a gap of 12,500 whoever is ahead. The winner's star tells the direction.
  const gap = `diff ${formatNumber(Math.abs(readNumber(score_a) - readNumber(score_b)))}`;
  const scores = `${names.a} ${formatNumber(score_a)}, ${names.b} ${formatNumber(score_b)}`;
  return (
    <Row gap="s" {...spoken(`${title}, ${chart}. ${scores}. ${gap}`)}>
      <Pill color={isSingle ? "single" : "double"}>{chart}</Pill>
      <Column fill gap="xxs">
        <Txt kind="label" numberOfLines={1}>
          {title}
        </Txt>
        <Txt kind="caption" color="textMuted" tabular>
          {gap}
        </Txt>
      </Column>
      <Column gap="s" style={styles.scores}>
        <Score score={score_a} name={names.a} color={a.avg} isWinner={winner === "a"} />
        <Score score={score_b} name={names.b} color={b.avg} isWinner={winner === "b"} />
      </Column>
    </Row>
  );
}

type ScoreProps = { score: ScoreGap["score_a"]; name: string; color: Color; isWinner: boolean };

/**
 * `color` is the player's and is used for the name; the score has its own colour, which depends on
 * winning.
 */
const Score = ({ score, name, color, isWinner }: ScoreProps) => (
  <Column align="flex-end">
    <Txt kind="small" weight="800" color={isWinner ? winnerColor : "text"} tabular>
      {isWinner && "★ "}
      {formatNumber(score)}
    </Txt>
    <Txt kind="caption" weight="700" color={color} numberOfLines={1}>
      {name}
    </Txt>
  </Column>
);

const styles = StyleSheet.create({ scores: { maxWidth: "40%" } });
