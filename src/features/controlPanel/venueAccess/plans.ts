/*
 * Turns a stored venue plan into the text an admin edits, and that text back into what is sent.
 * `planForm` loads a plan, with `parseCadences` filling in the ways to pay, and `planBody` goes
 * the other way. `planBody` returns either the fields or a sentence, so a caller must check for a
 * string before sending. The fields don't carry the plan's type, which is why `planInput` puts it
 * beside them when two forms are compared.
 */
import type { NewPlan, PlanFields } from "@/api/groups/admin/venue";
import type { MembershipCadence, VenueAccessPlan } from "@/api/records/venueAccess";
import { parseList } from "@/lib/jsonList";
import { inPounds, readPence } from "@/lib/money";
import { readWhole } from "@/lib/numbers";
import { newKey } from "@/shell/settle";

export type PlanType = NewPlan["plan_type"];

export const planTypes = [
  { value: "day_pass_weekday", label: "Weekday day pass" },
  { value: "day_pass_weekend", label: "Weekend day pass" },
  { value: "monthly", label: "Membership" },
] as const satisfies readonly { value: PlanType; label: string }[];

/**
 * A type that isn't in the list is labelled "Membership", so an unknown one still has something to
 * show.
 */
export const planTypeLabel = (type: string) =>
  planTypes.find(({ value }) => value === type)?.label ?? "Membership";

/** As typed. Prices are pounds. */
export const emptyCadence = {
  /** See `shell/settle.ts`. */
  _key: "#0",
  /** The service's name for it, which stays with it while others are taken out. */
  key: "",
  label: "Monthly",
  months: "1",
  duration_days: "",
  price_amount: "",
  square_plan_variation_id: "",
};
type Cadence = typeof emptyCadence;

export type PlanForm = {
  plan_type: string;
  name: string;
  currency: string;
  price_amount: string;
  square_plan_variation_id: string;
  monthly_cadences: readonly Cadence[];
};

/**
 * The copy needs its own `_key`, or two added rows would both be "#0". `key` stays blank.
 */
export const newCadence = (): Cadence => ({ ...emptyCadence, _key: newKey() });

export const emptyPlan: PlanForm = {
  plan_type: "day_pass_weekday",
  name: "",
  currency: "gbp",
  price_amount: "",
  square_plan_variation_id: "",
  monthly_cadences: [emptyCadence],
};

const textOf = (value: unknown) => String(value ?? "");

/**
 * Seven days win over the months: (1, 7) gives "Weekly pass", (3, 0) gives "3 months". Other day
 * counts don't affect the label, so (1, 30) is "Monthly".
 */
const labelFor = (months: number, days: number) =>
  days === 7 ? "Weekly pass" : months === 1 ? "Monthly" : `${months} months`;

/** The ways to pay for a membership, at least one. Members see those that `getMonthlyCadenceOptions` reads. */
export function parseCadences(plan: VenueAccessPlan): readonly Cadence[] {
  const listed = parseList(plan.monthly_cadences);
  // The JSON field is read only if the list itself yields nothing, and the two are not merged.
  const source = listed.length
    ? listed
    : parseList<Partial<MembershipCadence>>(plan.monthly_cadences_json);
  const { price_amount, square_plan_variation_id } = plan;
  // Stands in when neither field lists an option. It has the plan's own price but no key or
  // months, so below it becomes one "Monthly" option of 1 month.
  const only = { price_amount, square_plan_variation_id: square_plan_variation_id ?? "" };
  const options: readonly Partial<MembershipCadence>[] = source.length ? source : [only];
  const keys = options.map(({ key }) => textOf(key));
  return options.map((option, at) => {
    const months = readWhole(option.months) || 1;
    const days = readWhole(option.duration_days);
    const key = keys[at] ?? "";
    // `_key` must differ between rows. The first row with a key uses it, while repeats and blanks
    // go by position: keys "a", "a", "" give "a", "#1", "#2".
    return {
      _key: key && keys.indexOf(key) === at ? key : `#${at}`,
      key,
      label: textOf(option.label) || labelFor(months, days),
      months: String(months),
      duration_days: days ? String(days) : "",
      price_amount: inPounds(option.price_amount),
      square_plan_variation_id: textOf(option.square_plan_variation_id),
    };
  });
}

export const planForm = (plan: VenueAccessPlan): PlanForm => ({
  plan_type: plan.plan_type,
  name: textOf(plan.name),
  currency: plan.currency || "gbp",
  price_amount: inPounds(plan.price_amount),
  square_plan_variation_id: textOf(plan.square_plan_variation_id),
  monthly_cadences: parseCadences(plan),
});

/** Nothing for what can't be a price. "4.999" is one, but with a comma it could be meant in two ways. */
function penceOf(text: string) {
  const pence = readPence(text);
  if (pence !== undefined || text.includes(",")) return pence;
  // Reached by text without a comma that `readPence` didn't take. "4.999" becomes 499.9 and is
  // rounded to 500 pence. NaN fails both comparisons, so text without a leading number gives
  // undefined, as do negative amounts and those from a billion pounds up.
  const pounds = Number.parseFloat(text);
  return pounds >= 0 && pounds < 1e9 ? Math.round(pounds * 100) : undefined;
}

/** What is sent for a plan, or the sentence that refuses it. */
export function planBody(form: PlanForm): PlanFields | string {
  const { currency } = form;
  const name = form.name.trim();
  if (!name) return "Plan name is required.";
  const variation = (text = "") => text.trim() || undefined;
  if (form.plan_type !== "monthly") {
    const price_amount = penceOf(form.price_amount);
    if (price_amount === undefined) return "Enter a valid plan price.";
    const square_plan_variation_id = variation(form.square_plan_variation_id);
    return { name, price_amount, currency, square_plan_variation_id };
  }
  const monthly_cadences = form.monthly_cadences.map((option) => {
    const months = Math.max(1, readWhole(option.months));
    const duration_days = Math.max(0, readWhole(option.duration_days));
    return {
      key: option.key.trim(),
      label: option.label.trim() || labelFor(months, duration_days),
      months,
      duration_days,
      price_amount: penceOf(option.price_amount) ?? Number.NaN,
      currency,
      square_plan_variation_id: option.square_plan_variation_id.trim(),
    };
  });
  // An unreadable price was marked NaN above to keep each option in its place, so that the
  // sentence can count from one: index 1 is "Cadence 2". Returning here keeps NaN out of the body.
  const wrong = monthly_cadences.findIndex(({ price_amount }) => Number.isNaN(price_amount));
  if (wrong >= 0) return `Cadence ${wrong + 1} needs a valid price.`;
  const [first] = monthly_cadences;
  if (!first) return "Add at least one membership checkout option.";
  // A membership's own price and variation are those of its first option, so the order of the
  // options matters. What the form holds in its own two fields is ignored for this type.
  return {
    name,
    price_amount: first.price_amount,
    currency,
    square_plan_variation_id: variation(first.square_plan_variation_id),
    monthly_cadences,
  };
}

/** What two forms are compared by. New options get their keys from the service. */
export const planInput = (form: PlanForm) => [
  form.plan_type,
  planBody({
    ...form,
    monthly_cadences: form.monthly_cadences.map((option) => ({ ...option, key: "" })),
  }),
];

/** What is granted without a payment: the first plan of its kind that is on sale, whatever the day. */
export const activePlanFor = (
  kind: "day_pass" | "subscription",
  plans: readonly VenueAccessPlan[] = [],
) =>
  plans.find(
    ({ active, plan_type }) =>
      active &&
      (kind === "day_pass" ? String(plan_type).startsWith("day_pass_") : plan_type === "monthly"),
  );
