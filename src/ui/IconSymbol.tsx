import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import type { StyleProp, TextStyle } from "react-native";
import { glyphs, type IconName } from "./glyphs";

type IconSymbolProps = {
  name: IconName;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
};

export function IconSymbol({ name, size = 24, color, style }: IconSymbolProps) {
  // Names also come from data, and a missing glyph must not crash the page.
  const glyph = glyphs[name] ?? "help-outline";
  return <MaterialIcons aria-hidden name={glyph} size={size} color={color} style={style} />;
}
