/*
 * Draws a clock face with two hands and a caption below, in the colour of the format. No players
 * are shown, and nothing but the colour and the caption varies.
 */
import Svg, { Circle, G, Line } from "react-native-svg";
import { DiagramText } from "@/kit/plot/DiagramText";
import { useFormatColor } from "../formatColors";

/** A clock: everybody plays at the same time. */
export function TimedSessionDiagram({ format }: { format: string }) {
  const { accent } = useFormatColor(format);
  // Both hands start at the centre: the long one goes 100 - 61.5 = 38.5 up, the short one 28 to
  // the right, which reads three o'clock. Both stay within the dashed ring of radius 60. Any
  // format but "b15" is captioned "TIMED SESSION".
  return (
    <Svg width={200} height={200} viewBox="0 0 200 200">
      <G opacity={0.5}>
        <Circle
          cx={100}
          cy={100}
          r={70}
          fill={accent}
          fillOpacity={0.1}
          stroke={accent}
          strokeWidth={2}
        />
      </G>
      <Circle
        cx={100}
        cy={100}
        r={60}
        fill="none"
        stroke={accent}
        strokeOpacity={0.5}
        strokeDasharray={[4, 6]}
      />
      <G stroke={accent} strokeLinecap="round">
        <Line x1={100} y1={100} x2={100} y2={61.5} strokeWidth={3} />
        <Line x1={100} y1={100} x2={128} y2={100} strokeWidth={2} strokeOpacity={0.7} />
      </G>
      <Circle cx={100} cy={100} r={5} fill={accent} />
      <DiagramText x={100} y={192} size={12} color={accent}>
        {format === "b15" ? "BEST 15" : "TIMED SESSION"}
      </DiagramText>
    </Svg>
  );
}
