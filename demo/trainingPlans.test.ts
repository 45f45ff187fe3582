/*
 * Drives training plans through the API and checks that the overview, the single days and the
 * weekly progress agree with each other. All tests share one service that is reset before each, so
 * a plan made or ended in one test is gone in the next. A test usually reads the overview first,
 * because it gives the service's day and the id of the running plan; it then builds its paths from
 * them, sends a change and reads again. Mina starts with a plan under way, while the tests for
 * newcomer post their own.
 */
import type {
  PlanGoal,
  TrainingPlanBody,
  TrainingPlanDay,
  TrainingPlanOverview,
  TrainingPlanProgress,
} from "@/api/records/trainingPlans";
import { addDays, weekdayOf } from "@/lib/time/days";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import type { StepChart } from "./world/songs/songs";

const service = createService();
const ask = createAsk(service);
beforeEach(() => service.reset());

const plans = "/api/training-plans";
const overview = async (player = "mina") =>
  (await ask<TrainingPlanOverview>(`${plans}/overview`, player)).answer;
const dayOf = async (day: string, player = "mina") =>
  (await ask<TrainingPlanDay>(`${plans}/day/${day}`, player)).answer;

/** The service's day, for a player with or without a plan. */
const todayIn = ({ today }: Pick<TrainingPlanOverview, "today">) =>
  typeof today === "string" ? today : (today?.day ?? "");

const steady = { type: "steady", minutes: 60, mode: "both", grade: "S", hj: 0 } as const;
/**
 * Builds the body of a valid plan, in which facts replace the defaults. The template is keyed by
 * weekday with Sunday as 0, so days 1 to 6 leave Sunday free; a template that fills all seven days
 * is refused.
 */
const bodyWith = (goal: PlanGoal | null, facts: Partial<TrainingPlanBody> = {}) => ({
  name: "Mine",
  template: { days: Object.fromEntries([1, 2, 3, 4, 5, 6].map((day) => [day, steady])) },
  block: { build_weeks: 2, deload_weeks: 1, deload_factor: 0.5, ramp_pct: 20 },
  goal,
  weeks: 6,
  benchmark_every_weeks: 0,
  ...facts,
});

/** Monday is the first day of her third week, Sunday the last one. */
test.each([
  ["a Monday, just after midnight", "2026-12-28T00:20:00Z"],
  ["a Friday that begins a year", "2027-01-01T09:00:00Z"],
  ["a Sunday evening", "2027-01-03T21:30:00Z"],
])("the first player has a story to tell on %s", async (_, now) => {
  // The clock has to be set before the reset, so that the world is built around the mocked day and
  // not the real one. Only Date.now is replaced: new Date() without an argument would still read
  // the real clock.
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.parse(now));
  service.reset();
  const { plan, week, goal, readiness, upcoming, ...rest } = await overview();
  const today = todayIn(rest);
  // Weeks count from zero, so index 2 is the third of eight.
  expect(plan).toMatchObject({ week_index: 2, weeks: 8, preset_key: "build" });
  // A week runs from Monday to Sunday, hence 1 first and 0 last, whatever day today is and even
  // where the year changes within it.
  expect([week?.[0]?.day, today, week?.[6]?.day].map((day) => weekdayOf(day ?? ""))).toEqual([
    1,
    new Date(now).getUTCDay(),
    0,
  ]);
  expect(goal?.progress).toBe(0.96);
  // A missing projected day fails here as well, since an empty text parses to NaN, which is not
  // less than anything.
  expect(Date.parse(goal?.projected_day ?? "")).toBeLessThan(Date.parse(plan?.ends_on ?? ""));
  expect(readiness.suggestion?.type).toBe("easy");
  expect(upcoming?.[0]).toMatchObject({ day: addDays(today, 1), booking: expect.anything() });

  // Reads 31 days, from 28 days ago to the day after tomorrow, so today is at place 28. Her plan
  // began 14 to 20 days ago, which means that the window also takes in days before it.
  const days = await Promise.all(
    Array.from({ length: 31 }, (_, place) => dayOf(addDays(today, place - 28))),
  );
  expect(days[28]?.session?.charts).toHaveLength(6);
  // The set drops repeats. Once today's own status is taken out, the ten below must all occur in
  // these 31 days and no other may, so a change to her story or to the rules for a status can
  // break this list.
  const statuses = new Set(days.map(({ status }) => status));
  // Today is one of them.
  expect(statuses.delete("today") || statuses.delete("in_progress")).toBe(true);
  expect([...statuses].sort()).toEqual(
    [
      ...["done", "missed", "none", "off_plan", "partial", "rest", "rest_broken"],
      ...["skipped", "unplanned", "upcoming"],
    ].sort(),
  );
  // Days without any record of what was played drop out here. The checks that follow each need
  // just one day that fits: a long one, one without a heart rate, and one where accuracy fell by
  // more than 8 points towards the end.
  const actuals = days.flatMap(({ actual }) => actual ?? []);
  expect(actuals.some(({ plays }) => plays >= 24)).toBe(true);
  expect(actuals.some(({ hr_avg }) => !hr_avg)).toBe(true);
  expect(
    actuals.some(
      ({ accuracy_early, accuracy_late }) => Number(accuracy_late) < Number(accuracy_early) - 8,
    ),
  ).toBe(true);
  clock.mockRestore();
});

