/*
 * Sets up to eight players on a ring and draws a line between every two of them.
 */
import Svg, { Line } from "react-native-svg";
import { useFormatColor } from "../formatColors";
import { pairsOf, ringOf } from "./layout";
import { type DiagramPlayer, PlayerNode } from "./PlayerNode";

/**
 * Used only when there is no player at all; a short roster is not filled up.
 */
const placeholders = Array.from({ length: 6 }, (_, index) => ({ name: `P${index + 1}` }));

/** Everybody meets everybody. */
export function RoundRobinDiagram({ players }: { players: readonly DiagramPlayer[] }) {
  const { accent } = useFormatColor("round_robin");
  const field = players.length > 0 ? players.slice(0, 8) : placeholders;
  // The index travels with the node, because `pairsOf` passes on nodes alone and each line builds
  // its key from two of them, as in "0-3".
  const nodes = ringOf(field.length).map((place, index) => ({
    ...place,
    key: index,
    player: field[index] ?? {},
  }));
  // Lines before nodes, so that their ends lie under the circles. Eight players make 28.
  return (
    <Svg width={240} height={240} viewBox="0 0 240 240">
      {pairsOf(nodes).map(([one, other]) => (
        <Line
          key={`${one.key}-${other.key}`}
          x1={one.x}
          y1={one.y}
          x2={other.x}
          y2={other.y}
          stroke={accent}
          strokeOpacity={0.18}
        />
      ))}
      {nodes.map(({ key, x, y, player }) => (
        <PlayerNode key={key} cx={x} cy={y} r={16} player={player} accent={accent} />
      ))}
    </Svg>
  );
}
