/*
 * Shows the players of a tournament as a card of pressable rows, or a short empty panel when there
 * are none. The rows come in the order that sortRoster gives, and a press hands the whole player
 * back to the caller. Whether there is a column for seeds is decided once for the whole list and
 * passed to each row, so that the names stay in line with each other.
 */
import { StyleSheet } from "react-native";
import type { TournamentPlayer } from "@/api/records/tournaments";
import { PersonRow } from "@/kit/people/PersonRow";
import { seedOf } from "@/kit/tournament/matchFacts";
import { readNumber, readWhole } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { TournamentEmptyPanel } from "../formats/TournamentEmptyPanel";
import { WIN_COLOR } from "../sheets/matchResult";
import { sortRoster } from "./roster";

type TournamentRosterProps = {
  players: readonly TournamentPlayer[];
  onPlayerPress: (player: TournamentPlayer) => void;
};

export function TournamentRoster({ players, onPlayerPress }: TournamentRosterProps) {
  if (!players.length) return <TournamentEmptyPanel title="No players yet." />;
  // One player with a seed is enough to give every row the column. With seeds 1, 2 and none, the
  // third row still gets it, but empty; sortRoster counts the missing seed as 999 and puts that
  // player last.
  const isSeeded = players.some(seedOf);
  return (
    <Card padded={false}>
      <InTurn>
        {sortRoster(players).map((player) => (
          <PlayerRow
            key={player.id}
            player={player}
            isSeeded={isSeeded}
            onPress={() => onPlayerPress(player)}
          />
        ))}
      </InTurn>
    </Card>
  );
}

type PlayerRowProps = {
  player: TournamentPlayer;
  /** Somebody on the roster has a seed. */
  isSeeded: boolean;
  onPress: () => void;
};

function PlayerRow({ player, isSeeded, onPress }: PlayerRowProps) {
  const { name, avatar, skill_title, wins, losses } = player;
  // Only a value above zero gets a line of its own, so a player with 0 points shows just wins and
  // losses.
  const points = readNumber(player.points);
  return (
    <PersonRow
      wide
      person={{ username: name, avatar }}
      name={name || "?"}
      fallback="letter"
      line={skill_title ?? undefined}
      left={
        isSeeded && (
          <Txt kind="label" color="textDim" align="center" tabular style={styles.seed}>
            {seedOf(player)}
          </Txt>
        )
      }
      right={
        <Column align="flex-end">
          <Txt kind="small" weight="700" color="textMuted" tabular>
            <Txt kind="small" weight="700" color={WIN_COLOR}>
              {readWhole(wins)}W
            </Txt>
            {" · "}
            <Txt kind="small" weight="700" color="danger">
              {readWhole(losses)}L
            </Txt>
          </Txt>
          {points > 0 && (
            <Txt kind="caption" color="textMuted" tabular>
              {points} pts
            </Txt>
          )}
        </Column>
      }
      onPress={onPress}
    />
  );
}

/**
 * The minimum width holds the column open for a player without a seed.
 */
const styles = StyleSheet.create({ seed: { minWidth: 20 } });
