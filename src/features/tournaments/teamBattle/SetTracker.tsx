/*
 * Shows a row of chips, one for each set of the battle, with its score, a dot for each game and a
 * mark for sudden death. The sides are worked out once for the whole row, and each chip matches
 * set and round winners to them by id. Everything is derived from the battle state on each render.
 */
import { StyleSheet, View } from "react-native";
import { isSameId } from "@/api/address";
import type { TeamBattleSet, TeamBattleState } from "@/api/records/teamBattle";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import { type Theme, themes } from "@/ui/themes";
import { gamesOf } from "./battle";
import { inkOfSide, type Side, sidesOf } from "./sides";

/** The sets so far, each with its games. */
export function SetTracker({ state }: { state: TeamBattleState }) {
  const sides = sidesOf(state.teams);
  // A score needs two sides to compare, so nothing is drawn before both teams and at least one set
  // exist.
  if (sides.length < 2 || state.sets.length === 0) return null;
  return (
    <Row gap="s" wrap align="stretch">
      {state.sets.map((set) => (
        <SetChip key={set.set_number} set={set} state={state} sides={sides} />
      ))}
    </Row>
  );
}

type SetChipProps = { set: TeamBattleSet; state: TeamBattleState; sides: readonly Side[] };

/**
 * Taken from the dark theme whatever theme is on. It fills the dot of a completed game that
 * neither side won.
 */
const drawnGrey = themes.dark.textMuted;

function SetChip({ set, state, sides }: SetChipProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const winner = sides.find(({ team }) => isSameId(team.id, set.winner_team_id));
  // A set with a winner isn't open even while its number is still the active one, so the winner's
  // border and the open style never meet on one chip.
  const isOpen = !winner && set.set_number === state.active_set_number;
  // Keeps a place for each id, with undefined where no round is found. The positions therefore
  // still match game_round_ids, which gives the dots their keys.
  const rounds = set.game_round_ids.map((id) => state.rounds.find((each) => isSameId(each.id, id)));
  // In the order of the sides: 2 games against 1 reads "2–1".
  const score = sides.map(({ team }) => gamesOf(set, team)).join("–");
  const ink = winner ? inkOfSide(theme, winner, winner.sideColor) : isOpen ? "accent" : "textMuted";
  // The parts that don't apply are falsy and get filtered out, which leaves for example "Set 2,
  // 2–1, in play".
  return (
    <Card
      small
      padded={false}
      {...spoken(
        [
          `Set ${set.set_number}, ${rounds.length > 0 ? score : "not begun"}`,
          winner && `${winner.name} won`,
          isOpen && "in play",
          set.needs_sudden_death && "sudden death",
        ]
          .filter(Boolean)
          .join(", "),
      )}
      style={[styles.chip, winner && { borderColor: winner.sideColor }, isOpen && styles.open]}
    >
      <Txt kind="eyebrow" color={ink}>
        SET {set.set_number}
      </Txt>
      <Txt kind="heading" tabular>
        {rounds.length > 0 ? score : "·"}
      </Txt>
      <Row wrap justify="center" style={styles.dots}>
        {rounds.map((round, game) => {
          const isPlayed = round?.status === "COMPLETED";
          const taker = sides.find(({ team }) => isSameId(team.id, round?.winner_team_id));
          // No taker means no side matched the round's winner. The colour is only used once the
          // game is completed, so an unplayed dot stays hollow.
          const color = taker?.sideColor ?? drawnGrey;
          return (
            <View
              key={set.game_round_ids[game]}
              style={[styles.dot, isPlayed && { borderColor: color, backgroundColor: color }]}
            />
          );
        })}
      </Row>
      {!!set.needs_sudden_death && (
        <Txt kind="caption" weight="800" color="amber" align="center">
          SUDDEN DEATH
        </Txt>
      )}
    </Card>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    chip: {
      flexGrow: 1,
      minWidth: 96,
      alignItems: "center",
      padding: space.s,
    },
    open: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    dots: { gap: space.xs, minHeight: 8 },
    dot: {
      width: 8,
      height: 8,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.borderStrong,
    },
  });
