/*
 * Draws a small tile for a game version: three chevrons above a year or a short code, on a tint
 * chosen by the year. The year may come as a number, as text or not at all, and is turned into a
 * number once; both the tint and the text depend on whether that gave a positive whole number. The
 * compact form changes the text and the size, but its tint still follows the year.
 */
import { StyleSheet, View } from "react-native";
import { thin } from "@/ui/colors";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor, useTheme } from "@/ui/theme";
import { brand, type Given } from "@/ui/themes";

/** Each colour holds from its year on. */
const eras: readonly (readonly [from: number, tint: Given])[] = [
  [2023, thin(brand.phoenix, 0.16)],
  [2014, thin(brand.cyan, 0.13)],
  [2010, thin(brand.phoenixHighlight, 0.12)],
  [2006, "rgba(143,118,255,0.13)"],
];

type VersionSwatchProps = {
  year?: number | string | null;
  code?: string | null;
  /** Small, with the code in place of the year. */
  compact?: boolean;
};

/** A game version, in the colour of its time. */
export function VersionSwatch({ year: given, code, compact }: VersionSwatchProps) {
  const { theme } = useTheme();
  const color = useColor();
  const year = Number(given);
  // Turns away what Number lets through: null becomes 0, undefined becomes NaN, and 2014.5 is no
  // year. The text "2014" is accepted.
  const isKnown = Number.isInteger(year) && year > 0;
  // Takes the first match, so eras must stay sorted from the newest down: 2016 fails 2023 and
  // stops at 2014. A year before 2006 finds nothing and gets the muted surface, as an unknown one
  // does.
  const era = isKnown && eras.find(([from]) => year >= from);
  // Compact takes two letters, so "phoenix-2" gives "PH". Without a code it has no text, and the
  // tile shows its chevrons alone.
  const text = compact ? code?.slice(0, 2).toUpperCase() : isKnown ? year : "?";
  const chevron = { borderColor: color("accent") };
  return (
    <View
      style={[
        styles.tile,
        compact && styles.compact,
        { backgroundColor: era ? era[1] : theme.surfaceMuted },
      ]}
    >
      <View style={styles.glyph}>
        <View style={[styles.chevron, chevron]} />
        <View style={[styles.chevron, chevron, styles.faint]} />
        <View style={[styles.chevron, chevron]} />
      </View>
      {text ? (
        <Txt
          kind={compact ? "caption" : "small"}
          weight="800"
          align="center"
          numberOfLines={1}
          maxFontSizeMultiplier={compact ? 1 : 1.3}
        >
          {text}
        </Txt>
      ) : null}
    </View>
  );
}

/**
 * A chevron is a square with only its top and right borders, turned by -45 degrees so that their
 * corner points up.
 */
const styles = StyleSheet.create({
  tile: {
    width: 72,
    height: 82,
    justifyContent: "space-between",
    padding: space.s,
    borderRadius: radius.m,
    overflow: "hidden",
  },
  compact: { width: 42, height: 42, padding: space.xs, borderRadius: radius.s },
  glyph: { flexDirection: "row", alignSelf: "center", gap: 5, paddingTop: 3 },
  chevron: {
    width: 7,
    height: 7,
    borderTopWidth: 2,
    borderRightWidth: 2,
    transform: [{ rotate: "-45deg" }],
  },
  faint: { opacity: 0.55 },
});
