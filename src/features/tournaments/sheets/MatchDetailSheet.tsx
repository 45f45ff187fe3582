import type { TournamentMatch, TournamentPlayer } from "@/api/records/tournaments";
import { buildPlayerMap } from "@/kit/tournament/matchFacts";
import { BottomSheet } from "@/ui/BottomSheet";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { EmptyState } from "@/ui/states";
import { matchTitle } from "./matchResult";
import { PlayedChartRow } from "./PlayedChartRow";
import { VersusCard } from "./VersusCard";

type MatchDetailSheetProps = {
  /** Opens the sheet. */
  match: TournamentMatch | undefined;
  players: readonly TournamentPlayer[];
  /** How many rungs the whole tournament has, which tells the last one. */
  totalGauntletMatches: number;
  onClose: () => void;
};

/** How a match went, chart by chart. */
export function MatchDetailSheet(props: MatchDetailSheetProps) {
  const { match, players, totalGauntletMatches, onClose } = props;
  if (!match) return null;
  const playerMap = buildPlayerMap(players);
  const player1 = playerMap.get(match.player1_id);
  const player2 = playerMap.get(match.player2_id);
  const charts = match.played_songs ?? [];
  return (
    <BottomSheet
      visible
      onClose={onClose}
      maxHeight="92%"
      eyebrow="MATCH DETAIL"
      title={matchTitle(match, totalGauntletMatches, "Gauntlet Step")}
    >
      <VersusCard match={match} player1={player1} player2={player2} />
      {charts.length === 0 && <EmptyState title="No song details were saved for this match." />}
      {charts.map((chart, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a chart may be played twice, and its place never changes
        <QuietBoundary key={index}>
          <PlayedChartRow
            place={index + 1}
            chart={chart}
            match={match}
            names={[player1?.name || "P1", player2?.name || "P2"]}
          />
        </QuietBoundary>
      ))}
    </BottomSheet>
  );
}
