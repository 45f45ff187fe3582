/*
 * Tests the logic of the setup form without drawing anything: loading it, changing its week, bands
 * and goal, and building the bodies that are saved. Many cases start from one shared `form`, so
 * the functions under test have to return a new form and leave that one alone. The cases near the
 * end open a running plan and check that it survives the way into the form and back.
 */
import type { PlanPreset, TrainingPlanOverview } from "@/api/records/trainingPlans";
import { WEEK_ORDER } from "@/kit/plan/vocabulary";
import { bandRanges, setBandTop } from "./bands";
import { dateGoalHint, dateGoalSpan, setEventText } from "./goal";
import { loadSetupForm } from "./loading";
import { canSavePlan, planBody, settingsBody } from "./saving";
import type { PlanSetupForm, SetupGoal } from "./setupForm";
import {
  choosePreset,
  patchDay,
  setDayType,
  setMinutesPerSession,
  toggleDay,
  toggleSkill,
} from "./week";

/**
 * Eight weeks differ from the form's default of 4, so an 8 in the form must come from a preset.
 */
const preset = (key: string, ...sessions: PlanPreset["sessions"]): PlanPreset => ({
  key,
  name: `The ${key} plan`,
  weeks: 8,
  blurb: "",
  mode: "double",
  sessions,
});
const base = preset("base", "steady", "long", "easy");
/**
 * The rest in the middle takes up one of the player's days; it isn't skipped.
 */
const doubles = preset("doubles", "threshold", "rest", "steady");
const presets = [base, doubles];

const bands = { easy_max: -3, steady_max: -1, threshold_max: 1 };
/**
 * The cast goes through `Partial`, so that `plan` may be absent while the given fields still have
 * to fit the type.
 */
const overview = {
  has_plan: false,
  presets,
  settings: {
    timezone: "",
    bands: { single: bands, double: bands },
    availability: { days: [0, 1], minutes: 90 },
    hj_game_nos: [],
    reminders: 1,
    reminder_hour: 7,
    weight_kg: 70.5,
  },
  competitive: {
    single: { level: 28, source: "competitive" },
    double: { level: 17, source: "default" },
  },
} as Partial<TrainingPlanOverview> as TrainingPlanOverview;

const form = loadSetupForm(overview, false);
const dated = (goal: Partial<SetupGoal>): PlanSetupForm => ({
  ...form,
  goal: { ...form.goal, kind: "date", ...goal },
});

/** The sessions from Monday on. */
const weekOf = ({ template }: PlanSetupForm) =>
  WEEK_ORDER.map((weekday) => {
    // Index 0 is Sunday, so it comes last in the text.
    const day = template[weekday];
    return day ? `${day.type} ${day.minutes} ${day.mode}` : "-";
  }).join(", ");

test("a new plan lays the first preset over the player's days", () => {
  expect(form).toMatchObject({ name: base.name, presetKey: "base", weeks: 8, weight: "70.5" });
  expect(form.goal).toMatchObject({ kind: "clears", level: 29 });
  // Three sessions, two days.
  expect(weekOf(form)).toBe("steady 60 double, -, -, -, -, -, long 90 double");
  // Without a competitive level the default stays 20, with nothing added.
  const bare = loadSetupForm({ ...overview, presets: [], competitive: null }, false);
  expect([weekOf(bare), bare.goal.level]).toEqual(["-, -, -, -, -, -, -", 20]);
});

test("the week follows its preset until one of its days is changed", () => {
  let now = choosePreset(form, doubles);
  expect(now.name).toBe(doubles.name);
  // Two days take the first two entries: Monday gets the threshold session and Sunday the rest.
  expect(weekOf(now)).toBe("threshold 60 single, -, -, -, -, -, -");
  // Thursday joins as the second of three days, so the rest moves to it and Sunday gets the steady
  // session.
  now = setMinutesPerSession(toggleDay(now, presets, 4), presets, 30);
  expect(now.days).toEqual([0, 1, 4]);
  expect(weekOf(now)).toBe("threshold 30 single, -, -, -, -, -, steady 30 double");

  // From here on the week is the player's own, so the 120 minutes below leave its sessions at 30.
  now = setDayType(now, 2, "long");
  const changed = "threshold 30 single, long 30 both, -, -, -, -, steady 30 double";
  expect(weekOf(now)).toBe(changed);
  expect(weekOf(setMinutesPerSession(now, presets, 120))).toBe(changed);
  // Tuesday keeps the session that it got while it wasn't among the days.
  now = toggleDay(toggleDay(now, presets, 2), presets, 0);
  expect(weekOf(now)).toBe("threshold 30 single, long 30 both, -, -, -, -, -");
  // Friday has no session yet and gets a steady one. It lasts 30 minutes, as the form with 120
  // wasn't kept in `now`.
  expect(weekOf(toggleDay(now, presets, 5))).toContain("steady 30 both, -, -");
  // While a plan is edited, a preset leaves its name alone; the new plan above took the preset's
  // name.
  expect(choosePreset({ ...now, isEdit: true, name: "Mine" }, base).name).toBe("Mine");
});

