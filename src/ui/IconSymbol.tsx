/*
 * Draws a glyph of the Material Icons font by the app's own icon names, in a theme colour.
 */
import createIconSet from "@expo/vector-icons/createIconSet";
import type { StyleProp, TextStyle } from "react-native";
import { type Color, colorOf } from "./colors";
import { glyphs, type IconName } from "./glyphs";
import { useTheme } from "./theme";

const font = require("@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf");
/**
 * Made once for the module: a set created while rendering would be a new component type each time,
 * and React would remount every icon.
 */
const Icon = createIconSet(glyphs, "material", font);

type IconSymbolProps = {
  name: IconName;
  size?: number;
  color: Color;
  style?: StyleProp<TextStyle>;
};

/**
 * Hidden from screen readers, so whatever holds the icon has to carry the label.
 */
export function IconSymbol({ name, size = 24, color, style }: IconSymbolProps) {
  const { theme } = useTheme();
  // Names also come from data, and a missing glyph must not crash the page.
  const known = name in glyphs ? name : "questionmark.circle";
  return <Icon aria-hidden name={known} size={size} color={colorOf(theme, color)} style={style} />;
}
