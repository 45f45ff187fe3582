/*
 * Shows venue administrators the running plans and lets them give a member a plan or end one. The
 * stored plans are read through viewPlan, which also supplies the day on which a change takes
 * place. Both changes go through changePlan: with a plan it sets that one, without one it ends
 * what runs. The member is notified after the change.
 */
import type { PlanAssignment } from "@/api/groups/trainingPlans";
import type { CoachOverview } from "@/api/records/coachPlans";
import { type Endpoints, refuse, venueAdministrator } from "../../call.ts";
import { withId } from "../../world/ids.ts";
import { notify } from "../../world/notify.ts";
import { planOverview } from "../../world/training/plan/overview.ts";
import { changePlan, trainingPlansOf } from "../../world/training/plan/plans.ts";
import { planPresets } from "../../world/training/plan/presets.ts";
import { planFromPreset } from "../../world/training/plan/start.ts";
import { viewPlan } from "../../world/training/plan/view.ts";

/** What members have shared, each like one of the presets. */
const templates = [
  { id: 1, name: "Two evenings and a long Sunday", weeks: 6, shared_by: "mina", preset: "base" },
  { id: 2, name: "Doubles for beginners", weeks: 4, shared_by: "dax", preset: "doubles" },
];

/** Plans that coaches see, set and end. */
export const endpoints: Endpoints = (app, world) => {
  // Worked out anew at each call, so a plan that has ended is no longer found here.
  const running = () =>
    trainingPlansOf(world())
      .everyone()
      .map((player) => viewPlan(world(), player))
      .filter(({ plan }) => plan);

  app.get("/api/training-plans/coach", (c) => {
    venueAdministrator(c);
    return c.json({
      plans: running().flatMap((view) => {
        const { plan, goal, today, upcoming, readiness, adherence_28d } = planOverview(view);
        // Also tells the type checker that there is a plan; the empty array makes flatMap drop the
        // entry.
        if (!plan) return [];
        // today isn't always an object. Any other value counts as no day, and the answer then has
        // null for it.
        const day = typeof today === "object" ? today : undefined;
        const next = upcoming?.[0];
        const { username } = view.player;
        return {
          plan_id: plan.id,
          user: { username },
          name: plan.name,
          weeks: plan.weeks,
          week_index: plan.week_index,
          goal_label: goal?.label ?? "No goal",
          assigned_by: plan.created_by_name,
          today: day?.type ? { type: day.type, status: day.status ?? "none" } : null,
          next_session: next?.type ? { day: next.day, type: next.type } : null,
          readiness: { status: readiness.status },
          adherence_28d: { pct: adherence_28d?.pct ?? null },
        };
      }),
      presets: planPresets.map(({ key, name, weeks }) => ({ key, name, weeks })),
      templates: templates.map(({ preset, ...template }) => template),
    } satisfies CoachOverview);
  });

  app.post("/api/training-plans/coach/assign", async (c) => {
    const coach = venueAdministrator(c);
    const { user_id, preset_key, template_id, ...own } = await c.req.json<PlanAssignment>();
    const player = world().account(String(user_id)) ?? refuse(404, "There is no such member");
    const template = withId(templates, template_id);
    // A template wins over a preset_key sent with it. Its preset must be a key in planPresets, or
    // the lookup below refuses it.
    const key = template?.preset ?? preset_key;
    const preset =
      planPresets.find((each) => each.key === key) ?? refuse(400, "Choose a preset or a template");
    // The coach's own values come first, then the template's, and for weeks the preset's. Template
    // 1 without weeks runs for 6; with weeks set to 8 it runs for 8.
    const { weeks = template?.weeks ?? preset.weeks, name = template?.name } = own;
    // Comes before the id is drawn and the plan is changed, so a refusal leaves the member's
    // present plan alone. The negated range also refuses what isn't a number.
    if (!(weeks >= 1 && weeks <= 26)) return refuse(400, "A plan runs for 1 to 26 weeks");
    const { of, nextId } = trainingPlansOf(world());
    const trainee = of(player);
    const { today } = viewPlan(world(), player);
    const details = { name, weeks };
    const plan = planFromPreset(nextId(), preset, trainee.settings, today, coach.username, details);
    changePlan(trainee, today, plan);
    notify(world(), player, {
      from: coach,
      title: "You have a new training plan",
      message: plan.name,
      link: "/training?tab=plan",
    });
    return c.json({ id: plan.id }, 201);
  });

  app.post("/api/training-plans/coach/:id/end", (c) => {
    const coach = venueAdministrator(c);
    // The view is taken before the plan ends, which is why the notification can still name it.
    const { player, today, plan } =
      running().find(({ plan }) => String(plan?.id) === c.req.param("id")) ??
      refuse(404, "This plan isn’t running any more");
    // No third argument: this ends the plan.
    changePlan(trainingPlansOf(world()).of(player), today);
    notify(world(), player, {
      from: coach,
      title: "Your training plan has ended",
      message: plan?.name,
      link: "/training",
    });
    return c.json({ ok: true });
  });
};
