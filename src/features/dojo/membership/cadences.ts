/*
 * Turns the loosely typed payment options of a monthly plan into complete cadence records, and
 * words their lengths for the buttons. Options come from the plan's list, else from its JSON
 * field, else from the plan itself. Each goes through the same reader, so callers get every field
 * filled.
 */
import type { MembershipCadence, VenueAccessPlan } from "@/api/records/venueAccess";
import { parseList } from "@/lib/jsonList";
import { plural } from "@/lib/labels";
import { readNumber, readWhole } from "@/lib/numbers";
import { asRecord } from "@/lib/records";

/** What is no text or number counts as empty. */
const words = (value: unknown) =>
  typeof value === "string" || typeof value === "number" ? String(value).trim() : "";

/**
 * Amounts, days and percentages below zero become 0.
 */
const count = (value: unknown) => Math.max(0, readWhole(value));

/**
 * Seven days win over the months, which are at least 1 by then: 7 days with 1 month is a "Weekly
 * Pass", not "Monthly".
 */
const cadenceLabel = (months: number, days: number) =>
  days === 7 ? "Weekly Pass" : months === 1 ? "Monthly" : `${months} months`;

/**
 * `position` starts at 1 and names an option without a key, so the second becomes "cadence_2". The
 * rate falls back to the price when it is null or undefined, while a rate of 0 stays 0. An
 * explicit renewal flag beats what the variation id suggests: false with an id present still means
 * no renewal.
 */
function readCadence(
  entry: Partial<MembershipCadence>,
  position: number,
  planCurrency: unknown,
): MembershipCadence {
  const months = Math.max(1, readWhole(entry.months));
  const duration_days = count(entry.duration_days);
  const variation = words(entry.square_plan_variation_id);
  return {
    key: words(entry.key) || `cadence_${position}`,
    label: words(entry.label) || cadenceLabel(months, duration_days),
    months,
    duration_days,
    price_amount: count(entry.price_amount),
    currency: (words(entry.currency) || words(planCurrency) || "gbp").toLowerCase(),
    square_plan_variation_id: variation,
    rate_amount: Math.max(0, readNumber(entry.rate_amount ?? entry.price_amount)),
    rate_tier: words(entry.rate_tier),
    rate_label: words(entry.rate_label),
    rate_eligible: !!entry.rate_eligible,
    service_stripe: { message: words(asRecord(entry.service_stripe)?.message) },
    discounted_amount: count(entry.discounted_amount),
    discount_percent: count(entry.discount_percent),
    is_recurring: !!(entry.is_recurring ?? variation),
    is_one_time: !!(entry.is_one_time ?? !variation),
  };
}

/** The ways to pay for a membership plan. One without any is sold by the month, and doesn't renew. */
export function getMonthlyCadenceOptions(plan: VenueAccessPlan | null | undefined) {
  if (plan?.plan_type !== "monthly") return [];
  const listed = parseList(plan.monthly_cadences);
  const source = listed.length ? listed : parseList(plan.monthly_cadences_json);
  if (source.length) {
    return source.map((entry, index) => readCadence(entry, index + 1, plan.currency));
  }
  // The plan's own price and rate fields serve as the single option. The blank variation id keeps
  // it from counting as renewing by default.
  const only = { ...plan, key: "monthly", currency: "", square_plan_variation_id: "" };
  return [readCadence(only, 1, plan.currency)];
}

type Period = Pick<MembershipCadence, "months" | "duration_days">;

/** What stands after the price of what renews: "/mo". */
export function getCadenceCycleSuffix(option: Period & Pick<MembershipCadence, "is_recurring">) {
  // Seven days come before months here too: "/wk" for a week, "/mo" for one month, "/3mo" for
  // three.
  if (!option.is_recurring) return "";
  if (option.duration_days === 7) return "/wk";
  return option.months === 1 ? "/mo" : `/${option.months}mo`;
}

/**
 * A length in days wins when there is one, since months is at least 1 even for an option sold by
 * days.
 */
export const getCadenceIntervalLabel = ({ months, duration_days }: Period) =>
  `${duration_days > 0 ? plural(duration_days, "day") : plural(months, "month")} of access`;
