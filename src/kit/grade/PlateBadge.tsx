/*
 * Draws a plate's code as a small metal panel with glowing letters. `normalizePlate` turns the
 * given value into a code or null, and the code then picks a look while `size` picks the measures.
 * Both tables are built once when the module loads, so a render merely looks them up. Screen
 * readers get the plate's full name in lower case.
 */
import { StyleSheet, Text, View } from "react-native";
import { described } from "@/ui/spoken";
import { normalizePlate, PLATE_NAMES, type PlateCode } from "./plates";

type PlateBadgeProps = { plate: unknown; size?: "xs" | "sm" | "md" };

/** Draws nothing for anything but a plate's code. */
export function PlateBadge({ plate, size = "xs" }: PlateBadgeProps) {
  // Case and outer spaces don't matter: " pg " draws the PG panel.
  const code = normalizePlate(plate);
  if (!code) return null;
  const { panel, letters } = looks[code];
  // The fallback covers a size outside the type at run time, which would otherwise break the
  // destructuring.
  const { box, font } = sizes[size] ?? sizes.xs;
  return (
    <View style={[styles.panel, box, panel]}>
      <Text
        {...described(PLATE_NAMES[code].toLowerCase())}
        allowFontScaling={false}
        style={[styles.letters, font, letters]}
      >
        {code}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { alignItems: "center", justifyContent: "center", borderWidth: StyleSheet.hairlineWidth },
  letters: {
    fontWeight: "900",
    letterSpacing: 0.5,
    includeFontPadding: false,
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: 6,
  },
});

/**
 * The boxes don't grow, which is why the letters ignore the phone's text size. At `xs` the padding
 * leaves 26 − 2 × 4 = 18 for two letters, less the hairline border.
 */
const sizeOf = (width: number, height: number, fontSize: number, pad: number, corner: number) =>
  StyleSheet.create({
    box: { width, height, paddingHorizontal: pad, borderRadius: corner },
    font: { fontSize },
  });

const sizes = {
  xs: sizeOf(26, 16, 9, 4, 4),
  sm: sizeOf(32, 20, 11, 5, 5),
  md: sizeOf(42, 26, 13, 7, 6),
};

const metal = (look: {
  /**
   * The two colour stops of the gradient, from top to bottom, as no direction is given.
   */
  panel: string;
  letters: string;
  /**
   * The colour of the text shadow, which has no offset and so surrounds the letters evenly.
   */
  glow: string;
  border: string;
  shadow: string;
}) =>
  StyleSheet.create({
    panel: {
      backgroundImage: `linear-gradient(${look.panel})`,
      borderColor: look.border,
      boxShadow: `0 2px 4px ${look.shadow}`,
    },
    letters: { color: look.letters, textShadowColor: look.glow },
  });

const ice = metal({
  panel: "#242e3f, #121825",
  letters: "#86e8ff",
  glow: "rgba(56,189,248,0.45)",
  border: "rgba(118,205,255,0.35)",
  shadow: "rgba(56,189,248,0.27)",
});
const gold = metal({
  panel: "#312a19, #1b160c",
  letters: "#ffd84b",
  glow: "rgba(250,204,21,0.45)",
  border: "rgba(250,204,21,0.35)",
  shadow: "rgba(250,204,21,0.27)",
});
const silver = metal({
  panel: "#2c2e34, #171a21",
  letters: "#ece8e1",
  glow: "rgba(226,232,240,0.4)",
  border: "rgba(226,232,240,0.3)",
  shadow: "rgba(226,232,240,0.24)",
});
const bronze = metal({
  panel: "#332618, #1c120a",
  letters: "#ffab39",
  glow: "rgba(251,146,60,0.45)",
  border: "rgba(251,146,60,0.35)",
  shadow: "rgba(251,146,60,0.27)",
});

/**
 * Neighbouring plates share a metal, so only the letters tell PG from UG. The `Record` type
 * demands a look for each code.
 */
const looks: Record<PlateCode, ReturnType<typeof metal>> = {
  PG: ice,
  UG: ice,
  EG: gold,
  SG: gold,
  MG: silver,
  TG: silver,
  FG: bronze,
  RG: bronze,
};
