/*
 * Turns plan records into the short texts shown on screen and the sentence spoken for a day.
 * Several functions list their parts in order, with false or an empty string where a figure is
 * missing, and pass them through one helper that joins what is left, so a gap leaves no stray
 * separator. The wording of numbers, days, sessions and statuses comes from the shared vocabulary.
 */
import type {
  CompetitiveLevel,
  DayActual,
  DayKey,
  PlanDayEntry,
  PlanGoalProgress,
  PlanReadiness,
  RecentSession,
  SetListChart,
  TrainingPlan,
} from "@/api/records/trainingPlans";
import {
  fmtDay,
  fmtInt,
  fmtMinutes,
  fmtPct,
  sessionMeta,
  statusMeta,
  WEEKDAY_LONG,
} from "@/kit/plan/vocabulary";
import { plural } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";
import { utcMidnight, weekdayOf } from "@/lib/time/days";
import { bandsPlayed } from "../day/day";

/** Joins what there is to say. */
const line = (parts: readonly (string | false | null | undefined)[]) =>
  parts.filter(Boolean).join(" · ");

/** The service counts weeks from 0. */
export const weekName = (index: number) => `Week ${readNumber(index) + 1}`;

/** "Week 2 of 8 · deload · 3 Feb → 30 Mar" */
export const planLine = ({ week_index, weeks, is_deload, starts_on, ends_on }: TrainingPlan) =>
  line([
    `${weekName(week_index)} of ${fmtInt(weeks)}`,
    is_deload && "deload",
    !!starts_on && !!ends_on && `${fmtDay(starts_on, false)} → ${fmtDay(ends_on, false)}`,
  ]);

/**
 * A goal of type "date" shows its detail alone, even with a projected day. With another type, "8
 * of 20" and 2025-06-14 give "8 of 20 · on track for Sat 14 Jun".
 */
export const goalLine = ({ type, detail, projected_day }: PlanGoalProgress) =>
  line([detail, !!projected_day && type !== "date" && `on track for ${fmtDay(projected_day)}`]);

/**
 * The loose comparison catches null and undefined alike, while a ratio of 0 is still a figure and
 * is written as a percentage. A streak of 0 is left out.
 */
export const readinessLine = ({ ratio, streak }: PlanReadiness) =>
  line([
    ratio == null
      ? "Load still calibrating"
      : `Load at ${fmtPct(readNumber(ratio) * 100)} of your usual`,
    streak > 0 && `${plural(streak, "day")} in a row`,
  ]);

/** How the competitive level was found. */
export function levelNote({ source, cleared_charts, level }: CompetitiveLevel) {
  // Any other source, an empty one included, gets the fallback sentence, so the claim about half
  // the clears is made only for these two.
  if (source !== "competitive" && source !== "played") {
    return "Set from your highest cleared level until there is more history.";
  }
  // The count brings its own trailing space, so leaving it out doesn't leave two in the sentence.
  // A count of 0 is still written, as only null and undefined are dropped.
  const count = cleared_charts == null ? "" : `${fmtInt(cleared_charts)} `;
  return `Half your ${count}clears at S${level} are S or better.`;
}

/** "Threshold · 24 plays · 1 h 10 · 142 bpm · 610 kcal" */
export const recentLine = (session: RecentSession) =>
  line([
    sessionMeta(session.type_actual).label,
    plural(session.plays, "play"),
    fmtMinutes(session.minutes_elapsed),
    !!session.hr_avg && `${fmtInt(session.hr_avg)} bpm`,
    !!session.calories && `${fmtInt(session.calories)} kcal`,
  ]);

/** "So far: 12 plays · 9 clears · 48 min · 138 bpm · 5 easy, 4 steady" */
export function actualLine(actual: DayActual) {
  // bandsPlayed settles which bands appear and in what order. If it gives none, the join below
  // yields an empty string, which the helper drops.
  const bands = bandsPlayed(actual).map(({ plays, short }) => `${plays} ${short.toLowerCase()}`);
  return `So far: ${line([
    plural(actual.plays, "play"),
    plural(actual.clears, "clear"),
    fmtMinutes(actual.minutes_elapsed),
    readNumber(actual.hr_avg) > 0 && `${fmtInt(actual.hr_avg)} bpm`,
    bands.join(", "),
  ])}`;
}

/** The first three charts: "Set list: S17 First · D18 Second · S19 Third +2" */
export function setListLine(charts: readonly SetListChart[]) {
  // Mode "Double" at level 18 gives "D18 Song 1". A missing level is written as "?", and trim
  // takes away the space that a missing title leaves behind.
  const named = charts
    .slice(0, 3)
    .map(({ mode, level, title }) =>
      `${mode?.charAt(0) ?? ""}${level ?? "?"} ${title ?? ""}`.trim(),
    );
  // Three charts or fewer leave 0 and no suffix; five give +2.
  const more = charts.length - named.length;
  return `Set list: ${named.join(" · ")}${more > 0 ? ` +${more}` : ""}`;
}

/** How well today has gone, where there was something to do and it has begun. */
export const shownScore = ({ status, type, adherence }: PlanDayEntry) =>
  type === "rest" || status === "today" ? undefined : adherence?.score;

/** What a press on today's card leads to. */
export const todaysAction = ({ charts, type }: PlanDayEntry) =>
  charts?.length ? "Open session" : type === "rest" ? "Details" : "Build the set list";

/**
 * Fixed to UTC because spokenDay hands it the UTC midnight of a day. In the phone's own zone,
 * anywhere west of UTC would read the day before.
 */
const longDay = new Intl.DateTimeFormat("en-GB", {
  day: "numeric",
  month: "long",
  timeZone: "UTC",
});

/** "Wednesday 5 March, Threshold, done" */
export function spokenDay({ day, type, status, skipped }: PlanDayEntry, today: DayKey) {
  // Where this is undefined, the day is spoken as the string it came as, without weekday or month.
  // The comparison with today works on the strings and doesn't depend on it.
  const time = utcMidnight(day);
  const isToday = day === today;
  return [
    time === undefined ? day : `${WEEKDAY_LONG[weekdayOf(day)]} ${longDay.format(time)}`,
    isToday && "today",
    sessionMeta(type).label,
    skipped ? "skipped" : status !== "today" && statusMeta(status).label.toLowerCase(),
  ]
    .filter(Boolean)
    .join(", ");
}
