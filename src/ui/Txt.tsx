import { Text, type TextProps, type TextStyle } from "react-native";
import { type FontKind, font } from "./scale";
import { useTheme } from "./theme";
import { accentInk, type Theme } from "./themes";

export type TxtProps = TextProps & {
  kind?: FontKind;
  /** A colour role of the theme, or any colour. */
  color?: keyof Theme | (string & {});
  weight?: TextStyle["fontWeight"];
  align?: TextStyle["textAlign"];
  /** Digits of one width, for numbers that stand in columns or change in place. */
  tabular?: boolean;
};

/** Every text of the app. */
export function Txt(props: TxtProps) {
  const { kind = "body", color = "text", weight, align, tabular, style, ...rest } = props;
  const { theme } = useTheme();
  const own: TextStyle = {
    ...font[kind],
    ...(weight && { fontWeight: weight }),
    ...(align && { textAlign: align }),
    ...(tabular && { fontVariant: ["tabular-nums"] }),
    color: color === "accent" ? accentInk(theme) : (theme[color as keyof Theme] ?? color),
  };
  return <Text {...rest} style={style ? [own, style] : own} />;
}
