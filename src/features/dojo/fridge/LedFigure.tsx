/*
 * Draws one character of the lamp display. Figures and the dash are drawn once in a tall strip, of
 * which each cell shows a single 40-unit window, so a change of figure only shifts the strip. The
 * pound sign and the point have their own widths and are drawn directly.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { G, Path } from "react-native-svg";
import { neon } from "./neon";

/**
 * A flat bar with pointed ends, from x 4.6 to 19.4, reaching 2.4 above and below `y`.
 */
const across = (y: number) => `M4.6 ${y}l2.4-2.4h10l2.4 2.4-2.4 2.4h-10z`;
/**
 * The same bar upright: `x` is its middle and `y` its upper tip, with the lower tip 14.8 further
 * down.
 */
const down = (x: number, y: number) => `M${x} ${y}l2.4 2.4v10l-2.4 2.4-2.4-2.4v-10z`;

const lamps: Record<string, string> = {
  a: across(3.6),
  b: down(20.4, 4.6),
  c: down(20.4, 21),
  d: across(36.4),
  e: down(3.6, 21),
  f: down(3.6, 4.6),
  g: across(20.2),
};

/**
 * The lamps that are on for each character. Whole-number keys are listed first and in ascending
 * order, so each digit's place in the strip is the digit itself, and the dash comes at 10.
 */
const lit: Record<string, string> = {
  0: "abcdef",
  1: "bc",
  2: "abdeg",
  3: "abcdg",
  4: "bcfg",
  5: "acdfg",
  6: "acdefg",
  7: "abc",
  8: "abcdefg",
  9: "abcdfg",
  "-": "g",
};

/**
 * Each lamp's path begins with its own move command, so they can be joined into one: "bc" gives
 * the two bars on the right.
 */
const draw = (names: string) => [...names].map((name) => lamps[name]).join("");
const all = draw("abcdefg");

/**
 * Stroked lines instead of filled lamps. The point is a stroke of almost no length, which the
 * round line ends turn into a dot.
 */
const signs: Record<string, { width: number; path: string }> = {
  "£": {
    width: 26,
    path: "M20.5 10.5C19.5 5.5 17 3.4 13.6 3.4C9.5 3.4 7.4 6.4 7.4 11V29C7.4 33 6 35.5 3.6 36.6H21M3.6 20.2H16",
  },
  ".": { width: 9, path: "M4.4 36.4h.1" },
};

const height = 40;
const figures = Object.entries(lit);

/** All figures, one below the other. */
const strip = (
  <Svg width={25} height={height * figures.length}>
    {figures.map(([figure, names], place) => (
      <G key={figure} y={place * height} fill={neon.green}>
        <Path d={all} fillOpacity={0.07} />
        <Path
          d={draw(names)}
          stroke={neon.green}
          strokeOpacity={0.22}
          strokeWidth={4}
          strokeLinejoin="round"
        />
      </G>
    ))}
  </Svg>
);

/** One figure of seven lamps, or a sign. While it counts, it only moves what has been drawn before. */
export const LedFigure = memo(({ figure }: { figure: string }) => {
  const sign = signs[figure];
  if (sign) {
    return (
      <Svg width={sign.width} height={height} fill="none" strokeLinecap="round">
        <Path d={sign.path} stroke={neon.green} strokeOpacity={0.22} strokeWidth={8} />
        <Path d={sign.path} stroke={neon.green} strokeWidth={4} />
      </Svg>
    );
  }
  // For "7" the place is 7 and the strip moves up by 280. A character that isn't in it gives -1,
  // which moves the strip down by 40 and leaves the cell blank.
  const place = figures.findIndex(([name]) => name === figure);
  return (
    <View style={styles.figure}>
      <View style={{ transform: [{ translateY: -place * height }] }}>{strip}</View>
    </View>
  );
});

/**
 * The hidden overflow cuts the strip to one figure; width and height must match the strip's.
 */
const styles = StyleSheet.create({ figure: { width: 25, height, overflow: "hidden" } });
