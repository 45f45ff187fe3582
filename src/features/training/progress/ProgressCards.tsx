/*
 * Lays out the progress answer as a run of cards: totals first, then charts of single figures by
 * week, with the levels among them. The weekly charts share one helper that turns weeks into bars,
 * so labels and fading come out alike, and each chart supplies just the values that are its own.
 * Totals and adherence use the weeks that count, while the other weekly charts also show those
 * before the plan. Adherence appears only with a plan, and the heart-rate charts only when a week
 * has such data.
 */
import { progressModes } from "@/kit/chart/progressModes";
import { HR_ZONE_META } from "@/kit/heartRate/heartRate";
import {
  BAND_META,
  BAND_ORDER,
  fmtInt,
  fmtMinutes,
  fmtPct,
  MODE_COLORS,
} from "@/kit/plan/vocabulary";
import type { ChartBar } from "@/kit/plot/bars";
import { inks } from "@/ui/colors";
import { InTurn } from "@/ui/InTurn";
import { useTheme } from "@/ui/theme";
import { ChartCard } from "./ChartCard";
import { LevelsCard } from "./LevelsCard";
import {
  bandLegend,
  caloriesNote,
  countedWeeks,
  type Progress,
  type Week,
  weekTexts,
} from "./progress";
import { TotalsCard } from "./TotalsCard";

/**
 * One list gives both the parts of the mode chart and its legend, so names, colours and order
 * agree between the two.
 */
const modes = progressModes.map(({ value, label }) => ({
  mode: value,
  label,
  color: MODE_COLORS[value],
}));

/**
 * Expects the record that readProgress returns. Figures are already numbers there, 0 where the
 * service sent none, so the charts below do sums and comparisons without checking for null.
 */
export function ProgressCards({ progress }: { progress: Progress }) {
  const { theme } = useTheme();
  const { weeks, plan, competitive, has_weight, max_hr } = progress;
  // Makes a bar for each week from its texts, its fading and whatever barOf returns. barOf is
  // spread last, so a faint of its own replaces the one taken from pre; the calorie chart
  // therefore has to name pre again. With a plan, a week of index 0 is labelled W1, and one before
  // the plan gets its first day and is faded. The second argument narrows the weeks, as adherence
  // does.
  const barsOf = (barOf: (week: Week) => Omit<ChartBar, "label">, of = weeks) =>
    of.map((week): ChartBar => ({ ...weekTexts(week, !!plan), faint: week.pre, ...barOf(week) }));

  // One week with a heart rate above 0, or with zones, is enough to bring up that chart, and the
  // other weeks then stand in it with their zeros. Zone times come in seconds and are rounded to
  // whole minutes: 90 seconds count as 2, 29 as 0. In the calorie chart, a week before the plan is
  // plainly faded even if estimated; only later ones are marked as an estimate.
  return (
    <InTurn first={3}>
      <TotalsCard weeks={countedWeeks(progress)} />
      {plan && (
        <ChartCard
          eyebrow="ADHERENCE"
          title="Sessions done, by week"
          bars={barsOf(
            ({ adherence_pct }) => ({ parts: [{ value: adherence_pct, color: theme.accent }] }),
            countedWeeks(progress),
          )}
          height={160}
          write={fmtPct}
          emptyText="No scored sessions yet"
          note="Done counts in full, partial counts half. Rest days are not scored here; keep them by not playing."
        />
      )}
      <ChartCard
        eyebrow="INTENSITY"
        title="Minutes in each band"
        bars={barsOf(({ minutes_by_band }) => ({
          parts: BAND_ORDER.map((band) => ({
            name: BAND_META[band].label,
            value: minutes_by_band[band],
            color: BAND_META[band].color,
          })),
        }))}
        height={190}
        write={fmtMinutes}
        legend={bandLegend(competitive.single)}
        note={`Bands sit around your competitive level (S${competitive.single} / D${competitive.double}) and follow it as it moves.`}
      />
      <ChartCard
        eyebrow="LOAD"
        title="Weekly load against the ramp"
        bars={barsOf(({ load, load_target }) => ({
          parts: [{ value: load, color: theme.accent }],
          target: load_target,
        }))}
        write={fmtInt}
        note="The dashed tick is the target for that week: your base load, ramped through the build weeks and eased in the deload. Faded bars are the weeks before the plan."
      />
      <ChartCard
        eyebrow="MODE"
        title="Singles and doubles plays"
        bars={barsOf(({ plays_by_mode }) => ({
          parts: modes.map(({ label, mode, color }) => ({
            name: label,
            value: plays_by_mode[mode],
            color,
          })),
        }))}
        height={160}
        legend={modes}
      />
      <LevelsCard levels={progress.levels} />
      <ChartCard
        eyebrow="CALORIES"
        title="Energy per week"
        bars={barsOf(({ calories, calories_source, pre }) => ({
          parts: [{ value: calories, color: inks.emerald }],
          faint: pre || (calories_source === "estimate" && "estimate"),
        }))}
        height={160}
        write={fmtInt}
        emptyText={
          has_weight ? "No plays yet" : "Add your weight in plan settings to estimate calories"
        }
        note={caloriesNote(progress)}
      />
      {weeks.some(({ hr_avg }) => hr_avg > 0) && (
        <ChartCard
          eyebrow="HEART RATE"
          title="Average bpm per week"
          bars={barsOf(({ hr_avg }) => ({ parts: [{ value: hr_avg, color: inks.red }] }))}
          height={160}
          note={`Weighted by plays. Zones use your max of ${max_hr} bpm.`}
        />
      )}
      {weeks.some(({ has_zones }) => has_zones) && (
        <ChartCard
          eyebrow="ZONES"
          title="Minutes in each heart-rate zone"
          bars={barsOf(({ zone_seconds }) => ({
            parts: HR_ZONE_META.map(({ key, label, color }) => ({
              name: label,
              value: Math.round(zone_seconds[key] / 60),
              color,
            })),
          }))}
          height={190}
          write={fmtMinutes}
          legend={HR_ZONE_META}
          note="From the per-play heart-rate curves. Plays with only an average put their whole length in that zone."
        />
      )}
      <ChartCard
        eyebrow="ACCURACY"
        title="Perfect + great, per week"
        bars={barsOf(({ accuracy }) => ({ parts: [{ value: accuracy, color: "#a78bfa" }] }))}
        height={150}
        write={(accuracy) => `${accuracy.toFixed(1)}%`}
        note="Clean clears at an easy level matter as much as passes at a hard one. A late-session drop shows on each day."
      />
    </InTurn>
  );
}
