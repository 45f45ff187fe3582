/*
 * Compares what was done in the week with what it asks for, one bar for load and one for time, and
 * shows below how the plan was kept over the last 28 days. The words beside a bar are built once
 * and also passed to it as its value text, so the two can't differ.
 */
import { StyleSheet, View } from "react-native";
import type { PlanAdherence, WeekTargets } from "@/api/records/trainingPlans";
import { fmtInt, fmtMinutes, fmtPct, scoreColor } from "@/kit/plan/vocabulary";
import { readNumber } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { inks, markOf } from "@/ui/colors";
import { ProgressBar } from "@/ui/ProgressBar";
import { Row } from "@/ui/Row";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { CardHead } from "./CardHead";
import { weekName } from "./words";

type TargetsCardProps = { targets: WeekTargets; adherence: PlanAdherence };

/** What the week asks for, and how well the plan has been kept lately. */
export function TargetsCard({ targets, adherence }: TargetsCardProps) {
  const { theme } = useTheme();
  const { load_actual, load_target, minutes_actual, minutes_target } = targets;
  const { pct, done, partial, missed, rest_kept, rest_total } = adherence;
  // The percentage is brought down to a share of 1 for the colour: 85 goes in as 0.85. A missing
  // one is passed on undivided, because null / 100 is 0 and would be coloured like a real score of
  // 0.
  const pctColor = scoreColor(pct == null ? pct : pct / 100, "text");
  // The multiplier has two decimals, so 1.1 reads ×1.10. Rest days show a dash when there were
  // none to keep, instead of 0/0.
  return (
    <Card>
      <CardHead
        eyebrow={`${weekName(targets.index).toUpperCase()} TARGETS${targets.is_deload ? " · DELOAD" : ""}`}
      >
        <Txt kind="small" color="textMuted" tabular>
          {`×${readNumber(targets.multiplier).toFixed(2)} of your base`}
        </Txt>
      </CardHead>
      <Target
        label="Load"
        actual={load_actual}
        target={load_target}
        words={`${fmtInt(load_actual)} / ${fmtInt(load_target)}`}
      />
      <Target
        label="Time"
        color={inks.emerald}
        actual={minutes_actual}
        target={minutes_target}
        words={`${fmtMinutes(minutes_actual)} / ${fmtMinutes(minutes_target)}`}
      />
      <StatGrid>
        <StatTile
          label="LAST 28 DAYS"
          value={fmtPct(pct)}
          color={markOf(theme, pctColor).ink}
          sub={`${fmtInt(done)} done · ${fmtInt(partial)} partial · ${fmtInt(missed)} missed`}
        />
        <StatTile
          label="REST DAYS KEPT"
          value={readNumber(rest_total) ? `${fmtInt(rest_kept)}/${rest_total}` : "—"}
          sub="a rest day is kept by not playing"
        />
      </StatGrid>
    </Card>
  );
}

type TargetProps = { label: string; actual: number; target: number; words: string; color?: string };

/**
 * The bar takes the room that the label and the words leave. Both figures pass through readNumber,
 * which reads "12.5" as 12.5 and null as 0, so the bar gets numbers whatever the service sends.
 */
const Target = ({ label, actual, target, words, color }: TargetProps) => (
  <Row gap="s">
    <Txt kind="small" weight="700" style={styles.label}>
      {label}
    </Txt>
    <View style={styles.bar}>
      <ProgressBar
        value={readNumber(actual)}
        max={readNumber(target)}
        label={label}
        valueText={words}
        color={color}
      />
    </View>
    <Txt kind="small" color="textMuted" tabular style={styles.words}>
      {words}
    </Txt>
  </Row>
);

/**
 * The label's minWidth does for the start of the bars what the words' does for their end.
 */
const styles = StyleSheet.create({
  label: { minWidth: 36 },
  bar: { flex: 1 },
  // So that both bars end at the same place.
  words: { minWidth: "36%", textAlign: "right" },
});
