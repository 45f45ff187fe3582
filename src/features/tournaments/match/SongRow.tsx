/*
 * Shows one chart of a series with its card, its place and a score field for each player. The
 * outcome comes ready in the row and merely picks the note, the colours and the state of the card.
 * What is typed goes up through onType and comes back as scores, so the row keeps no state.
 */
import { ChartCard } from "@/kit/cards/ChartCard";
import { ScoreInput } from "@/kit/contests/ScoreInput";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import type { ScoreSide, SeriesRow, TypedScores } from "./matchSeries";

type SongRowProps = {
  row: SeriesRow;
  /** "SONG 1" */
  place: string;
  names: Record<ScoreSide, string>;
  scores?: TypedScores[string];
  /**
   * Without it the fields can't be edited.
   */
  onType?: (side: ScoreSide, text: string) => void;
};

export function SongRow({ row, place, names, scores, onType }: SongRowProps) {
  const { chart, hasScores, isSkipped, isTiebreak, winner } = row;
  // A skipped chart is never called a draw, even if it has scores. A second song with 7 to 7 reads
  // "SONG 2 · DRAW"; one without scores yet gets no note.
  const note = isSkipped ? " · NOT PLAYED" : hasScores && !winner ? " · DRAW" : "";
  // One field for either side; the winner's is tinted. A skipped chart shows neither.
  const score = (side: ScoreSide) => (
    <ScoreInput
      name={names[side]}
      value={scores?.[side] ?? ""}
      onChange={(text) => onType?.(side, text)}
      placeholder="—"
      editable={!!onType}
      color={winner === side ? "accent" : undefined}
    />
  );
  return (
    <Column gap="m" style={{ opacity: isSkipped ? 0.42 : 1 }}>
      <Row gap="m">
        <ChartCard
          song={chart}
          width={54}
          titleLines={1}
          state={winner ? (winner === "p1" ? "won" : "lost") : "face"}
          label={isTiebreak ? "TB" : undefined}
        />
        <Column fill gap="xxs">
          <Txt kind="eyebrow" color="textMuted">
            {place + note}
          </Txt>
          <Txt kind="heading" numberOfLines={2}>
            {chart.title}
          </Txt>
          <Txt kind="small" color="textMuted">
            {[chart.mode?.charAt(0).toUpperCase(), chart.level && `Lv ${chart.level}`]
              .filter(Boolean)
              .join(" · ")}
          </Txt>
        </Column>
      </Row>
      {!isSkipped && (
        <Row gap="m" align="flex-start">
          {score("p1")}
          {score("p2")}
        </Row>
      )}
    </Column>
  );
}
