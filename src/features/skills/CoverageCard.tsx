/*
 * Sums up how many charts carry skill tags: a large count with its percentage, two smaller figures
 * and a progress bar. The numbers all come from the totals prop, which may be missing, and nothing
 * is fetched or kept here. The percentage is worked out once and shared by the spoken text, the
 * visible text and the bar, so the three agree.
 */
import { StyleSheet } from "react-native";
import type { SkillCoverage } from "@/api/records/skills";
import { fmtNum, percentOf } from "@/lib/figures";
import { Card } from "@/ui/Card";
import type { Color } from "@/ui/colors";
import { ProgressBar } from "@/ui/ProgressBar";
import { Column, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { coverageRatio } from "./skillTags";

/** How much of the catalogue is tagged with skills. Without an answer yet, it is as high as with one. */
export function CoverageCard({ totals }: { totals?: SkillCoverage | null }) {
  // Without totals the bar stands at 0 and the visible text leaves the percentage out. With them,
  // coverageRatio stays between 0 and 1, even for 9 tagged of 8 or for a total of 0, so the bar
  // cannot overflow.
  const percent = totals ? percentOf(coverageRatio(totals)) : 0;
  const tagged = fmtNum(totals?.charts_with_skills, 0);
  return (
    <Card>
      <Row gap="l" wrap justify="space-between" align="flex-end">
        <Column {...spoken(`${tagged} charts tagged, ${percent}%`)}>
          <Txt kind="display" tabular>
            {tagged}
          </Txt>
          <Txt kind="small" color="textMuted">
            {totals ? `tagged · ${percent}%` : "tagged"}
          </Txt>
        </Column>
        <Row gap="xl">
          <Figure label="Eligible" value={totals?.total_charts} />
          <Figure label="Missing" value={totals?.charts_missing_skills} color="amber" />
        </Row>
      </Row>
      <ProgressBar value={percent} max={100} height={6} label="Tagged charts" />
      <Txt kind="caption" color="textDim">
        Counts cover Singles ≥ 7 and Doubles ≥ 10, where PIU Center actively tags skills.
      </Txt>
    </Card>
  );
}

type FigureProps = { label: string; value?: number; color?: Color };

/**
 * The value is optional because the totals may still be on their way; fmtNum then decides what
 * stands in its place. Label and figure are spoken as one phrase.
 */
function Figure({ label, value, color }: FigureProps) {
  const figure = fmtNum(value, 0);
  return (
    <Column {...spoken(`${label}: ${figure}`)} align="flex-end">
      <Txt kind="eyebrow" color="textDim" style={styles.capitals}>
        {label}
      </Txt>
      <Txt kind="heading" color={color} tabular>
        {figure}
      </Txt>
    </Column>
  );
}

const styles = StyleSheet.create({ capitals: { textTransform: "uppercase" } });
