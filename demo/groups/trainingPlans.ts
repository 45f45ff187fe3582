/*
 * Lets players read, start, edit and end their own training plan and adjust its single days. Reads
 * go through `viewPlan`, which supplies today's date, the plan and lookups by day; changes to the
 * plan itself go through `changePlan`. Requests that name a plan pass `running`, and those that
 * name a day pass `planned` as well, so a handler gets its data only once the id and the day have
 * been matched. Days are text keys that sort by date, which is why they can be compared with `<`.
 */
import type {
  SessionType,
  TrainingPlanBody,
  TrainingPlanSettings,
} from "@/api/records/trainingPlans";
import { SESSION_META } from "@/kit/plan/vocabulary";
import { addDays, utcMidnight } from "@/lib/time/days";
import { type Call, caller, type Endpoints, refuse } from "../call.ts";
import { planDay } from "../world/training/plan/day.ts";
import { planOverview } from "../world/training/plan/overview.ts";
import { changePlan, trainingPlansOf } from "../world/training/plan/plans.ts";
import { planProgress } from "../world/training/plan/progress.ts";
import type { DayChange } from "../world/training/plan/records.ts";
import { daysBetween, weekIndexOf } from "../world/training/plan/schedule.ts";
import { pickSetList } from "../world/training/plan/setLists.ts";
import { viewPlan } from "../world/training/plan/view.ts";

const mostWeeks = 26;

/** How many days a plan takes. */
function lengthOf({ goal, weeks = Number.NaN }: TrainingPlanBody, startsOn: string) {
  // The goal day counts as a training day: from 1 June to a goal on 10 June is 9 + 1 = 10 days,
  // and a goal on the starting day gives 1.
  const days = goal?.type === "date" ? daysBetween(startsOn, goal.date) + 1 : 7 * weeks;
  // Written as a negation so that NaN is refused here too.
  if (goal?.type === "date" && !(days >= 1)) return refuse(400, "That day has already passed");
  // Missing weeks default to NaN, which fails these comparisons. The upper limit is 7 × 26 = 182
  // days, and half a week, 3.5 days, fails as no whole number.
  if (days >= 1 && days <= 7 * mostWeeks && Number.isInteger(days)) return days;
  return refuse(400, `A plan runs for 1 to ${mostWeeks} weeks`);
}

