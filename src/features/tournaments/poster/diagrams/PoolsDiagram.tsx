/*
 * Draws the pools side by side as tall frames, each with its letter and a column of players.
 * `poolsOf` does the dividing and the placing, and this only draws what it returns.
 */
import Svg, { G, Rect } from "react-native-svg";
import { DiagramText } from "@/kit/plot/DiagramText";
import { useFormatColor } from "../formatColors";
import { poolsOf } from "./layout";
import { type DiagramPlayer, PlayerNode } from "./PlayerNode";

/**
 * `poolCount` may be any number, as `poolsOf` keeps it between 1 and 4.
 */
type PoolsDiagramProps = { players: readonly DiagramPlayer[]; poolCount: number };

/** The players, divided into groups. */
export function PoolsDiagram({ players, poolCount }: PoolsDiagramProps) {
  const { accent } = useFormatColor("pools");
  // `x` is the middle of a pool, so the frame starts half a width before it: with 4 pools the
  // first has x 30 and width 48 and runs from 6 to 54. A slot beyond the roster gets a name such
  // as "A1".
  return (
    <Svg width={240} height={200} viewBox="0 0 240 200">
      {poolsOf(players.length, poolCount).map(({ letter, x, width, slots }) => (
        <G key={letter}>
          <Rect
            x={x - width / 2}
            y={8}
            width={width}
            height={184}
            rx={10}
            fill={accent}
            fillOpacity={0.1}
            stroke={accent}
            strokeOpacity={0.4}
          />
          <DiagramText x={x} y={26} size={10} color={accent}>
            {`POOL ${letter}`}
          </DiagramText>
          {slots.map(({ y, player, slot }) => (
            <PlayerNode
              key={slot}
              cx={x}
              cy={y}
              r={11}
              player={players[player] ?? { name: `${letter}${slot}` }}
              accent={accent}
            />
          ))}
        </G>
      ))}
    </Svg>
  );
}
