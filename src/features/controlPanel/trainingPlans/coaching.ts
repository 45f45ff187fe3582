/*
 * Holds the rules of assigned plans without any drawing: what is sent for a form, how a sent plan
 * is recognised, and how plans, offers and adherence read. The form and the rows call these
 * functions, which keep no state and can be tested on their own.
 */
import type { Id } from "@/api/address";
import type { PlanAssignment } from "@/api/groups/trainingPlans";
import type { CoachPlan } from "@/api/records/coachPlans";
import type { DayStatus } from "@/api/records/trainingPlans";
import { fmtDay, STATUS_META, typeName } from "@/kit/plan/vocabulary";

/**
 * What the fields hold, as typed. Both `preset` and `template` keep their choice while the other
 * is in use; `source` decides which one is sent.
 */
export type AssignForm = {
  member: { id: Id; username: string } | null;
  source: "preset" | "template";
  preset: string;
  template: string;
  weeks: string;
  name: string;
};

/**
 * Weeks of "6" go out as 6, and blank ones as undefined. An empty template becomes null before
 * `Number` could turn it into 0.
 */
export const assignBody = (
  { source, preset, template, weeks, name }: AssignForm,
  user_id: Id,
): PlanAssignment => ({
  user_id,
  preset_key: source === "preset" ? preset : undefined,
  template_id: source === "template" && template ? Number(template) : null,
  weeks: weeks.trim() ? Number(weeks) : undefined,
  name: name.trim() || undefined,
});

/** Whether a plan is what the coach has sent. What wasn't typed comes with the preset. */
export const isAssigned =
  ({ member, weeks, name }: AssignForm, coach: string | undefined) =>
  (plan: CoachPlan) =>
    plan.user?.username === member?.username &&
    plan.assigned_by === coach &&
    (!weeks.trim() || Number(plan.weeks) === Number(weeks)) &&
    (!name.trim() || plan.name === name.trim());

type Offer = { name: string; weeks: number; shared_by?: string | null };

/** "Base · 8 wk · by mina" */
export const offerLabel = ({ name, weeks, shared_by }: Offer) =>
  [name || "Plan", weeks && `${weeks} wk`, shared_by && `by ${shared_by}`]
    .filter(Boolean)
    .join(" · ");

/** The mean of all that have been measured. */
export function averageAdherence(plans: readonly CoachPlan[]) {
  // An empty array vanishes in `flatMap`, so plans without a figure don't count, but a measured 0
  // does.
  const measured = plans.flatMap(({ adherence_28d }) => adherence_28d?.pct ?? []);
  const sum = measured.reduce((all, pct) => all + pct, 0);
  // Without this case, no measurements would mean 0 / 0 and read "NaN%".
  return measured.length ? `${Math.round(sum / measured.length)}%` : "—";
}

const words = (key: string) => key.replaceAll("_", " ");
const typeLabel = (type: string) => words(typeName(type));
/**
 * Only own keys count, so a status that happens to be named like something every object inherits
 * isn't looked up. An unknown "called_off" reads "called off", and a known one with an empty label
 * reads "today".
 */
const dayStatusLabel = (status: string) =>
  Object.hasOwn(STATUS_META, status)
    ? STATUS_META[status as DayStatus].label || "today"
    : words(status);

/** Where the plan stands, and what it asks for. */
export function planDetail(plan: CoachPlan) {
  const { today, next_session: next, assigned_by, goal_label } = plan;
  // `week_index` is tested for being a number, as 0 is the first week and would be dropped by a
  // plain truth test.
  const place = [
    plan.weeks &&
      Number.isFinite(plan.week_index) &&
      `Week ${plan.week_index + 1} of ${plan.weeks}`,
    goal_label,
    assigned_by && `set by ${assigned_by}`,
  ];
  const days = [
    `Today: ${today?.type ? `${typeLabel(today.type)} · ${dayStatusLabel(today.status ?? "none")}` : "rest"}`,
    next?.type && `Next: ${fmtDay(next.day)} ${typeLabel(next.type)}`,
    plan.readiness?.status,
  ];
  // Empty parts go before joining, so no separator is left hanging.
  return [place, days].map((parts) => parts.filter(Boolean).join(" · ")).join("\n");
}
