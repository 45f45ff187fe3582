import type {
  DayKey,
  PlanBand,
  PlanBlock,
  PlanTemplateDay,
  SessionType,
} from "@/api/records/trainingPlans";
import { defaultDay } from "@/features/training/setup/week";
import { rangeText, SESSION_META } from "@/kit/plan/vocabulary";
import { addDays, utcMidnight, weekdayOf } from "@/lib/time/days";
import { day as dayMs } from "../../time.ts";
import type { PlanLevels } from "./levels.ts";
import type { Plan } from "./records.ts";

/** What a plan asks for on a day. */
export type Planned = PlanTemplateDay & {
  note: string;
  skipped: boolean;
  swappedFrom: SessionType | "";
};

export const daysBetween = (from: DayKey, to: DayKey) =>
  Math.round(((utcMidnight(to) ?? Number.NaN) - (utcMidnight(from) ?? Number.NaN)) / dayMs);

/** A plan's weeks begin on the weekday on which it began. Those before it have negative numbers. */
export const weekIndexOf = ({ starts_on }: Pick<Plan, "starts_on">, day: DayKey) =>
  Math.floor(daysBetween(starts_on, day) / 7);

export const weekStart = ({ starts_on }: Pick<Plan, "starts_on">, index: number) =>
  addDays(starts_on, 7 * index);

export const daysFrom = (first: DayKey, count: number) =>
  Array.from({ length: count }, (_, place) => addDays(first, place));

export const weekDays = (first: DayKey) => daysFrom(first, 7);

const buildWeek = ({ build_weeks, deload_weeks }: PlanBlock, index: number) =>
  index % (build_weeks + deload_weeks);

export const isDeload = (block: PlanBlock, index: number) =>
  buildWeek(block, index) >= block.build_weeks;

/** The load of a week as a multiple of the usual one: more with each week of a block, and little in a deload. */
export const multiplierOf = (block: PlanBlock, index: number) =>
  isDeload(block, index)
    ? block.deload_factor
    : 1 + (block.ramp_pct / 100) * buildWeek(block, index);

const rest: PlanTemplateDay = { type: "rest", minutes: 0, mode: "both", grade: "", hj: 0 };

const session = (type: SessionType, longest = 60, mode = "both"): PlanTemplateDay =>
  defaultDay(type, mode, longest) ?? rest;

const inTemplate = ({ template }: Plan, day: DayKey) =>
  template.days[String(weekdayOf(day))] ?? rest;

/** The end of a plan that leads to an event. */
function taperOn({ goal }: Plan, day: DayKey) {
  if (goal?.type !== "date") return undefined;
  switch (daysBetween(day, goal.date)) {
    case 0:
      return { ...session("competition"), note: goal.label || "The day itself" };
    case 1:
      return { ...rest, note: "Rest before the day" };
    case 2:
      return { ...session("easy", 30), note: "Loosen up" };
    default:
      return undefined;
  }
}

/** Every few weeks the first hard session measures instead, or simply the first one. */
function isBenchmark(plan: Plan, day: DayKey) {
  const { benchmark_every_weeks: interval } = plan;
  const index = weekIndexOf(plan, day);
  if (!interval || (index + 1) % interval) return false;
  const sessions = weekDays(weekStart(plan, index)).filter(
    (each) => inTemplate(plan, each).type !== "rest",
  );
  const hard = sessions.find((each) => SESSION_META[inTemplate(plan, each).type].hard);
  return day === (hard ?? sessions[0]);
}

const toFive = (minutes: number) => 5 * Math.round(minutes / 5);

/** The session of a day before anybody touched it. */
function givenOn(plan: Plan, day: DayKey, longest: number): PlanTemplateDay & { note: string } {
  const taper = taperOn(plan, day);
  if (taper) return taper;
  if (isBenchmark(plan, day)) return { ...session("benchmark"), note: "Benchmark week" };
  const planned = inTemplate(plan, day);
  const index = weekIndexOf(plan, day);
  // A session never gets longer than the player has time for, unless it was planned so.
  const most = Math.max(longest, planned.minutes);
  return {
    ...planned,
    minutes: Math.min(most, toFive(planned.minutes * multiplierOf(plan.block, index))),
    note: isDeload(plan.block, index) && planned.type !== "rest" ? "Deload week" : "",
  };
}

export function plannedOn(plan: Plan, day: DayKey, longest: number): Planned {
  const given = givenOn(plan, day, longest);
  const { swappedTo, skipped = false } = plan.changes.get(day) ?? {};
  if (!swappedTo || swappedTo === given.type) return { ...given, skipped, swappedFrom: "" };
  const swapped = session(swappedTo, longest, given.mode);
  return { ...swapped, note: "", skipped, swappedFrom: given.type };
}

/** The bands that a session is played in, from the lowest. */
export const bandsOf: Readonly<Record<SessionType, readonly PlanBand[]>> = {
  rest: [],
  easy: ["easy"],
  steady: ["steady"],
  long: ["steady"],
  threshold: ["threshold"],
  vo2max: ["vo2max"],
  competition: ["threshold", "vo2max"],
  technique: ["easy", "steady"],
  benchmark: ["threshold"],
};

/** How far above the competitive level a plan ever sends somebody. */
const reach = 4;

/** The levels of a session in one mode. */
export function levelsFor(type: SessionType, { level, ranges }: PlanLevels["single"]) {
  const bands = bandsOf[type].map((band) => ranges[band]);
  const max = Math.min(Math.max(...bands.map((band) => band.max)), level + reach);
  // Below that a session would only be a walk.
  const min = Math.min(max, Math.max(Math.min(...bands.map((band) => band.min)), level - 9, 1));
  return { min, max };
}

/** "levels 17–18", or "S17–18, D15–16" where the modes differ. */
function levelText({ type, mode }: Planned, { single, double }: PlanLevels) {
  const [singles, doubles] = [single, double].map((level) => rangeText(levelsFor(type, level)));
  if (mode === "single") return `S${singles}`;
  if (mode === "double") return `D${doubles}`;
  return singles === doubles ? `levels ${singles}` : `S${singles}, D${doubles}`;
}

/** "70 min threshold · levels 17–18 · aim for S" */
export function sessionText(planned: Planned, levels: PlanLevels) {
  const { type, minutes, grade, hj, skills } = planned;
  if (type === "rest") return "A day off the pads";
  if (type === "benchmark") return `${minutes} min benchmark · your five charts`;
  return [
    `${minutes} min ${type === "vo2max" ? "VO2max" : type}`,
    levelText(planned, levels),
    ...(skills?.length ? [skills.join(", ")] : []),
    ...(grade ? [`aim for ${grade}`] : type === "competition" ? [] : ["any pass"]),
    ...(hj ? ["on hard judge"] : []),
  ].join(" · ");
}
