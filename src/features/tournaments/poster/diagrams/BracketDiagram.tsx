/*
 * Draws a bracket of eight from left to right: lines first, then the players in the first column,
 * then a dot for each later place, and a word over the last. The places are fixed; the players
 * only fill the first column.
 */
import Svg, { Circle, Line } from "react-native-svg";
import { DiagramText } from "@/kit/plot/DiagramText";
import { useFormatColor } from "../formatColors";
import { bracketColumns, type Point } from "./layout";
import { type DiagramPlayer, PlayerNode } from "./PlayerNode";

/**
 * `double` changes the colour and the word over the last place, not the shape.
 */
type BracketDiagramProps = { players: readonly DiagramPlayer[]; double?: boolean };

/**
 * Worked out once when the module loads, since it depends on no props.
 */
const columns = bracketColumns();
/**
 * `rounds` has three columns, and `looks` needs an entry for each, as both are read by the same
 * index.
 */
const [entries, ...rounds] = columns;
/** The winners of each round, the more solid the later. */
const looks = [
  { r: 5, fillOpacity: 0.6 },
  { r: 5, fillOpacity: 0.8 },
  { r: 7, fillOpacity: 1 },
];

/** Eight players, of whom one is left. */
export function BracketDiagram({ players, double = false }: BracketDiagramProps) {
  const { accent } = useFormatColor(double ? "double_elim" : "single_elim");
  // Only the first eight players are drawn. With five, the last three places read S6 to S8, of
  // which a node shows the first letter.
  return (
    <Svg width={260} height={232} viewBox="0 0 260 232">
      {linesBetween(columns).map(({ from, to, gap }) => (
        <Line
          key={`${from.x} ${from.y}`}
          x1={from.x + gap}
          y1={from.y}
          x2={to.x - 6}
          y2={to.y}
          stroke={accent}
          strokeOpacity={0.4}
        />
      ))}
      {entries.map(({ x, y }, index) => (
        <PlayerNode
          key={y}
          cx={x}
          cy={y}
          r={9}
          player={players[index] ?? { name: `S${index + 1}` }}
          accent={accent}
        />
      ))}
      {rounds.map((round, index) =>
        round.map(({ x, y }) => (
          <Circle key={`${x} ${y}`} cx={x} cy={y} fill={accent} {...looks[index]} />
        )),
      )}
      {rounds[2].map(({ x, y }) => (
        <DiagramText key={y} x={x} y={y - 14} size={10} color={accent}>
          {double ? "GRAND" : "FINAL"}
        </DiagramText>
      ))}
    </Svg>
  );
}

/** From each place to where its winner goes. */
const linesBetween = (all: readonly (readonly Point[])[]) =>
  all.flatMap((column, round) =>
    column.flatMap((from, index) => {
      // Neighbours share a target: places 4 and 5 both lead to 2. The last column has no next one,
      // so it yields no line, and 8 + 4 + 2 = 14 are drawn.
      const to = all[round + 1]?.[Math.floor(index / 2)];
      return to ? [{ from, to, gap: round === 0 ? 9 : 6 }] : [];
    }),
  );
