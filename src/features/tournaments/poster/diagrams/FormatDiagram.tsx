/*
 * Picks the diagram that belongs to a format and centres it, hidden from screen readers. Formats
 * that differ only in detail share a diagram and tell it which one is meant.
 */
import { View } from "react-native";
import type { PhaseConfig } from "@/api/records/tournaments";
import { readWhole } from "@/lib/numbers";
import { BracketDiagram } from "./BracketDiagram";
import { GauntletDiagram } from "./GauntletDiagram";
import type { DiagramPlayer } from "./PlayerNode";
import { PoolsDiagram } from "./PoolsDiagram";
import { RoundRobinDiagram } from "./RoundRobinDiagram";
import { TimedSessionDiagram } from "./TimedSessionDiagram";

type FormatDiagramProps = {
  /**
   * Any string, not a closed set, so the switch needs its default.
   */
  format: string;
  players: readonly DiagramPlayer[];
  config: PhaseConfig;
};

/** The shape of a format, filled with the players. It tells no results. */
export const FormatDiagram = (props: FormatDiagramProps) => (
  <View aria-hidden style={{ alignItems: "center", justifyContent: "center" }}>
    {diagramOf(props)}
  </View>
);

function diagramOf({ format, players, config }: FormatDiagramProps) {
  switch (format) {
    case "round_robin":
      return <RoundRobinDiagram players={players} />;
    case "gauntlet":
      return <GauntletDiagram players={players} />;
    case "single_elim":
      return <BracketDiagram players={players} />;
    case "double_elim":
      return <BracketDiagram players={players} double />;
    case "pools":
      // `||` also turns a count of 0 into 4. `poolsOf` then draws no more than four: a count of 6
      // gives 4 pools.
      return <PoolsDiagram players={players} poolCount={readWhole(config.pool_count) || 4} />;
    case "hour_of_power":
    // Both get the same clock; the format sets its colour and its caption.
    case "b15":
      return <TimedSessionDiagram format={format} />;
    // An unknown format leaves the frame empty, and the card around it still stands.
    default:
      return null;
  }
}
