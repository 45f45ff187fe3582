import type { ChartModeKey, TrainingPlanBenchmark } from "@/api/records/trainingPlans";
import { ChartRow } from "@/kit/chart/ChartRow";
import { parseGrade } from "@/kit/grade/grades";
import { fmtInt, levelTag, MODE_COLORS } from "@/kit/plan/vocabulary";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { markOf } from "@/ui/colors";
import { confirmAction } from "@/ui/dialogs";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useBuildBenchmark } from "./queries";

type SetCardProps = {
  mode: ChartModeKey;
  set: NonNullable<TrainingPlanBenchmark["benchmark"]>;
  currentLevel: string;
};

export function SetCard({ mode, set, currentLevel }: SetCardProps) {
  const { theme } = useTheme();
  const { write, isPending } = useBuildBenchmark(mode);
  const rebuild = () =>
    confirmAction(
      "Rebuild the set?",
      `A new set at ${currentLevel} replaces this one. Old runs stay with the old set.`,
      () => write(),
      { confirmLabel: "Rebuild" },
    );
  return (
    <Card eyebrow={`YOUR SET · ${levelTag(mode, set.level)}`}>
      {set.charts.map((chart) => (
        <ChartRow
          key={chart.chart_id}
          title={chart.title}
          jacketUrl={chart.jacket_url}
          withBadge={false}
          line={
            chart.best_grade
              ? `Best ${parseGrade(chart.best_grade).display} · ${fmtInt(chart.best_score)}`
              : "Not played yet"
          }
          right={
            <Txt
              kind="label"
              weight="800"
              color={markOf(theme, MODE_COLORS[chart.mode === "Double" ? "double" : "single"]).ink}
            >
              {levelTag(chart.mode, chart.level)}
            </Txt>
          }
          role="link"
          onPress={() => openPath(links.song(chart.chart_id))}
        />
      ))}
      <Button
        label="Rebuild at your current competitive level"
        variant="text"
        onPress={rebuild}
        busy={isPending}
      />
    </Card>
  );
}