test("the last day stays", () => {
  const one = toggleDay(form, presets, 0);
  // `toBe` wants the very same object, so a refused press must return the form itself and not a
  // copy.
  expect(toggleDay(one, presets, 1)).toBe(one);
});

test("another type of session keeps the minutes and brings its own grade", () => {
  const long = patchDay(form, 1, { minutes: 45, grade: "A", hj: true });
  // Monday is steady already, so this is no change of type and the grade "A" stays. Easy brings
  // "SS" instead.
  expect(setDayType(long, 1, "steady").template[1]).toMatchObject({ minutes: 45, grade: "A" });
  expect(setDayType(long, 1, "easy").template[1]).toMatchObject({
    minutes: 45,
    grade: "SS",
    hj: true,
    mode: "double",
  });
  // A rest day is stored as null, which the counting of sessions relies on.
  expect(setDayType(long, 1, "rest").template[1]).toBeNull();
  // Wednesday is a rest day, and a patch doesn't make a session of it.
  expect(patchDay(form, 3, { minutes: 45 }).template[3]).toBeNull();
});

test("four skills are the most", () => {
  const four = ["run", "jump", "jack", "hands"];
  // A fifth skill is refused, but one that is already held can be taken out of a full list.
  expect(toggleSkill(four, "drill")).toEqual(four);
  expect(toggleSkill(four, "jump")).toEqual(["run", "jack", "hands"]);
});

// The tops start at -3, -1 and 1, and a neighbour moves only when it is in the way: easy at -1
// pushes steady to 0 and leaves threshold at 1.
test.each([
  ["easy", -1, [-1, 0, 1]],
  ["easy", -6, [-6, -1, 1]],
  ["steady", 1, [-3, 1, 2]],
  ["steady", -5, [-6, -5, 1]],
  ["threshold", -2, [-3, -3, -2]],
] as const)("the top of %s at %i moves its neighbours", (band, top, expected) => {
  const { single, double } = setBandTop(form, "single", band, top).bands;
  expect([single.easy_max, single.steady_max, single.threshold_max]).toEqual(expected);
  expect(double).toEqual(bands);
});

// At level 28 the threshold band would end at 29 and the highest begin at 30; both are held at 28.
// Without a level, 20 is used.
test.each([
  [17, "1–14 15–16 17–18 19+"],
  [28, "1–25 26–27 28–28 28+"],
  [undefined, "1–17 18–19 20–21 22+"],
])("the bands around level %s", (level, expected) => {
  expect(Object.values(bandRanges(bands, level)).join(" ")).toBe(expected);
});

// The columns are the goal's day, the days with both ends counted, the weeks rounded up and the
// text of the hint.
test.each([
  ["2026-03-04", 1, 1, "0 weeks and 1 day"],
  ["2026-03-10", 7, 1, "1 week"],
  // The clocks change in between.
  ["2026-04-01", 29, 5, "4 weeks and 1 day"],
])("a plan that ends on %s", (date, days, weeks, length) => {
  // Today is passed in, so the result doesn't depend on when the test runs.
  const span = dateGoalSpan(dated({ date }), "2026-03-04");
  expect(span).toMatchObject({ days, weeks });
  expect(dateGoalHint(date, span)).toContain(`: ${length}, with a taper`);
});

test("no plan ends before it starts, and a running one started on its own first day", () => {
  const past = dated({ date: "2026-03-03" });
  expect(dateGoalSpan(past, "2026-03-04")).toBeUndefined();
  const plan = { id: 7, startsOn: "2026-03-02" };
  // From 2 to 3 March is two days, though today is 20 March: a running plan doesn't look at today.
  expect(dateGoalSpan({ ...past, plan }, "2026-03-20")?.days).toBe(2);
});

