import type { PlanFields } from "@/api/groups/admin/venue";
import type { VenueAccessPlan } from "@/api/records/venueAccess";
import {
  emptyCadence,
  emptyPlan,
  hasChanges,
  lostOption,
  optionsIn,
  type PlanForm,
  parseCadences,
  planBody,
  planForm,
  withNewOption,
  withOption,
  withSeen,
} from "./plans";

const membership: VenueAccessPlan = { id: 3, plan_type: "monthly", name: "M", price_amount: 250 };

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
  const option = { ...emptyCadence, price_amount: "5", label: " ", ...typed };
  const form = { ...emptyPlan, plan_type: "monthly", name: "M", monthly_cadences: [option] };
  expect(planBody(form)).toMatchObject({ price_amount: 500, monthly_cadences: [sent] });
});

test("a plan without readable options is sold by the month at its own price", () => {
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
  expect(planBody(form)).toBe("Cadence 2 needs a valid price.");
  const kept = { ...form, monthly_cadences: form.monthly_cadences.slice(0, 1) };
  expect(planBody(kept)).toMatchObject({
    price_amount: 34_500,
    square_plan_variation_id: "Q",
    monthly_cadences: [{ key: "q", label: "3 months", months: 3, price_amount: 34_500 }],
  });
});

test("a saved plan is known by what was sent, whatever names its new options were given", () => {
  const form = { ...planForm(membership), monthly_cadences: [emptyCadence, emptyCadence] };
  const changes = planBody({
    ...form,
    monthly_cadences: form.monthly_cadences.map((option) => ({ ...option, price_amount: "5" })),
  }) as PlanFields;
  const monthly_cadences = changes.monthly_cadences?.map((option, at) => ({
    ...option,
    key: `${at}`,
  }));
  expect(hasChanges({ ...membership, ...changes, monthly_cadences }, changes)).toBe(true);
  expect(hasChanges(membership, changes)).toBe(false);
});

test("what is typed in an option stays with it, whatever a colleague does to the others", () => {
  const option = (key: string, price_amount: number) => ({
    key,
    label: key,
    months: 1,
    price_amount,
  });
  const before = { ...membership, monthly_cadences: [option("a", 100), option("b", 200)] };
  const edit = (form: PlanForm, at: number, part: Parameters<typeof withOption>[2]) =>
    withOption(form, optionsIn(form)[at] as never, part);
  const typed = edit(planForm(before), 1, { price_amount: "3.00" });
  const over = (...options: ReturnType<typeof option>[]): PlanForm => ({
    ...typed,
    monthly_cadences: parseCadences({ ...membership, monthly_cadences: options }),
  });
  const pricesIn = (form: PlanForm) => optionsIn(form).map((each) => each.key + each.price_amount);

  const now = over(option("c", 500), option("b", 250), option("a", 150));
  expect(pricesIn(now)).toEqual(["c5.00", "b3.00", "a1.50"]);
  expect(pricesIn(edit(now, 0, { isOut: true }))).toEqual(["b3.00", "a1.50"]);
  expect(pricesIn(edit(withNewOption(now), 3, { price_amount: "9" }))).toContain("9");
  expect(edit(now, 1, { price_amount: "2.50" }).typed).toEqual({});
  expect(lostOption(over(option("b", 200), option("a", 150)))).toBeUndefined();
  expect(lostOption(over(option("a", 100)))).toMatchObject({ label: "b" });
  // Typing on doesn't make it known, being told does.
  const typedOn = edit(now, 1, { label: "B" });
  expect(lostOption(typedOn)).toMatchObject({ label: "b" });
  expect(lostOption(withSeen(typedOn, now))).toBeUndefined();
});
