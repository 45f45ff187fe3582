/*
 * Lays out a battle around one table that shows one of three things: the final result, the chart
 * waiting for its scores, or the stage for the next draw. Which one it is follows from the
 * standing, worked out anew from the battle on each render. The stages send their moves up through
 * run, and the kind of the pending move goes back down to lock their controls. Somebody who is not
 * the host gets the same table without the handlers, and the stages then show a waiting line
 * instead.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet } from "react-native";
import type { Duel } from "@/api/records/battles";
import { Felt } from "@/kit/cards/Felt";
import { VersusPlate } from "@/kit/cards/VersusPlate";
import { errorText } from "@/lib/errors";
import { HeaderRight } from "@/shell/HeaderRight";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { space } from "@/ui/scale";
import { ErrorLine, Notice } from "@/ui/states";
import { BattleVisibility } from "../BattleVisibility";
import { gamesOf, isHost, nameOf, seriesLine, standingOf } from "../battle";
import type { PlayMode } from "../playModes";
import { type Move, useChangeVisibility, useMove } from "../queries";
import { DrawStage } from "./DrawStage";
import { EndButton } from "./EndButton";
import { FinalResult } from "./FinalResult";
import { RoundHistory } from "./RoundHistory";
import { RoundStage } from "./RoundStage";

/**
 * Typed by the kinds of Move, so a new kind does not compile until it has its own words here.
 */
const failures: Record<Move["kind"], string> = {
  draw: "Could not draw a chart.",
  score: "Could not record this result.",
  return: "Could not return this chart to the deck.",
  end: "Could not end this battle.",
};

/** The chart that a move is about, if any. */
const entryOf = (move: Move) => ("entry" in move ? move.entry : undefined);

type BattleRoomProps = {
  id: string;
  battle: Duel;
  /**
   * Just the starting value of the level; a later change of this prop does not move the stepper.
   */
  firstLevel: number;
  /** Below the table, so that nothing moves under a finger when a poll fails. */
  children: ReactNode;
};

export function BattleRoom({ id, battle, firstLevel, children }: BattleRoomProps) {
  const { user } = useAuth();
  const [level, setLevel] = useState(firstLevel);
  // Level and mode live here because DrawStage is unmounted while a chart waits for its scores;
  // kept there, the host's choice would be lost after each draw.
  const [mode, setMode] = useState<PlayMode>("both");
  // Only where a chart was drawn is it dealt; all others see it lie there.
  const [isDealtHere, setIsDealtHere] = useState(false);
  const move = useMove(id);
  const visibility = useChangeVisibility(id);

  const standing = standingOf(battle);
  const { waiting, scored, p1Wins, p2Wins, isOver } = standing;
  // With two charts scored, the next is round 3. A waiting chart shows its own played_order
  // instead, unless that is missing or zero.
  const round = scored.length + 1;
  const runs = isHost(battle, user?.id);
  // The input outlives the request, as the failure below reads it, so without the isPending check
  // the controls would stay locked after an error.
  const running = move.isPending ? move.input?.kind : undefined;
  // A failure ends with the chart that it was about, and with the battle: what timed out may have arrived.
  const failed =
    !isOver && move.error && move.input && entryOf(move.input) === waiting?.id && move.input;

  // Each move sets the flag again, so after a score or a return, a chart that somebody else draws
  // is not dealt with an animation here.
  function run(next: Move, onDone?: () => void) {
    // A poll may bring the card before the answer does.
    setIsDealtHere(next.kind === "draw");
    move.write(next, onDone);
  }

  const askToEnd = () =>
    confirmAction(
      "End this battle?",
      `${nameOf(battle, "player1")} ${p1Wins}–${p2Wins} ${nameOf(battle, "player2")}. The result will be final.`,
      () => run({ kind: "end" }),
      { confirmLabel: "End battle" },
    );
  // The battle can be ended between two charts and after at least one result; a waiting chart has
  // to be scored or returned first.
  const canEnd = runs && !isOver && !waiting && scored.length > 0;

  // RoundStage is keyed by the entry, so another chart mounts a new stage, and the flag for
  // dealing is taken up afresh. The failure notice compares entries: a failed draw has none and
  // shows while no chart waits, but once a poll brings chart 7, undefined no longer equals 7 and
  // the notice goes.
  return (
    <>
      {canEnd && (
        <HeaderRight>
          <EndButton running={running} onPress={askToEnd} />
        </HeaderRight>
      )}
      <BattleVisibility
        isPublic={battle.is_public === 1}
        onChange={runs ? (isPublic) => visibility.write(isPublic, move.forgetError) : undefined}
        saving={visibility.isPending}
      />
      {visibility.error && (
        <ErrorLine error={visibility.error} fallback="Could not update visibility. Try again." />
      )}
      <Felt style={styles.table}>
        <VersusPlate
          player1={{ name: nameOf(battle, "player1"), avatar: battle.player1_avatar }}
          player2={{ name: nameOf(battle, "player2"), avatar: battle.player2_avatar }}
          p1Wins={p1Wins}
          p2Wins={p2Wins}
          bestOf={gamesOf(battle, standing)}
          subtitle={seriesLine(battle, standing)}
        />
        {isOver && <FinalResult battle={battle} standing={standing} />}
        {!isOver && waiting && (
          <RoundStage
            key={waiting.id}
            battle={battle}
            entry={waiting}
            round={Number(waiting.played_order) || round}
            isFirst={standing.isFirst}
            isDealtHere={isDealtHere}
            onMove={runs ? run : undefined}
            running={running}
          />
        )}
        {!isOver && !waiting && (
          <DrawStage
            battle={battle}
            round={round}
            level={level}
            setLevel={setLevel}
            mode={mode}
            setMode={setMode}
            onMove={runs ? run : undefined}
            running={running}
          />
        )}
      </Felt>
      {failed && (
        <Notice
          text={errorText(move.error, failures[failed.kind])}
          action={<Button small variant="dangerText" label="Dismiss" onPress={move.forgetError} />}
        />
      )}
      {children}
      <RoundHistory battle={battle} scored={scored} />
    </>
  );
}

const styles = StyleSheet.create({
  table: {
    minHeight: 430,
    marginHorizontal: -space.l,
    paddingHorizontal: space.l + space.xs,
    paddingVertical: space.xl,
    gap: space.xl,
  },
});
