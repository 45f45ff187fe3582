import Svg, { Path } from "react-native-svg";
import { isDouble } from "./chartCards";

type StepPanelProps = {
  /** The height; a double pad is nearly twice as wide. */
  size?: number;
  color: string;
  mode?: string | null;
};

/** The game's dance pad, or two of them side by side. */
export function StepPanel({ size = 20, color, mode }: StepPanelProps) {
  const double = isDouble(mode);
  return (
    <Svg
      width={double ? size * 1.9 : size}
      height={size}
      viewBox={double ? "0 0 40 20" : "0 0 20 20"}
      fill={color}
    >
      <Pad left={0} />
      {double && <Pad left={20} />}
    </Svg>
  );
}

const square = "h6v6h-6z";

const Pad = ({ left }: { left: number }) => (
  <>
    <Path
      fillOpacity={0.9}
      d={`M${left + 1} 1${square}M${left + 13} 1${square}M${left + 1} 13${square}M${left + 13} 13${square}`}
    />
    <Path fillOpacity={0.55} d={`M${left + 7} 7${square}`} />
  </>
);
