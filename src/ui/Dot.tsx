import { View } from "react-native";
import { type Color, colorOf } from "./colors";
import { radius } from "./scale";
import { useTheme } from "./theme";

type DotProps = { color: Color; size?: number };

/** The colour that something has in a drawing or a list, beside its name. */
export function Dot({ color, size = 8 }: DotProps) {
  const { theme } = useTheme();
  const backgroundColor = colorOf(theme, color);
  return <View style={{ width: size, height: size, borderRadius: radius.full, backgroundColor }} />;
}
