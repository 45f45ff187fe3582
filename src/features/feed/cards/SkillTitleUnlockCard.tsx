/*
 * Draws a newly earned skill title as a medallion with a trophy beside the title's name and
 * details. All facts come from titleFacts, including the tier whose colours run through the
 * medallion, the pill and the border. The card has no state and no press handler.
 */
import { StyleSheet, View } from "react-native";
import type { TitleUnlockEntry } from "@/api/records/social";
import { inkOf } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Pill } from "@/ui/Pill";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { titleFacts } from "./skillTitles";

export function SkillTitleUnlockCard({ clear }: { clear: TitleUnlockEntry }) {
  const { theme } = useTheme();
  const { label, level, tier, details } = titleFacts(clear);
  const { color, tint, border } = tier;
  // Trophy and ring use a colour fitted to the theme, while the level badge and the pill take the
  // tier's own.
  const ink = inkOf(theme, color);
  // A level of 0 gets no badge, and empty details get no line. The level's text grows by at most
  // 1.2 with the system's font size, as its badge has a fixed height.
  return (
    <View style={[styles.card, { borderColor: border, backgroundColor: theme.surfaceMuted }]}>
      <View style={[styles.medallion, { borderColor: ink, backgroundColor: tint }]}>
        <IconSymbol name="trophy.fill" size={24} color={ink} />
        {level > 0 && (
          <View style={[styles.level, { borderColor: theme.card, backgroundColor: color }]}>
            <Txt kind="caption" weight="900" color="#0a0f1c" tabular maxFontSizeMultiplier={1.2}>
              {level}
            </Txt>
          </View>
        )}
      </View>
      <Column fill gap="xxs" align="flex-start">
        <Pill color={color} fill={tint} border={border}>
          SKILL TITLE
        </Pill>
        <Txt kind="heading" weight="900" numberOfLines={2}>
          {label}
        </Txt>
        {details !== "" && (
          <Txt kind="caption" color="textMuted" numberOfLines={2}>
            {details}
          </Txt>
        )}
      </Column>
    </View>
  );
}

/**
 * Width and height of the round medallion, including its border of 2.
 */
const medallion = 52;
/**
 * Height and least width of the level badge: one digit gives a circle, longer numbers stretch it
 * sideways.
 */
const badge = 22;

/**
 * The negative offsets let the level badge stick out past the medallion, so the medallion must not
 * clip its content.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    padding: space.m,
    borderRadius: radius.m,
    borderWidth: StyleSheet.hairlineWidth,
  },
  medallion: {
    width: medallion,
    height: medallion,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
    borderWidth: 2,
  },
  level: {
    position: "absolute",
    right: -space.xs,
    bottom: -space.xs,
    minWidth: badge,
    height: badge,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
    borderWidth: 2,
  },
});
