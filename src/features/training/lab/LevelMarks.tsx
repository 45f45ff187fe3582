import { Line } from "react-native-svg";
import { DiagramText } from "@/kit/plot/DiagramText";
import { usePlot } from "@/kit/plot/usePlot";
import { inkOf, thin } from "@/ui/colors";
import { useTheme } from "@/ui/theme";
import { ENERGY_COLORS, fmtWhole } from "./labTexts";

/** Of the longer one, "Physical ceiling ~Lv.16". */
const nameWidth = 112;

type LevelMarksProps = { limit: number | null; ceiling: number | null; reserve: number };

/** Where the reserve meets the two curves. */
export function LevelMarks({ limit, ceiling, reserve }: LevelMarksProps) {
  const { theme } = useTheme();
  const { left, x, y } = usePlot();
  const first = limit ?? ceiling;
  if (first === null) return null;
  // Both names stand on the side that has room, the outer one lower, so that no line runs through a name.
  const isLeft = x(first) - left > nameWidth;
  const line = { height: y(reserve), isLeft };
  return (
    <>
      {ceiling !== null && (
        <Mark
          {...line}
          name="Physical ceiling"
          level={ceiling}
          color={inkOf(theme, ENERGY_COLORS.base)}
          row={isLeft ? 0 : 1}
        />
      )}
      {limit !== null && (
        <Mark
          {...line}
          name="Current limit"
          level={limit}
          color={inkOf(theme, ENERGY_COLORS.tax)}
          row={isLeft ? 1 : 0}
        />
      )}
    </>
  );
}

type MarkProps = {
  name: string;
  level: number;
  color: `#${string}`;
  /** Of the reserve's line. */
  height: number;
  isLeft: boolean;
  row: 0 | 1;
};

function Mark({ name, level, color, height, isLeft, row }: MarkProps) {
  const { x, top, bottom } = usePlot();
  const at = x(level);
  const letters = top + 10 + row * 14;
  return (
    <>
      <Line x1={at} x2={at} y1={letters - 9} y2={height} stroke={thin(color, 0.45)} />
      <Line
        x1={at}
        x2={at}
        y1={height - 8}
        // Below the drawing stand the levels.
        y2={Math.min(height + 8, bottom)}
        stroke={color}
        strokeWidth={2}
      />
      <DiagramText
        x={isLeft ? at - 5 : at + 5}
        y={letters}
        color={color}
        anchor={isLeft ? "end" : "start"}
      >
        {`${name} ~Lv.${fmtWhole(level)}`}
      </DiagramText>
    </>
  );
}