test("a swap, a skip and a set list are seen wherever the day is", async () => {
  const { plan, ...before } = await overview();
  const today = todayIn(before);
  const act = (action: string, body: object) =>
    ask(`${plans}/${plan?.id}/day/${today}/${action}`, "mina", "POST", body);
  // Reads today in three places and demands that they agree: the overview's entry must equal the
  // one in the week and hold everything that the day's session holds. It returns the session, so
  // every call after an action checks the agreement again.
  const seen = async () => {
    const { today: entry, week } = await overview();
    const { session } = await dayOf(today);
    const inWeek = week?.find(({ day }) => day === today);
    expect(entry).toEqual(inWeek);
    expect(entry).toMatchObject(session ?? {});
    return session;
  };
  const planned = await seen();
  expect(planned?.charts).toHaveLength(6);

  await act("swap", { type: "easy" });
  // A swap empties the set list, because the charts were picked for the former type, and keeps
  // that type in swapped_from. It also settles the suggestion, which is null from then on.
  expect(await seen()).toMatchObject({ type: "easy", swapped_from: planned?.type, charts: [] });
  expect((await overview()).readiness.suggestion).toBe(null);

  await act("fill", { reshuffle: false });
  const first = (await seen())?.charts?.map(({ chart_id }) => chart_id) ?? [];
  await act("fill", { reshuffle: true });
  const second = (await seen())?.charts?.map(({ chart_id }) => chart_id) ?? [];
  // Twelve different ids from two lists of six show that a reshuffle repeats no chart of the list
  // before it.
  expect([first.length, new Set([...first, ...second]).size]).toEqual([6, 12]);

  await act("skip", { skipped: true });
  expect(await seen()).toMatchObject({ skipped: true });
  expect((await dayOf(today)).status).toBe("skipped");
});

test("plays that come in count today, and in the week", async () => {
  const before = await overview();
  const chart = service.world.songs.find("Paper Lantern", "Single", 18) as StepChart;
  service.world.plays.add(service.world.byName("mina") as Account, { chart, score: 981_000 });
  const after = await overview();
  // Without a plan today is a plain text, and before the first play there may be no record, so
  // both count as 0.
  const played = ({ today }: TrainingPlanOverview) =>
    (typeof today === "object" && today?.actual?.plays) || 0;
  expect(played(after)).toBe(played(before) + 1);
  expect(after.today).toMatchObject({ status: "in_progress" });
  expect(after.week_targets?.load_actual).toBeGreaterThan(Number(before.week_targets?.load_actual));
});

