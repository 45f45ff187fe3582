import { StyleSheet } from "react-native";
import { type Color, colorOf, markOf, thin } from "./colors";
import { radius, space } from "./scale";
import { described } from "./spoken";
import { Txt } from "./Txt";
import { useTheme } from "./theme";
import { type Given, type Theme, themes } from "./themes";

type PillProps = {
  /** A name, a role, or six hexadecimal digits. */
  color: Color;
  /** A faint layer of the colour unless said otherwise. */
  fill?: Given;
  border?: Color;
  /** What it means, if the text is a sign or an abbreviation. */
  label?: string;
  children: string;
};

/** Grounds and lines are given for dark cards. On the light theme both follow the text, so that it can be read. */
function lookOf(theme: Theme, { color, fill, border = "transparent" }: PillProps) {
  const { ink, tint } = markOf(theme, color);
  return theme === themes.light
    ? { color: ink, backgroundColor: tint, borderColor: thin(ink, 0.3) }
    : { color: ink, backgroundColor: fill ?? tint, borderColor: colorOf(theme, border) };
}

/** A word or a figure that stands out by its colour. */
export function Pill(props: PillProps) {
  const { theme } = useTheme();
  return (
    <Txt
      {...(props.label && described(props.label))}
      kind="caption"
      weight="800"
      tabular
      numberOfLines={1}
      style={[styles.pill, lookOf(theme, props)]}
    >
      {props.children}
    </Txt>
  );
}

const styles = StyleSheet.create({
  pill: {
    lineHeight: 13,
    paddingHorizontal: space.xs,
    borderRadius: radius.s,
    borderWidth: 1,
    overflow: "hidden",
  },
});
