import { G, Path } from "react-native-svg";
import type { LandscapePoint } from "@/api/records/training";
import { usePlot } from "@/kit/plot/usePlot";
import { clamp } from "@/lib/numbers";
import { useTheme } from "@/ui/theme";
import { ceilingColor } from "./landscape";

/** How many dots side by side are told apart. */
const layers = 6;

/** Every player as a dot, with a whisker up to the ceiling. Hundreds of shapes of their own would take long to mount. */
export function Dots({ points }: { points: readonly LandscapePoint[] }) {
  const { x, y } = usePlot();
  const { theme } = useTheme();
  const at = (load: number, level: number) => `M${x(load).toFixed(1)},${y(level).toFixed(1)}`;
  // Most levels are whole numbers, so dots stand in rows, which must not touch.
  const radius = clamp((y(0) - y(1)) / 2 - 1, 2, 4);
  // Neighbours come into different layers, each with an edge around its dots.
  const inRows = points.toSorted(
    (a, b) =>
      a.comfortable_level - b.comfortable_level || a.avg_load_per_clear - b.avg_load_per_clear,
  );
  const crowds = Array.from({ length: layers }, (_, layer) =>
    inRows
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
        strokeWidth={radius}
        strokeLinecap="round"
      />
      {crowds.map((dots, layer) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the layers have nothing but their order
        <G key={layer} strokeLinecap="round">
          <Path d={dots} stroke={theme.card} strokeWidth={radius * 2 + 1.5} />
          <Path d={dots} stroke={theme.textMuted} strokeOpacity={0.6} strokeWidth={radius * 2} />
        </G>
      ))}
    </>
  );
}
