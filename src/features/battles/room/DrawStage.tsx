/*
 * Shows the face-down side of a round: the deck, and for the host the choice of level and mode
 * with the button that draws. Nothing is stored here; level and mode belong to the room, and the
 * draw leaves through onMove. Any running move locks the controls, but the deck and the button
 * look busy just for a draw.
 */
import type { Duel } from "@/api/records/battles";
import { SectionRule } from "@/kit/cards/SectionRule";
import { Button } from "@/ui/Button";
import { Column } from "@/ui/Row";
import { DealStage } from "../deal/DealStage";
import { LevelStepper } from "../LevelStepper";
import { PlayModeChoice } from "../PlayModeChoice";
import { type PlayMode, playModeOf, playModes } from "../playModes";
import type { Move } from "../queries";
import { WaitingForHost } from "./WaitingForHost";

type DrawStageProps = {
  battle: Duel;
  round: number;
  level: number;
  setLevel: (level: number) => void;
  /** The next chart's, where the battle allows both. */
  mode: PlayMode;
  setMode: (mode: PlayMode) => void;
  /** Missing for everybody but the host. */
  onMove?: (move: Move) => void;
  running?: Move["kind"];
};

/** Between two charts: the next one is still in the deck. */
export function DrawStage(props: DrawStageProps) {
  const { battle, round, level, setLevel, mode, setMode, onMove, running } = props;
  const allowed = playModeOf(battle.mode);
  // The battle's own mode wins unless it allows both. In a battle of singles the room's mode may
  // still be "both", its starting value, yet the draw asks for singles; the choice is hidden then,
  // so the two cannot seem to disagree.
  const { draw } = playModes[allowed === "both" ? mode : allowed];
  return (
    <Column gap="l">
      <SectionRule label={`ROUND ${round}`} right={`LV ${level}`} />
      <DealStage width={176} pending={running === "draw"} />
      {onMove ? (
        <Column gap="m">
          {allowed === "both" && (
            <PlayModeChoice value={mode} onChange={setMode} disabled={!!running} />
          )}
          <LevelStepper unit="LV" value={level} onChange={setLevel} disabled={!!running} />
          <Button
            large
            icon="arrow.triangle.2.circlepath"
            label={`Draw round ${round}`}
            busy={running === "draw"}
            disabled={!!running}
            onPress={() => onMove({ kind: "draw", level, mode: draw })}
          />
        </Column>
      ) : (
        <WaitingForHost text="Waiting for the host to draw the next chart." />
      )}
    </Column>
  );
}
