import { View } from "react-native";
import { radius } from "./scale";

type DotProps = { color: string; size?: number };

/** The colour that something has in a drawing or a list, beside its name. */
export const Dot = ({ color, size = 8 }: DotProps) => (
  <View style={{ width: size, height: size, borderRadius: radius.full, backgroundColor: color }} />
);
