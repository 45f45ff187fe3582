import Svg, { Circle, Polygon } from "react-native-svg";

const corners = "29.29,0 70.71,0 100,29.29 100,70.71 70.71,100 29.29,100 0,70.71 0,29.29";
const places = [24, 44, 56, 76];
const studs = places.flatMap((y) => places.map((x) => ({ x, y })));

type StompPumpIconProps = { size?: number; filled?: boolean; color?: string };

/** The sign of a pump: a dance pad with its studs. */
export function StompPumpIcon(props: StompPumpIconProps) {
  const { size = 16, filled = false, color = "#fbbf24" } = props;
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100" pointerEvents="none">
      <Polygon
        points={corners}
        fill={filled ? "#000000" : "none"}
        stroke={color}
        strokeWidth={filled ? 9 : 6}
        strokeLinejoin="round"
      />
      {studs.map(({ x, y }) => (
        <Circle key={`${x} ${y}`} cx={x} cy={y} r={4} fill={color} />
      ))}
    </Svg>
  );
}
