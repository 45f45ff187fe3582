import { StyleSheet } from "react-native";
import type { SkillBreakdownEntry } from "@/api/records/progress";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { skillFigures } from "./skills";

const edges = { strength: "#34d399", weakness: "#f87171" } as const;

type SkillStrengthCardProps = {
  skill: SkillBreakdownEntry;
  kind: keyof typeof edges;
  onPress: () => void;
};

export function SkillStrengthCard({ skill, kind, onPress }: SkillStrengthCardProps) {
  const styles = useThemedStyles(makeStyles);
  const { passed, total, cleared } = skillFigures(skill);
  const average = readNumber(skill.average_score);
  return (
    <Press onPress={onPress} style={[styles.card, { borderLeftColor: edges[kind] }]}>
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
    </Press>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      minWidth: 150,
      maxWidth: 260,
      gap: space.xxs,
      padding: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderLeftWidth: 3,
      borderColor: theme.border,
      backgroundColor: theme.card,
    },
  });
