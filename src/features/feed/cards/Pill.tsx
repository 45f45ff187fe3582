import { StyleSheet, Text } from "react-native";
import { font, radius, space } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { type ThemeKey, themes } from "@/ui/themes";

/** The colours that mean the same on every card. */
export const tones = {
  replay: "#7dd3fc",
  pumbility: "#7dd3fc",
  weekly: "#c4b5fd",
  points: "#6ee7b7",
  topRank: "#FFE06B",
} as const;

/** These colours are made for dark cards; on a light one they could not be read. */
export const groundFor = (themeKey: ThemeKey, fill: string) =>
  themeKey === "light" ? themes.dark.card : fill;

type PillProps = {
  /** Six hexadecimal digits. */
  color: string;
  /** In place of a wash of the colour. */
  fill?: string;
  border?: string;
  children: string;
};

/** A small fact in its colour. */
export function Pill({ color, fill = `${color}24`, border, children }: PillProps) {
  const { themeKey } = useTheme();
  return (
    <Text
      numberOfLines={1}
      style={[
        styles.pill,
        { color, backgroundColor: groundFor(themeKey, fill) },
        border && [styles.bordered, { borderColor: border }],
      ]}
    >
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  pill: {
    ...font.caption,
    fontWeight: "800",
    fontVariant: ["tabular-nums"],
    paddingHorizontal: space.xs + 1,
    borderRadius: radius.s,
    overflow: "hidden",
  },
  bordered: { borderWidth: 1 },
});
