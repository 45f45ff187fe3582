/*
 * Shows a player's finished matches below their totals, and the details of a pressed match in a
 * second sheet. The only state is the id of that match; the match itself is looked up in the given
 * list on each render. Closing the details just clears the id, so the history stays open beneath.
 */
import { useState } from "react";
import type { Id } from "@/api/address";
import type { TournamentMatch, TournamentPlayer } from "@/api/records/tournaments";
import { rungsOf } from "@/kit/tournament/matchFacts";
import { Avatar } from "@/ui/Avatar";
import { BottomSheet } from "@/ui/BottomSheet";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import { EmptyState } from "@/ui/states";
import { HistoryCard } from "./HistoryCard";
import { matchesPlayedBy, type Outcome, outcomeFor } from "./history";
import { MatchDetailSheet } from "./MatchDetailSheet";
import { WIN_COLOR } from "./matchResult";

type PlayerHistorySheetProps = {
  /** Opens the sheet. */
  player: TournamentPlayer | undefined;
  /**
   * The whole roster, since both the cards and the details look up names in it.
   */
  players: readonly TournamentPlayer[];
  /** Of the whole tournament. */
  matches: readonly TournamentMatch[];
  onClose: () => void;
};

/** What a player has done in a tournament. A match opens on top of it. */
export function PlayerHistorySheet(props: PlayerHistorySheetProps) {
  const { player, players, matches, onClose } = props;
  // Holding the id and not the match lets open details follow when the matches are loaded anew.
  const [openId, setOpenId] = useState<Id>();
  // Has to stay below useState, as hooks must run in every render, with or without a player.
  if (!player) return null;
  const played = matchesPlayedBy(player.id, matches);
  // Counted over all matches and not just those played. For somebody who played rungs 1 and 2 of
  // 5, rung 2 would otherwise be titled as the final.
  const rungs = rungsOf(matches).length;
  // The cards ask the same function, so the totals agree with their labels. A finished match
  // without a winner therefore counts among the losses.
  const outcomes = played.map((match) => outcomeFor(player.id, match));
  const count = (outcome: Outcome) => outcomes.filter((one) => one === outcome).length;
  const charts = played.reduce((sum, { played_songs }) => sum + (played_songs?.length ?? 0), 0);
  // Undefined until a card is pressed, and again if the match leaves the list; MatchDetailSheet
  // then draws nothing.
  const openMatch = matches.find(({ id }) => id === openId);
  return (
    <>
      <BottomSheet
        visible
        onClose={onClose}
        maxHeight="92%"
        icon={<Avatar square image={player.avatar} letterOf={player.name || "?"} size={48} />}
        eyebrow="MATCH HISTORY"
        title={player.name || "?"}
        subtitle={player.skill_title || undefined}
      >
        <Card>
          <Row gap="s">
            <Stat label="WINS" value={count("win")} color={WIN_COLOR} />
            <Stat label="LOSSES" value={count("loss")} color="danger" />
            <Stat label="SHARED" value={count("shared")} color="accent" />
            <Stat label="SONGS" value={charts} />
          </Row>
        </Card>
        {played.length === 0 && <EmptyState title="No completed matches yet." />}
        {played.map((match) => (
          <QuietBoundary key={match.id}>
            <HistoryCard
              match={match}
              player={player}
              players={players}
              totalGauntletMatches={rungs}
              onPress={() => setOpenId(match.id)}
            />
          </QuietBoundary>
        ))}
      </BottomSheet>
      <MatchDetailSheet
        match={openMatch}
        players={players}
        totalGauntletMatches={rungs}
        onClose={() => setOpenId(undefined)}
      />
    </>
  );
}