/** The player's own training plan. */
export const endpoints: Endpoints = (app, world) => {
  const view = (c: Call) => viewPlan(world(), caller(c));
  const traineeOf = (c: Call) => trainingPlansOf(world()).of(caller(c));
  const dayOf = (c: Call) => {
    const day = c.req.param("day") ?? "";
    return utcMidnight(day) === undefined ? refuse(400, "That is no day") : day;
  };

  app.get("/api/training-plans/overview", (c) => c.json(planOverview(view(c))));
  app.get("/api/training-plans/day/:day", (c) => c.json(planDay(view(c), dayOf(c))));

  app.get("/api/training-plans/progress", (c) => {
    const weeks = c.req.query("weeks");
    const count = Number(weeks ?? 1);
    if (!Number.isInteger(count) || count < 1 || count > mostWeeks) {
      return refuse(400, `Progress covers 1 to ${mostWeeks} weeks`);
    }
    // Without the query the 1 above only satisfies the check: `planProgress` gets undefined and
    // settles the range itself.
    return c.json(planProgress(view(c), weeks ? count : undefined));
  });

  app.put("/api/training-plans/settings", async (c) => {
    const trainee = traineeOf(c);
    const settings = await c.req.json<TrainingPlanSettings>();
    if (!settings.availability?.days?.length) return refuse(400, "Choose at least one day");
    // A blank weight isn't sent, and the former one stays.
    trainee.settings = { ...trainee.settings, ...settings };
    return c.json({ ok: true });
  });

  /** The plan that a request asks for, starting today. */
  const readPlan = async (c: Call, startsOn: string) => {
    // `weeks` is split off because the plan keeps its last day instead of a length.
    const { weeks, ...body } = await c.req.json<TrainingPlanBody>();
    // Empty days don't count, so the template needs 1 to 6 filled ones.
    const sessions = Object.values(body.template?.days ?? {}).filter(Boolean).length;
    if (!sessions) return refuse(400, "Add at least one session");
    if (sessions > 6) return refuse(400, "Keep at least one rest day");
    // `ends_on` is the last day of the plan itself: two weeks from 1 June are 14 days and end on
    // 14 June, hence the - 1.
    const ends_on = addDays(startsOn, lengthOf({ weeks, ...body }, startsOn) - 1);
    return { ...body, preset_key: "", starts_on: startsOn, ends_on, until: ends_on };
  };

  // Only the plan that is current for the caller matches. The plan is returned again so that its
  // type no longer allows for a missing one.
  const running = (c: Call) => {
    const current = view(c);
    const { plan } = current;
    return plan && String(plan.id) === c.req.param("id")
      ? { ...current, plan }
      : refuse(404, "This plan isn't running any more");
  };

  app.post("/api/training-plans", async (c) => {
    const { today } = view(c);
    const id = trainingPlansOf(world()).nextId();
    const plan = await readPlan(c, today);
    changePlan(traineeOf(c), today, {
      id,
      created_by_name: "",
      changes: new Map(),
      from: today,
      ...plan,
    });
    return c.json({ id }, 201);
  });

  app.put("/api/training-plans/:id", async (c) => {
    const { plan, today } = running(c);
    // The length counts from the original start, not from today. A plan begun on 1 June and cut to
    // two weeks on 20 June would end on 14 June, which the next check refuses.
    const next = await readPlan(c, plan.starts_on);
    if (next.ends_on < today) {
      return refuse(400, `The plan is in week ${weekIndexOf(plan, today) + 1} already`);
    }
    // The id and the map of day changes carry over from the old plan, so earlier swaps and skips
    // survive an edit.
    changePlan(traineeOf(c), today, { ...plan, ...next, from: today });
    return c.json({ id: plan.id });
  });

  app.post("/api/training-plans/:id/end", (c) => {
    // `running` is evaluated before `changePlan` is entered, so a wrong id is refused with nothing
    // changed. No new plan is passed here.
    changePlan(traineeOf(c), running(c).today);
    return c.json({ ok: true });
  });

  /** A day of the running plan, to be changed. */
  const planned = (c: Call) => {
    const current = running(c);
    const { plan, planOn, on } = current;
    const day = dayOf(c);
    const session = on(day).planned;
    // A planned session isn't enough: the day may belong to another of the player's plans, hence
    // the comparison of ids.
    if (!session || planOn(day)?.id !== plan.id) {
      return refuse(404, "This day is outside the plan");
    }
    const change = (news: DayChange) => {
      // Merged over the day's earlier changes, so skipping a day keeps its swap.
      plan.changes.set(day, { ...plan.changes.get(day), ...news });
      return c.json({ ok: true });
    };
    return { ...current, day, session, change };
  };

  app.post("/api/training-plans/:id/day/:day/swap", async (c) => {
    const { day, today, change } = planned(c);
    const { type } = await c.req.json<{ type?: SessionType }>();
    if (day < today) return refuse(400, "This day has passed: its session stays as it was");
    if (!type || !Object.hasOwn(SESSION_META, type)) return refuse(400, "There is no such session");
    // `setList` is named on purpose: the merge then clears the list that was picked for the former
    // session.
    return change({ swappedTo: type, setList: undefined });
  });

  app.post("/api/training-plans/:id/day/:day/skip", async (c) => {
    const { skipped } = await c.req.json<{ skipped?: boolean }>();
    return planned(c).change({ skipped: !!skipped });
  });

  app.post("/api/training-plans/:id/day/:day/fill", async (c) => {
    const { plan, day, session, change, ...rest } = planned(c);
    const { reshuffle } = await c.req.json<{ reshuffle?: boolean }>();
    if (session.type === "rest") return refuse(400, "A rest day needs no set list");
    const former = plan.changes.get(day)?.setList ?? [];
    // Asking again without `reshuffle` keeps the list and still answers ok. With it, the charts of
    // the former list go to the picker as `without`.
    if (former.length && !reshuffle) return change({});
    const without = former.map(({ chart_id }) => chart_id);
    const setList = pickSetList(world().random, rest, session, without);
    return setList.length ? change({ setList }) : refuse(409, "Choose your benchmark charts first");
  });
};
