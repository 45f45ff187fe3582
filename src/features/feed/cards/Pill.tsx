import { StyleSheet, Text } from "react-native";
import { font, radius, space } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { type ThemeKey, themes } from "@/ui/themes";

/** Colours with the same meaning on every card. */
export const tones = {
  replay: "#7dd3fc",
  pumbility: "#7dd3fc",
  weekly: "#c4b5fd",
  points: "#6ee7b7",
  topRank: "#FFE06B",
} as const;

/** The colours are made for dark cards and would be unreadable on light ones. */
export const groundFor = (themeKey: ThemeKey, fill: string) =>
  themeKey === "light" ? themes.dark.card : fill;

type PillProps = {
  /** Six hexadecimal digits. */
  color: string;
  /** Defaults to a faint layer of the colour. */
  fill?: string;
  border?: string;
  children: string;
};

export function Pill({ color, fill, border, children }: PillProps) {
  const { themeKey } = useTheme();
  return (
    <Text
      numberOfLines={1}
      style={[
        styles.pill,
        { color, backgroundColor: groundFor(themeKey, fill ?? `${color}24`) },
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
