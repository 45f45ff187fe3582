import { Text } from "react-native-svg";

type DiagramTextProps = {
  x: number;
  /** Of the line on which the letters stand. */
  y: number;
  color: string;
  size?: number;
  opacity?: number;
  anchor?: "start" | "middle" | "end";
  children: string;
};

/** Words inside a drawing. Without a font of its own, browsers would take another one. */
export const DiagramText = (props: DiagramTextProps) => (
  <Text
    x={props.x}
    y={props.y}
    fontFamily="sans-serif"
    fontSize={props.size ?? 10}
    fontWeight="bold"
    textAnchor={props.anchor ?? "middle"}
    fill={props.color}
    fillOpacity={props.opacity}
  >
    {props.children}
  </Text>
);