test("a new plan ends the former one, whose days stay, and a change leaves the past alone", async () => {
  const { plan: former, ...before } = await overview();
  const today = todayIn(before);
  const yesterday = await dayOf(addDays(today, -1));
  await ask(plans, "mina", "POST", bodyWith(null));
  const { plan } = await overview();
  expect(plan).toMatchObject({ name: "Mine", preset_key: "", week_index: 0, starts_on: today });
  // The day's content stays as it was under the former plan, but it now carries the id of the new
  // one.
  expect(await dayOf(addDays(today, -1))).toEqual({ ...yesterday, plan_id: plan?.id });
  // The former plan ended when the new one was posted, so there is nothing left to end under its
  // id.
  const late = await ask(`${plans}/${former?.id}/end`, "mina", "POST", { status: "abandoned" });
  expect(late.status).toBe(404);

  await ask(`${plans}/${plan?.id}/end`, "mina", "POST", { status: "abandoned" });
  expect(await overview()).toMatchObject({ has_plan: false, plan: null });
  expect(await dayOf(today)).toMatchObject({ plan_id: null, session: null });
});

test("an edited plan keeps its id, its start and the sessions of the past", async () => {
  const { plan, ...before } = await overview();
  // Her plan is in its third week and so at least 14 days old, which puts a day three days ago
  // safely inside it.
  const earlier = addDays(todayIn(before), -3);
  const { session } = await dayOf(earlier);
  await ask(`${plans}/${plan?.id}`, "mina", "PUT", bodyWith(null, { weeks: 10 }));
  expect((await overview()).plan).toMatchObject({
    id: plan?.id,
    starts_on: plan?.starts_on,
    week_index: 2,
    weeks: 10,
  });
  expect((await dayOf(earlier)).session).toEqual(session);
});

test("a plan towards a day ends on it, after an easy day and one of rest", async () => {
  const today = todayIn(await overview("newcomer"));
  const date = addDays(today, 9);
  await ask(plans, "newcomer", "POST", bodyWith({ type: "date", date, label: "City open" }));
  const { plan, goal } = await overview("newcomer");
  // The date decides the length, not the 6 weeks in the body: today and the nine days after it
  // make ten days, which take up two weeks. The plan still ends on the date itself and not at the
  // end of the second week.
  expect(plan).toMatchObject({ weeks: 2, ends_on: date });
  expect(goal).toMatchObject({ label: "City open", detail: "9 days to go" });
  const last = await Promise.all(
    [7, 8, 9, 10].map((days) => dayOf(addDays(today, days), "newcomer")),
  );
  expect(last.map(({ session }) => session?.type)).toEqual([
    "easy",
    "rest",
    "competition",
    undefined,
  ]);
});

test("even the easiest doubles of a newcomer have a set list", async () => {
  const easy = { ...steady, type: "easy" as const, mode: "double" };
  const today = todayIn(await overview("newcomer"));
  // The plan starts today, so the template needs a session on today's weekday for there to be
  // anything to fill.
  const template = { days: { [weekdayOf(today)]: easy }, mode: "both" as const };
  await ask(plans, "newcomer", "POST", bodyWith(null, { template }));
  const { plan } = await overview("newcomer");
  await ask(`${plans}/${plan?.id}/day/${today}/fill`, "newcomer", "POST", { reshuffle: false });
  expect((await dayOf(today, "newcomer")).session?.charts).toHaveLength(6);
});

test("loads build up and ease by the plan's block, and a benchmark replaces a hard session", async () => {
  const hard = { ...steady, type: "threshold" as const };
  const template = { days: { "1": steady, "3": hard, "5": hard }, mode: "both" as const };
  const today = todayIn(await overview("newcomer"));
  await ask(plans, "newcomer", "POST", bodyWith(null, { template, benchmark_every_weeks: 2 }));
  // Plan weeks are counted from today, whatever weekday that is, so each run of seven days holds
  // every weekday once.
  const weeks = await Promise.all(
    [0, 1, 2].map((week) =>
      Promise.all(
        [0, 1, 2, 3, 4, 5, 6].map((day) => dayOf(addDays(today, 7 * week + day), "newcomer")),
      ),
    ),
  );
  // Takes the first session of a type in each week and cuts its text to six characters, which fits
  // minutes of two digits, as in "60 min". A week without that type gives undefined.
  const minutesOf = (type: string) =>
    weeks.map((days) =>
      days.find(({ session }) => session?.type === type)?.session?.text.slice(0, 6),
    );
  // The second week builds on 60 minutes by 20 percent, which makes 72 and reads as 70; the third
  // is the deload week, at half of 60.
  expect(minutesOf("steady")).toEqual(["60 min", "70 min", "30 min"]);
  expect(minutesOf("benchmark")).toEqual([undefined, "30 min", undefined]);
});

