/*
 * Lists the rows of a series under a heading with their number, and hands each one its place, its
 * typed scores and a callback bound to its key. Each row has a boundary of its own.
 */
import type { TournamentMatchDetail } from "@/api/records/tournaments";
import { SectionRule } from "@/kit/cards/SectionRule";
import { plural } from "@/lib/labels";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import type { ScoreSide, SeriesRow, TypedScores } from "./matchSeries";
import { SongRow } from "./SongRow";

type SeriesTableProps = {
  match: TournamentMatchDetail;
  rows: readonly SeriesRow[];
  /**
   * Looked up by the key of the row. A row without an entry shows two blank fields.
   */
  scores: TypedScores;
  /** Missing where the scores can only be read. */
  onType?: (chart: string, side: ScoreSide, text: string) => void;
};

/** The charts of the match in their order, with both scores. */
export function SeriesTable({ match, rows, scores, onType }: SeriesTableProps) {
  const names = { p1: match.player1?.name || "P1", p2: match.player2?.name || "P2" };
  // Tiebreakers are numbered from here: with three songs before it, the row at index 3 becomes 3 -
  // 3 + 1, "TIEBREAKER 1". Without one this is -1, which no row then uses.
  const firstTiebreak = rows.findIndex(({ isTiebreak }) => isTiebreak);
  return (
    <Column gap="xl">
      <SectionRule
        label={match.status === "COMPLETED" ? "RESULT" : "ON THE TABLE"}
        right={plural(rows.length, "CHART", "CHARTS")}
      />
      {rows.map((row, place) => (
        <QuietBoundary key={row.key}>
          <SongRow
            row={row}
            place={row.isTiebreak ? `TIEBREAKER ${place - firstTiebreak + 1}` : `SONG ${place + 1}`}
            names={names}
            scores={scores[row.key]}
            onType={onType && ((side, text) => onType(row.key, side, text))}
          />
        </QuietBoundary>
      ))}
    </Column>
  );
}
