/*
 * Shows how a match ended, with the winner's name or the note that it was a draw, and offers the
 * way back when the match belongs to a tournament.
 */
import { isSameId } from "@/api/address";
import type { TournamentMatchDetail } from "@/api/records/tournaments";
import { isSharedWin } from "@/kit/tournament/matchFacts";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Txt } from "@/ui/Txt";

type FinalResultProps = { match: TournamentMatchDetail; onBack: () => void };

export function FinalResult({ match, onBack }: FinalResultProps) {
  const { player1, player2, player1_id, winner_id, tournament_id } = match;
  // Asked before the winner in both texts below, because a draw has no name to show.
  const isShared = isSharedWin(match);
  const winner = isSameId(winner_id, player1_id) ? player1 : player2;
  // A winner without a name is shown as a dash. Comparing tournament_id with null leaves the
  // button out for a match that stands alone.
  return (
    <>
      <Card>
        <Txt kind="eyebrow" color="textMuted" align="center">
          {isShared ? "RECORDED AS A DRAW" : "FINAL"}
        </Txt>
        <Txt kind="display" color="accent" align="center">
          {isShared ? "No winner" : winner?.name || "—"}
        </Txt>
      </Card>
      {tournament_id != null && <Button large label="Back to the tournament" onPress={onBack} />}
    </>
  );
}
