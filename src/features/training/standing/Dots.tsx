import type { ReactNode } from "react";
import { Circle, G, Path } from "react-native-svg";
import type { LandscapePoint } from "@/api/records/training";
import { usePlot } from "@/kit/plot/usePlot";
import { colorOf } from "@/ui/colors";
import { useTheme } from "@/ui/theme";
import { ceilingColor } from "./landscape";

type DotsProps = {
  points: readonly LandscapePoint[];
  /** Between the whiskers and the dots. */
  line: ReactNode;
};

/** How many dots side by side are told apart. */
const layers = 6;

/** Every player as a dot, with a whisker up to the ceiling. Hundreds of shapes of their own would take long to mount. */
export function Dots({ points, line }: DotsProps) {
  const { x, y } = usePlot();
  const { theme } = useTheme();
  const at = (load: number, level: number) => `M${x(load).toFixed(1)},${y(level).toFixed(1)}`;
  const own = points.find((point) => point.is_current_user);
  // Neighbours come into different layers, each with an edge around its dots.
  const others = points
    .filter((point) => point !== own)
    .toSorted(
      (a, b) =>
        a.comfortable_level - b.comfortable_level || a.avg_load_per_clear - b.avg_load_per_clear,
    );
  const crowds = Array.from({ length: layers }, (_, layer) =>
    others
      .filter((_, index) => index % layers === layer)
      .map((point) => `${at(point.avg_load_per_clear, point.comfortable_level)}h.01`)
      .join(""),
  );
  const reaching = points.filter((point) => point.ceiling_level > point.comfortable_level);
  return (
    <>
      <Path
        d={reaching
          .map(
            ({ avg_load_per_clear: load, comfortable_level, ceiling_level }) =>
              `${at(load, comfortable_level)}V${y(ceiling_level).toFixed(1)}`,
          )
          .join("")}
        stroke={ceilingColor}
        strokeOpacity={0.4}
        strokeDasharray={[2, 2]}
      />
      {/* Lines without a length: their round ends make the dots. */}
      <Path
        d={reaching.map((p) => `${at(p.avg_load_per_clear, p.ceiling_level)}h.01`).join("")}
        stroke={ceilingColor}
        strokeOpacity={0.55}
        strokeWidth={4}
        strokeLinecap="round"
      />
      {line}
      {crowds.map((dots, layer) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the layers have nothing but their order
        <G key={layer} strokeLinecap="round">
          <Path d={dots} stroke={theme.card} strokeWidth={9.5} />
          <Path d={dots} stroke={theme.textMuted} strokeOpacity={0.85} strokeWidth={8} />
        </G>
      ))}
      {own && (
        <>
          <Circle
            cx={x(own.avg_load_per_clear)}
            cy={y(own.comfortable_level)}
            r={8.5}
            fill="none"
            stroke={colorOf(theme, "accent")}
            strokeWidth={1.5}
          />
          <Circle
            cx={x(own.avg_load_per_clear)}
            cy={y(own.comfortable_level)}
            r={6}
            fill={colorOf(theme, "accent")}
          />
        </>
      )}
    </>
  );
}
