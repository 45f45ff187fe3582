import { Text } from "react-native-svg";

type GraphTextProps = {
  x: number;
  /** Of the line on which the letters stand. */
  y: number;
  color: string;
  anchor?: "start" | "middle" | "end";
  children: string;
};

/** A label inside of a drawing. */
export const GraphText = ({ x, y, color, anchor = "start", children }: GraphTextProps) => (
  <Text
    x={x}
    y={y}
    textAnchor={anchor}
    fontFamily="sans-serif"
    fontSize={10}
    fontWeight="600"
    fill={color}
  >
    {children}
  </Text>
);
