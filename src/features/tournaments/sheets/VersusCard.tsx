/*
 * Sets the two players of a match side by side, with the outcome and the lead between them. The
 * totals come from scoreTotals and the winner from the match record, so the marked player needn't
 * be the one with the higher total. PlayerSide draws either side from what it is given and turns
 * its alignment round for the right one.
 */
import { StyleSheet } from "react-native";
import { isSameId } from "@/api/address";
import type { TournamentMatch, TournamentPlayer } from "@/api/records/tournaments";
import { isSharedWin } from "@/kit/tournament/matchFacts";
import { fmtNum } from "@/lib/figures";
import { Avatar } from "@/ui/Avatar";
import { Card } from "@/ui/Card";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { scoreTotals, WIN_COLOR } from "./matchResult";

type VersusCardProps = {
  match: TournamentMatch;
  /**
   * Undefined if the player isn't known, in which case the side reads "TBD".
   */
  player1?: TournamentPlayer;
  player2?: TournamentPlayer;
};

/** Both players with their totals, and who won. */
export function VersusCard({ match, player1, player2 }: VersusCardProps) {
  const totals = scoreTotals(match);
  // Stays undefined without totals, and no lead is shown. A lead of 0 is a real one and reads
  // "Tie"; 900 to 950 gives "+50", without telling whose it is.
  const lead = totals && Math.abs(totals.p1 - totals.p2);
  const isShared = isSharedWin(match);
  // A shared win is asked for first, so it goes before a recorded winner_id. With neither, the
  // pill only says "VS".
  const outcome = isShared ? "SHARED" : match.winner_id ? "WIN" : "VS";
  return (
    <Card>
      <Row gap="s" align="flex-start">
        <PlayerSide
          player={player1}
          total={totals?.p1}
          won={isShared || isSameId(match.winner_id, match.player1_id)}
        />
        <Column align="center" gap="xs" style={styles.middle}>
          <Pill color={isShared ? "accent" : match.winner_id ? WIN_COLOR : "textMuted"}>
            {outcome}
          </Pill>
          {lead !== undefined && (
            <Txt kind="small" weight="700" color="textMuted" tabular>
              {lead === 0 ? "Tie" : `+${fmtNum(lead)}`}
            </Txt>
          )}
        </Column>
        <PlayerSide
          player={player2}
          total={totals?.p2}
          won={isShared || isSameId(match.winner_id, match.player2_id)}
          isRight
        />
      </Row>
    </Card>
  );
}

type PlayerSideProps = {
  player?: TournamentPlayer;
  total?: number;
  /**
   * True on both sides for a shared win.
   */
  won: boolean;
  isRight?: boolean;
};

function PlayerSide({ player, total, won, isRight }: PlayerSideProps) {
  const color = won ? WIN_COLOR : "text";
  return (
    <Column fill gap="xs" align={isRight ? "flex-end" : "flex-start"}>
      <Avatar image={player?.avatar} letterOf={player?.name || "?"} size={56} />
      <Txt kind="heading" color={color} numberOfLines={1}>
        {player?.name || "TBD"}
      </Txt>
      {total !== undefined && (
        <Txt kind="heading" weight="800" color={color} tabular numberOfLines={1}>
          {fmtNum(total)}
        </Txt>
      )}
    </Column>
  );
}

/**
 * As high as the avatars, so that the pill is centred beside them although the row aligns its
 * children at the top.
 */
const styles = StyleSheet.create({ middle: { minHeight: 56, justifyContent: "center" } });
