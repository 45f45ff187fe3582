/*
 * Draws one skill as a pressable row with its name, slug and chart count, over a tinted bar whose
 * length compares that count with the largest one shown. The list works out maxCount and passes it
 * in, since a row cannot know its neighbours. A skill without charts stays pressable but is faded,
 * has no bar and takes muted colours.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { SkillTag } from "@/api/records/skills";
import { formatNumber } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { barLength } from "./skillTags";

type SkillRowProps = {
  skill: SkillTag;
  /** Of the rows shown: its bar fills the row. */
  maxCount: number;
  /**
   * Receives the skill, so the list can hand the same function to all its rows and the memo keeps
   * working.
   */
  onPress: (skill: SkillTag) => void;
};

/**
 * Serves both as the opacity of an empty row and as its dim value, where other rows take 0.85.
 */
const emptyOpacity = 0.55;

/** A skill over a bar that tells how many charts ask for it. */
export const SkillRow = memo(function SkillRow({ skill, maxCount, onPress }: SkillRowProps) {
  const styles = useThemedStyles(makeStyles);
  const { name, slug, chart_count } = skill;
  // Zero is handled apart from small counts. barLength lifts those to a visible stub, so that 1
  // chart beside 200 gets 2% and not 0.5%, while a skill with no charts gets no bar.
  const isEmpty = chart_count === 0;
  const figure = formatNumber(chart_count, 0);
  // Chosen once for the visible count and the spoken label, so both say "1 chart" but "0 charts".
  const unit = chart_count === 1 ? "chart" : "charts";
  return (
    <Card
      small
      padded={false}
      role="link"
      label={`${name}, ${figure} ${unit}`}
      dim={isEmpty ? emptyOpacity : 0.85}
      onPress={() => onPress(skill)}
      style={[styles.row, isEmpty && styles.empty]}
    >
      {!isEmpty && (
        // Its share is that of the whole row: phones would leave out the row's own padding.
        <View style={StyleSheet.absoluteFill}>
          <View style={[styles.bar, { width: `${barLength(chart_count, maxCount)}%` }]} />
        </View>
      )}
      <Column fill>
        <Txt kind="label" weight="700" numberOfLines={2} style={styles.name}>
          {name}
        </Txt>
        <Txt kind="caption" color="textDim" numberOfLines={1}>
          {slug}
        </Txt>
      </Column>
      <View style={[styles.count, isEmpty && styles.noCount]}>
        <Txt kind="label" weight="800" tabular color={isEmpty ? "textDim" : "accent"}>
          {figure}
        </Txt>
        <Txt kind="caption" color={isEmpty ? "textDim" : "textMuted"}>
          {unit}
        </Txt>
      </View>
      <IconSymbol name="chevron.right" size={20} color="textDim" />
    </Card>
  );
});

/**
 * Built from the theme, as the bar and the borders take its colours. The order in the style arrays
 * matters: noCount follows count there, so its border colour replaces the accent one.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.s,
      paddingVertical: space.s,
      paddingLeft: space.m,
      paddingRight: space.s,
    },
    empty: { opacity: emptyOpacity },
    bar: { height: "100%", backgroundColor: theme.accentTint },
    name: { textTransform: "capitalize" },
    count: {
      minWidth: 56,
      alignItems: "center",
      paddingHorizontal: space.s,
      paddingVertical: space.xxs,
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: theme.accent,
    },
    noCount: { borderColor: theme.border },
  });
