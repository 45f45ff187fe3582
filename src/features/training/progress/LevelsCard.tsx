import { MODE_COLORS } from "@/kit/plan/vocabulary";
import { LevelHistogram } from "@/kit/plot/LevelHistogram";
import { Card } from "@/ui/Card";
import { markOf } from "@/ui/colors";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Progress } from "./progress";

const modes = [
  { mode: "single", title: "Singles", prefix: "S" },
  { mode: "double", title: "Doubles", prefix: "D" },
] as const;

export function LevelsCard({ levels }: Pick<Progress, "levels">) {
  const { theme } = useTheme();
  const known = modes.filter(({ mode }) => Object.keys(levels[mode]).length);
  return (
    <Card eyebrow="LEVELS" title="Plays by level">
      {known.map(({ mode, title, prefix }) => (
        <Section
          key={mode}
          title={title.toUpperCase()}
          color={markOf(theme, MODE_COLORS[mode]).ink}
        >
          <LevelHistogram
            name={`${title} by level`}
            counts={levels[mode]}
            color={MODE_COLORS[mode]}
            prefix={prefix}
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
