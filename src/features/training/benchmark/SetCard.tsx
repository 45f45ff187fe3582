/*
 * Lists the charts of the current set and lets the player replace it. A row opens the page of its
 * song. Rebuilding goes through a confirmation and then uses the same write that builds a first
 * set, with the mode as its only input.
 */
import type { ChartModeKey, TrainingPlanBenchmark } from "@/api/records/trainingPlans";
import { ChartRow } from "@/kit/chart/ChartRow";
import { parseGrade } from "@/kit/grade/grades";
import { fmtInt, levelTag } from "@/kit/plan/vocabulary";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { confirmAction } from "@/ui/dialogs";
import { LevelTag } from "../LevelTag";
import { useBuildBenchmark } from "./queries";

type SetCardProps = {
  mode: ChartModeKey;
  /**
   * The screen draws this card only when there is a set, so null is ruled out here.
   */
  set: NonNullable<TrainingPlanBenchmark["benchmark"]>;
  /**
   * The level the player has now. It can differ from `set.level`, the level of the set on show:
   * the heading names that one, the dialog this one.
   */
  currentLevel: string;
};

export function SetCard({ mode, set, currentLevel }: SetCardProps) {
  const { write, isPending } = useBuildBenchmark(mode);
  // The write is handed to the dialog as a callback, so the press on the button does not send it
  // directly.
  const rebuild = () =>
    confirmAction(
      "Rebuild the set?",
      `A new set at ${currentLevel} replaces this one. Old runs stay with the old set.`,
      () => write(),
      { confirmLabel: "Rebuild" },
    );
  // The grade decides whether a chart counts as played: without one the line reads "Not played
  // yet", whatever `best_score` holds.
  return (
    <Card eyebrow={`YOUR SET · ${levelTag(mode, set.level)}`}>
      {set.charts.map((chart) => (
        <ChartRow
          key={chart.chart_id}
          title={chart.title || "Unknown song"}
          jacketUrl={chart.jacket_url}
          withBadge={false}
          line={
            chart.best_grade
              ? `Best ${parseGrade(chart.best_grade).display} · ${fmtInt(chart.best_score)}`
              : "Not played yet"
          }
          right={<LevelTag mode={chart.mode} level={chart.level} />}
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
