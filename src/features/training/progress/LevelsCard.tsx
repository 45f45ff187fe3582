/*
 * Shows how plays spread over the levels, with one histogram for each mode that has any levels on
 * record, or a line of text when no mode has.
 */
import { progressModes } from "@/kit/chart/progressModes";
import { MODE_COLORS } from "@/kit/plan/vocabulary";
import { LevelHistogram } from "@/kit/plot/LevelHistogram";
import { Card } from "@/ui/Card";
import { markOf } from "@/ui/colors";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Progress } from "./progress";

export function LevelsCard({ levels }: Pick<Progress, "levels">) {
  const { theme } = useTheme();
  // A mode is shown once its record has a key, whatever the count behind it. readProgress puts an
  // empty record where the service sent none, so there is an object to look into.
  const known = progressModes.filter(({ value }) => Object.keys(levels[value]).length);
  return (
    <Card eyebrow="LEVELS" title="Plays by level">
      {known.map(({ value, label, letter }) => (
        <Section
          key={value}
          title={label.toUpperCase()}
          color={markOf(theme, MODE_COLORS[value]).ink}
        >
          <LevelHistogram
            name={`${label} by level`}
            counts={levels[value]}
            color={MODE_COLORS[value]}
            prefix={letter}
          />
        </Section>
      ))}
      {!known.length && (
        <Txt kind="small" color="textMuted">
          No plays in this span yet.
        </Txt>
      )}
    </Card>
  );
}