test("settings move the bands, say which plays were on hard judge, and allow estimates", async () => {
  const { settings, competitive, ...rest } = await overview();
  const day = addDays(todayIn(rest), -3);
  const before = await dayOf(day);
  const progress = async () => {
    const { weeks = [], has_weight } = (
      await ask<TrainingPlanProgress>(`${plans}/progress`, "mina")
    ).answer;
    return { has_weight, hard: weeks.map(({ minutes_by_band }) => minutes_by_band.vo2max) };
  };
  const { hard, has_weight } = await progress();
  expect(has_weight).toBe(true);

  const games = (await ask<{ game_ids: { game_no: number }[] }>("/api/piugame/game-ids", "mina"))
    .answer;
  // Limits are relative to the player's competitive level. With threshold_max at -3 the hardest
  // band starts one level higher, at -2: for a level of 20 that is 18.
  const lower = { easy_max: -5, steady_max: -4, threshold_max: -3 };
  const news = {
    ...settings,
    bands: { single: lower, double: lower },
    hj_game_nos: games.game_ids.map(({ game_no }) => String(game_no)),
    weight_kg: 0,
  };
  await ask(`${plans}/settings`, "mina", "PUT", news);
  const level = Number(competitive?.single.level);
  expect((await overview()).competitive?.single.ranges?.vo2max?.min).toBe(level - 2);
  // This day was read before the change too. Settings work backwards: its plays were on hard judge
  // in none of the cases before, and in all of them now that every game number is listed.
  const after = await dayOf(day);
  expect(before.actual).toMatchObject({ hj_plays: 0 });
  expect(after.actual?.hj_plays).toBe(after.actual?.plays);
  const later = await progress();
  expect(later.has_weight).toBe(false);
  // Lower bands move past minutes up into the hardest band, so the same week now shows more of
  // them.
  expect(later.hard[4]).toBeGreaterThan(hard[4] ?? 0);
});

test("what can't be done is refused in words", async () => {
  const { plan, ...before } = await overview();
  const today = todayIn(before);
  const allDays = { days: Object.fromEntries([0, 1, 2, 3, 4, 5, 6].map((day) => [day, steady])) };
  const day = (days: number, action: string) =>
    `${plans}/${plan?.id}/day/${addDays(today, days)}/${action}`;
  const past = { type: "date", date: addDays(today, -1), label: "" } as const;
  // Each request breaks one rule. Day 60 is outside because an 8-week plan has 56 days, of which
  // at least 14 have gone; day 2 counts on her plan having a rest day then.
  const refused: [path: string, body: object, error: string][] = [
    [day(-1, "swap"), { type: "easy" }, "This day has passed: its session stays as it was"],
    [day(2, "fill"), { reshuffle: false }, "A rest day needs no set list"],
    [day(60, "skip"), { skipped: true }, "This day is outside the plan"],
    [plans, bodyWith(null, { weeks: 27 }), "A plan runs for 1 to 26 weeks"],
    [plans, bodyWith(past), "That day has already passed"],
    [plans, { ...bodyWith(null), template: allDays }, "Keep at least one rest day"],
  ];
  for (const [path, body, error] of refused) {
    expect((await ask<{ error: string }>(path, "mina", "POST", body)).answer.error).toBe(error);
  }
  // None of the refused requests may have replaced or altered the plan.
  expect((await overview()).plan).toEqual(plan);
});
