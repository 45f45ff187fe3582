/*
 * Pins down what is sent for a filled-in form, how adherence is averaged, and how a plan is put
 * into words.
 */
import { type AssignForm, assignBody, averageAdherence, planDetail } from "./coaching";

const form: AssignForm = {
  member: null,
  source: "preset",
  preset: "base",
  template: "3",
  weeks: " ",
  name: "",
};
/**
 * The index of the week counts from 0, so this one reads "Week 1 of 4".
 */
const plan = { plan_id: 1, name: "Base", weeks: 4, week_index: 0, goal_label: "5 × D18" };

test.each([
  [{}, { user_id: 7, preset_key: "base", template_id: null }],
  [
    { source: "template", weeks: "6", name: " Autumn " },
    { user_id: 7, template_id: 3, weeks: 6, name: "Autumn" },
  ],
  [
    { source: "template", template: "" },
    { user_id: 7, template_id: null },
  ],
] as const)("%j is sent as %j", (changes, body) => {
  // Through JSON and back, as keys that are undefined drop out on the way: weeks of " " and an
  // empty name aren't sent at all, while a null `template_id` is.
  expect(JSON.parse(JSON.stringify(assignBody({ ...form, ...changes }, 7)))).toEqual(body);
});

test("only measured plans count for the average, and halves round up", () => {
  // 80 and 75 make 77.5, which rounds to 78. Counting the null as 0 would give 52.
  const plans = [80, 75, null].map((pct) => ({ ...plan, adherence_28d: { pct } }));
  expect(averageAdherence(plans)).toBe("78%");
  expect(averageAdherence([plan])).toBe("—");
});

test.each([
  [{}, "Today: rest"],
  [{ today: { type: null, status: null }, next_session: null }, "Today: rest"],
  [{ today: { type: "threshold", status: "none" } }, "Today: Threshold · today"],
  [{ today: { type: "night_run", status: "called_off" } }, "Today: night run · called off"],
  [
    { today: { type: "easy", status: "done" }, next_session: { day: "2026-08-05", type: "long" } },
    "Today: Easy · Done · Next: Wed 5 Aug Long",
  ],
])("a plan with %j reads %j", (facts, line) => {
  expect(planDetail({ ...plan, ...facts })).toBe(`Week 1 of 4 · 5 × D18\n${line}`);
});
