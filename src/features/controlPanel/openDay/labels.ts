import type { OpenDayClear, OpenDayUpscore } from "@/api/records/openDay";
import { WEEKDAY_LONG } from "@/kit/plan/vocabulary";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { writtenDay } from "@/lib/time/dates";
import { weekdayOf } from "@/lib/time/days";

/** "24 Jul". What is no day stays as it is. */
export const shortDay = (day = "") => writtenDay(day, false) ?? day;

/** "Friday 24 Jul" */
export const weekdayLabel = (day = "") =>
  writtenDay(day) ? `${WEEKDAY_LONG[weekdayOf(day)]} ${shortDay(day)}` : day;

/** PUMBILITY, in tenths at the finest. */
export const points = (value: unknown) => formatNumber(Math.round(readNumber(value) * 10) / 10);

/** "D18" */
export const chartName = ({ mode, level }: { mode?: string | null; level?: number }) =>
  (mode ?? "").charAt(0) + (level ?? "");

export const titleName = (
  { series, tier = "" }: { series?: string | null; tier?: string },
  by: string,
) => (series ? series + by + tier : tier);

export const clearCaption = ({ chart_count = 0, pumbility_gain }: OpenDayClear) =>
  [
    chart_count > 1 && `${chart_count} charts in this batch`,
    !!pumbility_gain && `+${points(pumbility_gain)} pumbility`,
  ]
    .filter(Boolean)
    .join(" · ");

export function upscoreCaption(play: OpenDayUpscore) {
  const { old_score, new_score, gained, old_grade, new_grade } = play;
  const scores = `${formatNumber(old_score)} → ${formatNumber(new_score)}  (+${formatNumber(gained)})`;
  // Where there is no room left, the grades go to the next line together.
  return old_grade === new_grade ? scores : `${scores}  ${old_grade}\u00A0→\u00A0${new_grade}`;
}
