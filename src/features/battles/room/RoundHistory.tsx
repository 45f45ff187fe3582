/*
 * Lists the scored rounds of a battle, each with its chart, its winner and both scores. The order
 * is turned on a copy, so the array that the room also uses for counting rounds stays as it was.
 * Each row sits in a boundary of its own, keyed by its entry.
 */
import { View } from "react-native";
import type { Duel, DuelSongEntry } from "@/api/records/battles";
import { ChartCard } from "@/kit/cards/ChartCard";
import { SectionRule } from "@/kit/cards/SectionRule";
import { formatNumber } from "@/lib/figures";
import { ItemRow } from "@/ui/ItemRow";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { chartFromEntry, nameOf, type Side, winnerName } from "../battle";

type RoundHistoryProps = { battle: Duel; scored: readonly DuelSongEntry[] };

/** The charts that have been played, latest first. */
export const RoundHistory = ({ battle, scored }: RoundHistoryProps) => (
  <Column gap="m">
    <SectionRule label="ROUND HISTORY" right={`${scored.length} SCORED`} />
    {scored.length === 0 && <Txt color="textMuted">Results appear here after the first chart.</Txt>}
    {scored.toReversed().map((entry) => (
      <QuietBoundary key={entry.id}>
        <HistoryRow battle={battle} entry={entry} />
      </QuietBoundary>
    ))}
  </Column>
);

function HistoryRow({ battle, entry }: { battle: Duel; entry: DuelSongEntry }) {
  const { winner } = entry;
  const chart = chartFromEntry(entry);
  // A draw is a value of winner, not a missing one, and it changes the card's state and label.
  const isDrawn = winner === "draw";
  // The winner's score is accented. On a draw, winner matches neither side, so both scores stay
  // muted.
  const score = (side: Side) => (
    <Txt kind="heading" align="right" tabular color={winner === side ? "accent" : "textMuted"}>
      {formatNumber(entry[`${side}_score`])}
    </Txt>
  );
  // The color that marks the winner and the order of the scores say nothing to a listener, so here
  // each score goes with its player's name.
  const told = (side: Side) => `${nameOf(battle, side)}: ${formatNumber(entry[`${side}_score`])}`;
  const line = `${chart.mode} ${chart.level} · ${winnerName(battle, winner)}`;
  // Title, mode with level and winner, then both scores are joined into one text, so the row can
  // be told as a whole.
  return (
    <View {...spoken([chart.title, line, told("player1"), told("player2")].join(". "))}>
      <ItemRow
        picture={
          <ChartCard
            song={chart}
            width={58}
            titleLines={1}
            state={isDrawn ? "drawn" : "face"}
            label={isDrawn ? "DRAW" : undefined}
          />
        }
        title={chart.title}
        line={line}
        right={
          <Column>
            {score("player1")}
            {score("player2")}
          </Column>
        }
      />
    </View>
  );
}
