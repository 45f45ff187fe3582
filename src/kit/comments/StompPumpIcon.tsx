import Svg, { Path, Polygon } from "react-native-svg";
import { inks } from "@/ui/colors";

const corners = "29.29,0 70.71,0 100,29.29 100,70.71 70.71,100 29.29,100 0,70.71 0,29.29";
const places = [24, 44, 56, 76];
/** A single path for all sixteen, since the icon is in every row of the feed. */
const studs = places
  .flatMap((y) => places.map((x) => `M${x - 4} ${y}a4 4 0 1 0 8 0a4 4 0 1 0 -8 0`))
  .join("");

type StompPumpIconProps = { size?: number; filled?: boolean; color?: string };

/** The glyph of a pump: a dance pad with studs. */
export function StompPumpIcon(props: StompPumpIconProps) {
  const { size = 16, filled = false, color = inks.amber } = props;
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100" pointerEvents="none">
      <Polygon
        points={corners}
        fill={filled ? "#000000" : "none"}
        stroke={color}
        strokeWidth={filled ? 9 : 6}
        strokeLinejoin="round"
      />
      <Path d={studs} fill={color} />
    </Svg>
  );
}
