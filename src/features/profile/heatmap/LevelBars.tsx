/*
 * Draws a bar chart of a day's plays by level, with a legend of grade colours under it. The
 * tallies arrive finished and in order; here they only become heights and shares. The tallest bar
 * sets the scale for the others, and within a bar each grade takes room by its count. For screen
 * readers the chart is one sentence, and the legend is hidden from them.
 */
import { StyleSheet, View } from "react-native";
import { type GradeTier, TIER_COLORS } from "@/kit/grade/grades";
import { percentOf } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { LevelTally } from "./dayPlays";

/**
 * The legend's entries, in the order shown. The bars don't use this list: they draw whatever tiers
 * a tally holds, so a tier added there needs a place here to be explained.
 */
const named: readonly GradeTier[] = ["sss", "ss", "s", "aaa", "aa", "a"];

/** How many plays there were at each level. The colours of a bar are the grades, best on top. */
export function LevelBars({ levels }: { levels: readonly LevelTally[] }) {
  const { theme } = useTheme();
  // Needs at least one level, as Math.max of nothing is -Infinity; the caller checks for that.
  // With totals of 4 and 10 the bars are 40% and 100% high. In a bar with counts of 3 and 1, flex
  // gives the first tier three quarters of the height.
  const most = Math.max(...levels.map(({ total }) => total));
  const words = levels.map(({ level, total }) => `${plural(total, "play")} at level ${level}`);
  return (
    <Column gap="s">
      <Txt kind="eyebrow" color="textMuted" role="heading">
        BY LEVEL
      </Txt>
      <View {...spoken(words.join(", "))} style={styles.chart}>
        {levels.map(({ level, total, tiers }) => (
          <View key={level} style={styles.level}>
            <View style={[styles.track, { backgroundColor: theme.surfaceMuted }]}>
              <View style={[styles.fill, { height: `${percentOf(total, most)}%` }]}>
                {tiers.map(({ tier, count }) => (
                  <View key={tier} style={{ flex: count, backgroundColor: TIER_COLORS[tier] }} />
                ))}
              </View>
            </View>
            <Txt
              kind="caption"
              color="textMuted"
              align="center"
              tabular
              numberOfLines={1}
              ellipsizeMode="clip"
              maxFontSizeMultiplier={1.2}
              style={styles.name}
            >
              {level}
            </Txt>
          </View>
        ))}
      </View>
      <Row aria-hidden wrap gap="s">
        {named.map((tier) => (
          <Row key={tier} gap="xs">
            <View style={[styles.swatch, { backgroundColor: TIER_COLORS[tier] }]} />
            <Txt kind="caption" color="textMuted">
              {tier.toUpperCase()}
            </Txt>
          </Row>
        ))}
      </Row>
    </Column>
  );
}

/**
 * The track pushes its fill to the bottom, so bars grow upwards, and the minimum of 2 keeps a very
 * small share visible. Levels divide the width evenly, but none gets wider than 44, so a day with
 * one level doesn't become a single broad block.
 */
const styles = StyleSheet.create({
  chart: { flexDirection: "row", height: 76, gap: space.xs },
  level: { flex: 1, minWidth: 0, maxWidth: 44 },
  track: { flex: 1, justifyContent: "flex-end", borderRadius: radius.s / 2, overflow: "hidden" },
  fill: { minHeight: 2 },
  name: { fontSize: 10 },
  swatch: { width: 8, height: 8, borderRadius: 2 },
});
