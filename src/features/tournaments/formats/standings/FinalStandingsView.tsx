/*
 * Turns the facts of a tournament into placings and shows them as a podium with one or two panels
 * below. Gauntlet and round robin placings each get a panel; the final placings are listed in full
 * only when there are neither. A press on any of them goes through one handler that finds the
 * player.
 */
import { isSameId } from "@/api/address";
import type {
  Tournament,
  TournamentMatch,
  TournamentPhase,
  TournamentPlacing,
  TournamentPlayer,
} from "@/api/records/tournaments";
import { Column } from "@/ui/Row";
import { TournamentEmptyPanel } from "../TournamentEmptyPanel";
import { Podium } from "./Podium";
import { getTournamentPlacings } from "./placings";
import { StandingsPanel } from "./StandingsPanel";

type FinalStandingsViewProps = {
  tournament: Tournament;
  phases: readonly TournamentPhase[];
  players: readonly TournamentPlayer[];
  /** Of all phases. */
  matches: readonly TournamentMatch[];
  onPlayerPress: (player: TournamentPlayer) => void;
};

/** How a tournament ended: the first three, then everybody. */
export function FinalStandingsView({ onPlayerPress, ...facts }: FinalStandingsViewProps) {
  const { final, gauntlet, roundRobin } = getTournamentPlacings(facts);
  if (final.length === 0 && gauntlet.length === 0 && roundRobin.length === 0) {
    return <TournamentEmptyPanel format="trophy" title="No final standings yet" />;
  }
  // A placing carries just the player's id, while the caller wants the whole record. If the roster
  // has no such player, the press does nothing.
  const openPlayer = ({ player_id }: TournamentPlacing) => {
    const player = facts.players.find(({ id }) => isSameId(id, player_id));
    if (player) onPlayerPress(player);
  };
  // Past the check above at least one list has entries, so the panel that stands in for the other
  // two can't be empty.
  return (
    <Column gap="l">
      {final.length > 0 && <Podium placings={final} onPlayerPress={openPlayer} />}
      {gauntlet.length > 0 && (
        <StandingsPanel
          title="GAUNTLET — FINAL ORDER"
          placings={gauntlet}
          variant="gauntlet"
          onPlayerPress={openPlayer}
        />
      )}
      {roundRobin.length > 0 && (
        <StandingsPanel
          title="ROUND ROBIN — SEEDING"
          placings={roundRobin}
          variant="roundRobin"
          onPlayerPress={openPlayer}
        />
      )}
      {gauntlet.length === 0 && roundRobin.length === 0 && (
        <StandingsPanel
          title="FINAL STANDINGS"
          placings={final}
          variant="roundRobin"
          onPlayerPress={openPlayer}
        />
      )}
    </Column>
  );
}
