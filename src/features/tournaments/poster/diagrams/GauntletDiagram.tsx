/*
 * Draws a vertical ladder with a player on each rung and a label to the right, of which the top
 * one reads "FINAL". `ladderOf` sets the number of rungs and the height, so the drawing grows with
 * the field up to a limit.
 */
import Svg, { G, Line } from "react-native-svg";
import { DiagramText } from "@/kit/plot/DiagramText";
import { useFormatColor } from "../formatColors";
import { ladderOf } from "./layout";
import { type DiagramPlayer, PlayerNode } from "./PlayerNode";

/** A ladder that is climbed to the final. */
export function GauntletDiagram({ players }: { players: readonly DiagramPlayer[] }) {
  const { accent } = useFormatColor("gauntlet");
  // Between 4 and 7 rungs: 10 players get 7 rungs and a height of 322, and the rest are not drawn.
  // With 2 players there are 4 rungs, and the free ones hold placeholders named by their number.
  const { height, rungs } = ladderOf(players.length);
  // The upright comes first, so that the rungs and nodes cover it.
  return (
    <Svg width={240} height={height} viewBox={`0 0 240 ${height}`}>
      <Line
        x1={120}
        y1={rungs[0]?.y}
        x2={120}
        y2={rungs.at(-1)?.y}
        stroke={accent}
        strokeWidth={2}
        strokeOpacity={0.25}
      />
      {rungs.map(({ y, number }, index) => (
        <G key={number}>
          <Line
            x1={102}
            y1={y}
            x2={138}
            y2={y}
            stroke={accent}
            strokeWidth={1.5}
            strokeOpacity={0.35}
          />
          <PlayerNode
            cx={120}
            cy={y}
            r={14}
            player={players[index] ?? { name: `#${number}` }}
            accent={accent}
          />
          {index === 0 ? (
            <DiagramText x={148} y={y + 4} size={11} color={accent} anchor="start">
              FINAL
            </DiagramText>
          ) : (
            <DiagramText x={148} y={y + 4} size={10} color={accent} opacity={0.67} anchor="start">
              {`#${number}`}
            </DiagramText>
          )}
        </G>
      ))}
    </Svg>
  );
}
