/*
 * Shows the round in play and changes with its status. While it is PICKING, both slots stay sealed
 * and the viewer gets pickers for the teams they may choose for, or a waiting line. Once it is
 * REVEALED, the slots open and the operator gets the console for the result, while others are told
 * to wait. The component keeps no state of its own: each control passes the round, and the team
 * where needed, to the shared battle actions.
 */
import { StyleSheet, View } from "react-native";
import type { TeamBattleRound, TeamBattleState } from "@/api/records/teamBattle";
import { ChartCard } from "@/kit/cards/ChartCard";
import { Button } from "@/ui/Button";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { pickingTeams, selectionOf, viewerRole } from "./battle";
import { ResultConsole } from "./ResultConsole";
import { SealedSlot } from "./SealedSlot";
import { Stage } from "./Stage";
import { nearBlack, sidesOf } from "./sides";
import { TeamPicker } from "./TeamPicker";
import type { BattleActions } from "./useBattleActions";

type LiveRoundProps = { state: TeamBattleState; round: TeamBattleRound; actions: BattleActions };

/** The game in play: its chart, both picks, and what the viewer can do about them. */
export function LiveRound({ state, round, actions }: LiveRoundProps) {
  const sides = sidesOf(state.teams);
  const [left, right] = sides;
  const isOperator = viewerRole(state) === "operator";
  // Anything other than PICKING opens both slots at once, so one side's pick is never revealed
  // here before the other's.
  const isPicking = round.status === "PICKING";
  const mayUnlock = isOperator && round.status !== "COMPLETED";
  // Only locked picks can be unlocked, and only by the operator. This does not depend on the
  // picking phase, so the buttons also show after the reveal, until the round is completed. For
  // other viewers the list is empty and the whole row disappears.
  const unlockable = mayUnlock ? sides.filter(({ team }) => selectionOf(round, team)?.locked) : [];
  return (
    <Stage tints={sides.map(({ tint }) => tint)} style={styles.stage}>
      <Row justify="space-between" gap="s">
        <Txt kind="eyebrow" color="accent" style={styles.heading}>
          {headingOf(round)}
        </Txt>
        {isOperator ? (
          <Button
            small
            variant="danger"
            label="VOID"
            accessibilityLabel="Void this round"
            onPress={() => actions.discardActive(round)}
          />
        ) : (
          <Txt kind="caption" color="textMuted" align="right" style={styles.rule}>
            Each player enters once per set
          </Txt>
        )}
      </Row>
      <Chart round={round} />
      <Row gap="s" align="stretch">
        {sides.map((side) => (
          <SealedSlot
            key={side.team.id}
            side={side}
            selection={selectionOf(round, side.team)}
            revealed={!isPicking}
          />
        ))}
        {left && right && (
          <View style={styles.versus}>
            <Txt kind="label" weight="900" allowFontScaling={false}>
              VS
            </Txt>
          </View>
        )}
      </Row>
      {unlockable.length > 0 && (
        <Row gap="s">
          {unlockable.map(({ team, code }) => (
            <Button
              key={team.id}
              fill
              variant="secondary"
              label={`UNLOCK ${code}`}
              onPress={() => actions.unlock(round, team)}
            />
          ))}
        </Row>
      )}
      {isPicking && <Picking state={state} round={round} actions={actions} />}
      {round.status === "REVEALED" &&
        (isOperator ? (
          <ResultConsole
            key={round.id}
            round={round}
            sides={sides}
            busy={actions.isBusy}
            onRecord={(result) => actions.record(round, result)}
            onReset={() => actions.reset(round)}
          />
        ) : (
          <Column gap="xs" align="center">
            <Txt kind="eyebrow" color="accent">
              MATCHUP LOCKED
            </Txt>
            <Txt kind="title" align="center">
              Players to the pads.
            </Txt>
            <Txt kind="small" color="textMuted" align="center">
              The operator will post the result when the chart is finished.
            </Txt>
          </Column>
        ))}
    </Stage>
  );
}

