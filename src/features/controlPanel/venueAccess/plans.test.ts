/*
 * Pins how typed plan forms become request bodies and how stored plans become forms again. Typed
 * prices are in pounds and bodies carry pence, so the cases cover both directions, blank or
 * unreadable input, and recognising a stored plan as the one that was sent.
 */
import type { PlanFields } from "@/api/groups/admin/venue";
import type { VenueAccessPlan } from "@/api/records/venueAccess";
import { hasTaken } from "@/lib/isSame";
import { emptyCadence, emptyPlan, parseCadences, planBody, planForm, planInput } from "./plans";

const membership: VenueAccessPlan = { id: 3, plan_type: "monthly", name: "M", price_amount: 250 };

// A comma before two digits is a decimal sign and before three a thousands sign, so 12,50 gives
// 1250 and 1,250 gives 125000. A third decimal is rounded: 4.999 becomes 500.
test.each([
  ["12,50", 1_250],
  ["1,250", 125_000],
  ["4.999", 500],
  ["£5", 500],
  ["4,9999", undefined],
  ["-1", undefined],
  ["five", undefined],
  ["", undefined],
])("a price typed as %p is %p pence", (price_amount, pence) => {
  const body = planBody({ ...emptyPlan, name: " Pass ", price_amount });
  expect(body).toEqual(
    pence ? { name: "Pass", price_amount: pence, currency: "gbp" } : "Enter a valid plan price.",
  );
});

test.each([
  [
    { duration_days: "7", months: "6" },
    { label: "Weekly pass", duration_days: 7, months: 6 },
  ],
  [
    { duration_days: "x", months: "x" },
    { label: "Monthly", duration_days: 0, months: 1 },
  ],
  [{ months: "6" }, { label: "6 months", months: 6 }],
])("an option without a label, %p", (typed, sent) => {
  // The label is a blank, which counts as missing. Days win over months in naming: 7 days with 6
  // months is a weekly pass.
  const option = { ...emptyCadence, price_amount: "5", label: " ", ...typed };
  const form = { ...emptyPlan, plan_type: "monthly", name: "M", monthly_cadences: [option] };
  expect(planBody(form)).toMatchObject({ price_amount: 500, monthly_cadences: [sent] });
});

test("a plan without readable options is sold by the month at its own price", () => {
  // The options text can't be parsed as JSON, so the plan's own 250 pence must come back as 2.50.
  const plan = { ...membership, monthly_cadences_json: "[{", square_plan_variation_id: "V" };
  expect(parseCadences(plan)).toEqual([
    { ...emptyCadence, price_amount: "2.50", square_plan_variation_id: "V" },
  ]);
});

test("what is saved unchanged stays as it was, and no price is made up", () => {
  const options = [
    { key: "q", months: 3, price_amount: 34_500, square_plan_variation_id: "Q" },
    { key: "w", label: "Week", duration_days: 7 },
  ];
  const form = planForm({ ...membership, monthly_cadences: options });
  // The second option has no price, and none may be filled in for it, though the plan itself has
  // one.
  expect(planBody(form)).toBe("Cadence 2 needs a valid price.");
  const kept = { ...form, monthly_cadences: form.monthly_cadences.slice(0, 1) };
  expect(planBody(kept)).toMatchObject({
    price_amount: 34_500,
    square_plan_variation_id: "Q",
    monthly_cadences: [{ key: "q", label: "3 months", months: 3, price_amount: 34_500 }],
  });
});

test("a saved plan is known by what was sent, whatever names its new options were given", () => {
  const options = [emptyCadence, emptyCadence].map((each) => ({ ...each, price_amount: "5" }));
  const form = { ...planForm(membership), monthly_cadences: options };
  const sent = planBody(form) as PlanFields;
  // Plays the server's part by naming the options 0 and 1; hasTaken must still match, and must not
  // match the plan as it was before.
  const monthly_cadences = sent.monthly_cadences?.map((each, at) => ({ ...each, key: `${at}` }));
  const stored = planForm({ ...membership, ...sent, monthly_cadences });
  expect(hasTaken(stored, form, planInput)).toBe(true);
  expect(hasTaken(planForm(membership), form, planInput)).toBe(false);
});
