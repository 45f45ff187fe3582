/*
 * Lays out the operator's view of both teams and of the players who have no team yet. The whole
 * props object is passed on to the team columns and the unplaced rows, which report each tap
 * through the callbacks with a team id and a player id. Nothing is kept here: a player moves from
 * the list to a column when a new state arrives with the changed members.
 */
import { StyleSheet, View } from "react-native";
import { type Id, isSameId } from "@/api/address";
import type { TeamBattleMember, TeamBattleState } from "@/api/records/teamBattle";
import type { TournamentPlayer } from "@/api/records/tournaments";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconButton } from "@/ui/IconButton";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { nameOf, starredName } from "./battle";
import { PlayerPortrait } from "./PlayerPortrait";
import { inkOfSide, type Side, sidesOf } from "./sides";

type SetupBoardProps = {
  state: TeamBattleState;
  /** The tournament's roster. Missing until it is known. */
  players?: readonly TournamentPlayer[];
  /**
   * Blocks placing, removing and appointing while a change is under way. The button that opens the
   * roster stays usable.
   */
  busy: boolean;
  /**
   * Takes the player's id as a string, unlike the two callbacks below. Unplaced converts it before
   * the call.
   */
  onAssign: (teamId: Id, playerId: string) => void;
  onRemove: (teamId: Id, playerId: Id) => void;
  onAppoint: (teamId: Id, playerId: Id, name: string) => void;
  onManageRoster: () => void;
};

/** Where the operator places players on the teams and appoints captains. */
export function SetupBoard(props: SetupBoardProps) {
  const { state, players } = props;
  const sides = sidesOf(state.teams);
  // Stays undefined while the roster is unknown, so neither a message nor a row appears under the
  // heading. Ids are compared with isSameId, against the members of both teams.
  const unplaced = players?.filter(
    ({ id }) => !sides.some(({ team }) => team.members.some((member) => isSameId(member.id, id))),
  );
  // An empty list of unplaced players has two meanings, told apart by the length of the roster:
  // with no players at all the operator is asked to add some, otherwise everybody has a side.
  return (
    <Card
      eyebrow="BATTLE SETUP"
      title="Build two teams of four"
      description="The first chart draw locks both rosters for the night."
    >
      <Button label="Manage players" variant="secondary" onPress={props.onManageRoster} />
      <Row gap="s" align="stretch">
        {sides.map((side) => (
          <TeamColumn key={side.team.id} side={side} {...props} />
        ))}
      </Row>
      <Txt kind="eyebrow" color="textDim">
        UNASSIGNED ROSTER
      </Txt>
      {unplaced?.length === 0 && (
        <Txt kind="small" color="textMuted">
          {players?.length
            ? "Every tournament player has a side."
            : "Add the eight Tavoro players first, then place each one on a side."}
        </Txt>
      )}
      {unplaced?.map((player) => (
        <Unplaced key={player.id} player={player} sides={sides} {...props} />
      ))}
    </Card>
  );
}

/**
 * One team's members, followed by dashed places up to the team size. Tapping a name asks for that
 * member as captain, and the cross removes the member.
 */
function TeamColumn({ side, state, busy, onRemove, onAppoint }: SetupBoardProps & { side: Side }) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const { id, members } = side.team;
  // With a team size of 4 and 3 members, one place is open. A missing size counts as 0, a size
  // above 12 is cut to 12, and a team with more members than its size gets 0 instead of a negative
  // number.
  const open = Math.max(0, Math.min(state.rules.team_size || 0, 12) - members.length);
  // The star in the visible name isn't enough for a screen reader, so the label says in words who
  // is captain and what a tap on anybody else does.
  const spokenName = (member: TeamBattleMember) =>
    member.is_captain ? `${nameOf(member)} is the captain` : `Make ${nameOf(member)} captain`;
  // The open places go on counting after the members: with 3 members, the first one reads "PLAYER
  // 4".
  return (
    <View style={[styles.team, { borderColor: side.color }]}>
      <View style={styles.head}>
        <Txt kind="label" weight="900" color={inkOfSide(theme, side, side.color)}>
          {side.code}
        </Txt>
        <Txt kind="caption" color="textMuted" numberOfLines={1}>
          {side.name}
        </Txt>
      </View>
      {members.map((member) => (
        <Row key={member.id} gap="xs">
          <PlayerPortrait player={member} size={34} />
          <Press
            label={spokenName(member)}
            disabled={busy}
            onPress={() => onAppoint(id, member.id, nameOf(member))}
            style={styles.name}
          >
            <Txt kind="small" weight="700" numberOfLines={1}>
              {starredName(member)}
            </Txt>
          </Press>
          <IconButton
            icon="xmark"
            label={`Remove ${nameOf(member)}`}
            size={14}
            box={28}
            disabled={busy}
            onPress={() => onRemove(id, member.id)}
          />
        </Row>
      ))}
      {Array.from({ length: open }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the places have nothing but their number
        <View key={`open ${place}`} style={styles.open}>
          <Txt kind="caption" color="textDim">
            PLAYER {members.length + place + 1}
          </Txt>
        </View>
      ))}
    </View>
  );
}

type UnplacedProps = SetupBoardProps & { player: TournamentPlayer; sides: readonly Side[] };

/**
 * One player without a team, with a button for each side. Both buttons stay in the row when a team
 * is full, so the columns of buttons keep their places.
 */
function Unplaced({ player, sides, state, busy, onAssign }: UnplacedProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <Row gap="s">
      <PlayerPortrait player={player} size={36} />
      <Column fill>
        <Txt kind="label" numberOfLines={1}>
          {nameOf(player)}
        </Txt>
      </Column>
      {sides.map((side) => {
        // Full is judged for each side by itself. With a size of 4, a team of 4 blocks its button
        // while a team of 3 still takes the player.
        const isFull = side.team.members.length >= state.rules.team_size;
        return (
          <Press
            key={side.team.id}
            label={`Place ${nameOf(player)} on ${side.name}`}
            disabled={busy || isFull}
            onPress={() => onAssign(side.team.id, String(player.id))}
            style={[styles.side, { borderColor: side.color }, (busy || isFull) && styles.off]}
          >
            <Txt kind="small" weight="900" color={inkOfSide(theme, side, side.color)}>
              {side.code}
            </Txt>
          </Press>
        );
      })}
    </Row>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    team: {
      flex: 1,
      minWidth: 0,
      gap: space.s,
      paddingVertical: space.s,
      paddingHorizontal: space.xs,
      borderRadius: radius.m,
      borderWidth: 1,
    },
    head: { paddingHorizontal: space.xs },
    name: { flex: 1, minHeight: touchSize, justifyContent: "center" },
    open: {
      minHeight: touchSize,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.s,
      borderWidth: 1,
      borderStyle: "dashed",
      borderColor: theme.borderStrong,
    },
    side: {
      minWidth: 52,
      minHeight: touchSize,
      alignItems: "center",
      justifyContent: "center",
      paddingHorizontal: space.s,
      borderRadius: radius.m,
      borderWidth: 1,
    },
    off: { opacity: 0.35 },
  });