test("the plan is called like the event until it gets a name", () => {
  let now = dated({});
  // The first text is taken over because the name is still a preset's, the later ones because the
  // name equals the label before.
  for (const text of ["C", "City", "", "Open"]) now = setEventText(now, presets, text);
  expect(now.name).toBe("Open");
  expect(setEventText({ ...now, name: "Mine" }, presets, "Open 2").name).toBe("Mine");
});

test("what keeps a plan from being saved", () => {
  // Puts Monday's session on the first `count` weekdays and makes the others rest days.
  const days = (count: number) =>
    form.template.map((_, at) => (at < count ? (form.template[1] ?? null) : null));
  const date = { date: "soon" };
  // A blank name is no obstacle, since `planBody` finds another one.
  expect(canSavePlan({ ...form, template: days(6), name: "" }).canSave).toBe(true);
  expect(canSavePlan({ ...dated(date), template: days(7) }).messages).toEqual([
    "Pick the goal day on the calendar.",
    "Keep at least one rest day.",
  ]);
  expect(canSavePlan({ ...form, template: days(0) }).messages).toEqual([
    "Add at least one session.",
  ]);
});

// Unreadable text is sent as 0, whereas mere blanks leave the field out of the body.
test.each([
  ["70.5", 70.5],
  [" 70,5 ", 70.5],
  ["heavy", 0],
  ["  ", undefined],
])("a weight of %j is sent as %j", (weight, expected) => {
  expect(settingsBody({ ...form, weight }).weight_kg).toBe(expected);
});

test("a plan opened to be changed is sent back as it stands", () => {
  const session = { type: "technique", minutes: 45, mode: "both", grade: "A", hj: 1 } as const;
  // These values differ from the form's defaults, such as 2 build weeks against 3, so a field lost
  // in loading would show.
  const body = {
    name: "Mine",
    template: {
      days: {
        0: null,
        1: { ...session, skills: ["run"] },
        2: null,
        3: null,
        4: null,
        5: null,
        6: null,
      },
      mode: "both" as const,
    },
    // With something that this version doesn't know.
    block: { build_weeks: 2, deload_weeks: 0, deload_factor: 0.5, ramp_pct: 5, wave: 3 },
    benchmark_every_weeks: 0,
  };
  const open = (goal: PlanGoalOf) =>
    loadSetupForm(
      {
        ...overview,
        has_plan: true,
        plan: {
          ...{ id: 7, weeks: 5, week_index: 0, is_deload: false, preset_key: "" },
          ...{ starts_on: "2026-03-02", ends_on: "2026-04-05" },
          ...body,
          goal,
        },
      },
      true,
    );
  // The dated goal is tested apart, because its body has no `weeks`.
  for (const goal of [
    { type: "clears", mode: "double", level: 20, grade: "SS", count: 4, hj: 1 },
    { type: "title", mode: "double" },
    { type: "pumbility", metric: "overall", target: 12000, start_value: 0 },
    null,
  ] as const) {
    expect(planBody(open(goal))).toEqual({ ...body, weeks: 5, goal });
  }
  const event = { type: "date", date: "2026-04-05", label: "City open" } as const;
  const opened = open(event);
  expect(planBody({ ...opened, name: " " })).toEqual({ ...body, name: "City open", goal: event });
  expect(opened.plan).toEqual({ id: 7, startsOn: "2026-03-02" });
});

test("numbers that come as text are numbers in the form", () => {
  const { weeks, block, benchmarkEvery, days, minutes, template, goal, reminderHour } =
    loadSetupForm(
      {
        ...overview,
        settings: { availability: { days: ["1", "3"], minutes: "60" }, reminder_hour: "9" },
        has_plan: true,
        plan: {
          weeks: "8",
          block: { build_weeks: "3", deload_weeks: "0", deload_factor: "0.7" },
          benchmark_every_weeks: "2",
          template: { days: { 1: { type: "easy", minutes: "45" } } },
          goal: { type: "clears", level: "20", count: "5" },
        },
      } as unknown as TrainingPlanOverview,
      true,
    );
  expect([weeks, benchmarkEvery, days, minutes, reminderHour]).toEqual([8, 2, [1, 3], 60, 9]);
  // `ramp_pct` is absent above and gets its usual 10, while a "0" counts as given.
  expect(block).toEqual({ build_weeks: 3, deload_weeks: 0, deload_factor: 0.7, ramp_pct: 10 });
  expect([template[1]?.minutes, goal.level, goal.count]).toEqual([45, 20, 5]);
});

/**
 * Only the plan is made non-null, so `open` still accepts a plan whose goal is null.
 */
type PlanGoalOf = NonNullable<TrainingPlanOverview["plan"]>["goal"];
