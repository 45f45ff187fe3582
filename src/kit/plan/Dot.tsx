import { View } from "react-native";
import { radius } from "@/ui/scale";

type DotProps = { color: string; size?: number };

/** The colour of a session or a band, beside its name. */
export const Dot = ({ color, size = 8 }: DotProps) => (
  <View style={{ width: size, height: size, borderRadius: radius.full, backgroundColor: color }} />
);
