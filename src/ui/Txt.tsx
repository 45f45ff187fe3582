import { Text, type TextProps, type TextStyle } from "react-native";
import { type Color, colorOf } from "./colors";
import { type FontKind, font } from "./scale";
import { useTheme } from "./theme";

export type TxtProps = TextProps & {
  kind?: FontKind;
  color?: Color;
  weight?: TextStyle["fontWeight"];
  align?: TextStyle["textAlign"];
  /** Digits of equal width, for columns and for numbers that change in place. */
  tabular?: boolean;
};

/** For every text but the letters of badges and drawings, and the crash page. */
export function Txt(props: TxtProps) {
  const { kind = "body", color = "text", weight, align, tabular, style, ...more } = props;
  const { "aria-live": live, ...rest } = more;
  const { theme } = useTheme();
  const own: TextStyle = {
    ...font[kind],
    ...(weight && { fontWeight: weight }),
    ...(align && { textAlign: align }),
    ...(tabular && { fontVariant: ["tabular-nums"] }),
    color: colorOf(theme, color),
  };
  return (
    <Text
      // No last word alone on its line. Browsers do the same by the page's own style.
      textBreakStrategy="balanced"
      {...rest}
      // Phones know `aria-live` on views only.
      accessibilityLiveRegion={live === "off" ? "none" : live}
      style={style ? [own, style] : own}
    />
  );
}
