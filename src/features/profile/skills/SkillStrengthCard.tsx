/*
 * Draws a small pressable card for one skill, with its grade, average score and share of charts
 * passed. Whether it is a strength or a weakness changes only the colour of the left edge; the
 * caller has already made that choice.
 */
import { StyleSheet } from "react-native";
import type { SkillBreakdownEntry } from "@/api/records/progress";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { inks } from "@/ui/colors";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { skillFigures } from "./skillFigures";

/**
 * The keys also make up the type of `kind`, so a further kind needs its colour here first.
 */
const edges = { strength: inks.emerald, weakness: inks.red };

type SkillStrengthCardProps = {
  skill: SkillBreakdownEntry;
  kind: keyof typeof edges;
  onPress: () => void;
};

export function SkillStrengthCard({ skill, kind, onPress }: SkillStrengthCardProps) {
  const { passed, total, cleared } = skillFigures(skill);
  // An average of 0 counts as no score: with 10 of 40 charts passed, the caption is then "no data
  // · 10/40 · 25%".
  const average = readNumber(skill.average_score);
  return (
    <Card small onPress={onPress} style={[styles.card, { borderLeftColor: edges[kind] }]}>
      <Txt kind="small" weight="700" numberOfLines={1}>
        {skill.name}
      </Txt>
      <Txt kind="title">{skill.average_grade?.trim() || "—"}</Txt>
      <Txt kind="caption" color="textMuted" tabular>
        {[
          average > 0 ? `${formatNumber(average)} avg` : "no data",
          `${passed}/${total}`,
          `${cleared}%`,
        ].join(" · ")}
      </Txt>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    minWidth: 150,
    maxWidth: 260,
    gap: space.xxs,
    borderLeftWidth: 3,
  },
});
