/*
 * Draws one plan preset as a card that can be pressed, with its name, its length in weeks, an
 * optional blurb and a pill for each session. It holds no state: the caller says whether the
 * preset is chosen and what a press does. A missing name reads "Plan" and missing weeks read as a
 * dash.
 */
import { StyleSheet } from "react-native";
import type { PlanPreset } from "@/api/records/trainingPlans";
import { sessionMeta } from "@/kit/plan/vocabulary";
import { Card } from "@/ui/Card";
import { colorOf } from "@/ui/colors";
import { Pill } from "@/ui/Pill";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type PresetCardProps = { preset: PlanPreset; isChosen: boolean; onPress: () => void };

export function PresetCard({ preset, isChosen, onPress }: PresetCardProps) {
  const styles = useThemedStyles(makeStyles);
  // Keeps the preset's order and its repeats, so steady, long, easy gives three pills in that
  // order.
  const sessions = preset.sessions.map((type) => sessionMeta(type));
  return (
    <Card small selected={isChosen} onPress={onPress} style={isChosen && styles.chosen}>
      <Row gap="s" justify="space-between" align="baseline">
        <Txt kind="label" weight="800" color={isChosen ? "accent" : "text"} style={styles.name}>
          {preset.name || "Plan"}
        </Txt>
        <Txt kind="small" color="textMuted" tabular>
          {preset.weeks ?? "—"} wk
        </Txt>
      </Row>
      {!!preset.blurb && (
        <Txt kind="small" color="textMuted">
          {preset.blurb}
        </Txt>
      )}
      <Row wrap gap="xs">
        {sessions.map(({ label, color }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a week may hold the same session twice
          <Pill key={at} color={color}>
            {label}
          </Pill>
        ))}
      </Row>
    </Card>
  );
}

/**
 * `flexShrink` lets a long name give way to the weeks beside it.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    chosen: { borderColor: colorOf(theme, "accent"), backgroundColor: theme.accentTint },
    name: { flexShrink: 1 },
  });
