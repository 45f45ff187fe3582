/*
 * Draws bold SVG text, centred on `x` unless the anchor is "start".
 */
import { Text } from "react-native-svg";

type DiagramTextProps = {
  x: number;
  /** Of the line on which the letters stand. */
  y: number;
  size: number;
  color: string;
  /**
   * Left out, the letters are fully opaque, as is the default for an SVG fill.
   */
  opacity?: number;
  anchor?: "start" | "middle";
  children: string;
};

export const DiagramText = (props: DiagramTextProps) => (
  <Text
    x={props.x}
    y={props.y}
    fontFamily="sans-serif"
    fontSize={props.size}
    fontWeight="bold"
    textAnchor={props.anchor ?? "middle"}
    fill={props.color}
    fillOpacity={props.opacity}
  >
    {props.children}
  </Text>
);