/**
 * Set 2 and game 3 give "SET 2 · GAME 3 · SEALED PICKS". If either number is missing or 0, the
 * plain round number takes their place. A Co-op closer is named as such in both phases, so its
 * heading doesn't tell whether the picks are still sealed.
 */
function headingOf(round: TeamBattleRound) {
  const { set_number, game_number, round_number, is_coop_closer, status } = round;
  const place =
    set_number && game_number ? `SET ${set_number} · GAME ${game_number}` : `ROUND ${round_number}`;
  const phase = status === "PICKING" ? "SEALED PICKS" : "MATCHUP REVEALED";
  return `${place} · ${is_coop_closer ? "CO-OP CLOSER" : phase}`;
}

/**
 * Works without a chart too: mode then falls back to "Chart" and the line reads "CHART · LEVEL —".
 * For CoOp the level is the number of players and is worded that way. The hint about hidden
 * opponents belongs to the picking phase only.
 */
function Chart({ round: { chart, status } }: Pick<LiveRoundProps, "round">) {
  const { mode = "Chart", level, title, artist } = chart ?? {};
  return (
    <Column gap="xs" align="center">
      <ChartCard song={chart} state="live" width={250} titleLines={2} />
      <Txt kind="eyebrow" color="accent" align="center" style={styles.mode}>
        {mode === "CoOp"
          ? `CO-OP · ${level} PLAYERS`
          : `${mode.toUpperCase()} · LEVEL ${level ?? "—"}`}
      </Txt>
      <Txt kind="title" align="center" numberOfLines={2}>
        {title}
      </Txt>
      {!!artist && (
        <Txt kind="small" color="textMuted" align="center" numberOfLines={1}>
          {artist}
        </Txt>
      )}
      {status === "PICKING" && (
        <Txt kind="small" color="textMuted" align="center">
          Both sides see the chart. Your opponent stays hidden until both teams confirm.
        </Txt>
      )}
    </Column>
  );
}

/**
 * Offers one picker for each team that pickingTeams grants this viewer, which can be none, one or
 * both. Without any, a team member is told that the captain decides, and everyone else reads a
 * neutral line.
 */
function Picking({ state, round, actions }: LiveRoundProps) {
  const teams = pickingTeams(state);
  if (teams.length === 0) {
    return (
      <Txt kind="label" color="textMuted" align="center">
        {viewerRole(state) === "member"
          ? "Your captain makes the call — the pick appears here once both sides confirm."
          : "Both teams are choosing behind the seal."}
      </Txt>
    );
  }
  // Going through sidesOf keeps the pickers in the same order as the slots above. The filter
  // compares team objects, so pickingTeams must return those of this same state. The round id in
  // the key makes a new round start with fresh pickers, so nothing half chosen carries over from
  // the last game.
  return sidesOf(state.teams)
    .filter(({ team }) => teams.includes(team))
    .map((side) => (
      <TeamPicker
        key={`${round.id} ${side.team.id}`}
        side={side}
        selection={selectionOf(round, side.team)}
        busy={actions.isBusy}
        coop={!!round.is_coop_closer}
        onSelect={(playerId, partnerId) => actions.field(round, side.team, playerId, partnerId)}
        onLock={() => actions.lock(round, side.team)}
      />
    ));
}

/**
 * The VS badge lies over the gap between the two slots. Its negative margins are half its 44 point
 * size, which puts its centre and not its corner at 50%, so size and margins must change together.
 */
const styles = StyleSheet.create({
  stage: { gap: space.l, padding: space.m },
  heading: { flexShrink: 1 },
  rule: { maxWidth: 130 },
  mode: { paddingTop: space.s },
  versus: {
    position: "absolute",
    top: "50%",
    left: "50%",
    width: 44,
    height: 44,
    marginTop: -22,
    marginLeft: -22,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
    borderWidth: 1,
    borderColor: "#5B6A62",
    backgroundColor: nearBlack,
    transform: [{ rotate: "-10deg" }],
  },
});
