/*
 * Pins down the rules behind the membership pages with tables of sample records: how a
 * subscription reads, which options a plan offers, which days a pass covers and which payment
 * confirms a purchase. Nothing is mocked, since the functions under test take plain records, day
 * strings and times. The rows with null, missing or malformed facts fix the fallbacks that a
 * member gets to see.
 */
import type {
  MembershipCadence,
  VenueAccessPlan,
  VenueSubscription,
} from "@/api/records/venueAccess";
import {
  getCadenceCycleSuffix,
  getCadenceIntervalLabel,
  getMonthlyCadenceOptions,
} from "./cadences";
import { confirmedPayment } from "./confirmedPayment";
import { buildDateChips, dayPassType } from "./passDays";
import { describeAccess, getVenueMembershipSummary } from "./summary";

const period = { current_period_start: "2025-02-06", current_period_end: "2025-03-05" };
/**
 * The renewal falls on the day after the period ends, so a text that mixes up the two dates fails.
 */
const renewing = { ...period, is_recurring: true, renews_at: "2025-03-06" };
const unknown = "Renewal details are unavailable. Refresh to check again.";

// Each row holds a subscription, then its title, period and renewal text. A past due status
// outranks the known renewal date. An expired status and a set `cancelled_at` both switch the
// renewal off, but only the status changes the title. 30 February is no day of the calendar, so
// the whole period becomes "Dates unavailable", although its start is fine.
test.each<[VenueSubscription, string, string, string]>([
  [
    { ...renewing, status: "active" },
    "Membership active",
    "6 Feb 2025 – 5 Mar 2025",
    "Renews automatically on 6 Mar 2025.",
  ],
  [
    { ...renewing, status: "past_due" },
    "Membership payment overdue",
    "6 Feb 2025 – 5 Mar 2025",
    "Renewal payment is overdue. Please contact the dojo to check your payment.",
  ],
  [
    { ...renewing, status: "expired" },
    "Membership ended",
    "6 Feb 2025 – 5 Mar 2025",
    "Automatic renewal is off.",
  ],
  [
    { ...renewing, cancelled_at: "2025-02-10 10:00:00", current_period_start: null },
    "Membership active",
    "Until 5 Mar 2025",
    "Automatic renewal is off.",
  ],
  [
    { ...period, is_recurring: false },
    "Membership active",
    "6 Feb 2025 – 5 Mar 2025",
    "Does not renew automatically. Access ends on 5 Mar 2025.",
  ],
  [
    { ...renewing, current_period_end: "2025-02-30", renews_at: "2025-03-05T00:00:00Z" },
    "Membership active",
    "Dates unavailable",
    unknown,
  ],
  [{ is_recurring: null }, "Membership active", "Dates unavailable", unknown],
])("the membership %j", (subscription, title, shown, renewalText) => {
  // Compares the three texts only; `periodLabel` and `needsAttention` are not covered by these
  // rows.
  expect(getVenueMembershipSummary(subscription)).toMatchObject({
    title,
    period: shown,
    renewalText,
  });
});

test("an access is named only while it is there", () => {
  // `has_access` decides before the type is looked at, and a type without a title of its own still
  // gets a general one.
  expect(describeAccess({ has_access: false, access_type: "monthly" })).toBe("No active access");
  expect(describeAccess({ has_access: true, access_type: "staff" })).toBe("Access active");
});

/**
 * Each row overrides parts of this plan. Its price of 6_000 shows in the second row that a
 * `rate_amount` of 5_500 goes first.
 */
const plan: VenueAccessPlan = { id: 3, plan_type: "monthly", name: "Plan", price_amount: 6_000 };

// A day pass has no options. Broken JSON leaves one monthly option made from the plan itself, and
// an empty list gives way to the JSON. Entries without a key are numbered from 1, the text "6"
// counts as six months, and 0 months become 1.
test.each<[Partial<VenueAccessPlan>, Partial<MembershipCadence>[]]>([
  [{ plan_type: "day_pass_weekday" }, []],
  [
    { monthly_cadences_json: "{broken", currency: "EUR", rate_amount: 5_500 },
    [
      {
        key: "monthly",
        label: "Monthly",
        rate_amount: 5_500,
        currency: "eur",
        is_recurring: false,
      },
    ],
  ],
  [
    { monthly_cadences: [], monthly_cadences_json: '[{"months":"6"},{"duration_days":7}]' },
    [
      { key: "cadence_1", label: "6 months", months: 6 },
      { key: "cadence_2", label: "Weekly Pass", months: 1 },
    ],
  ],
  [
    {
      monthly_cadences: [
        { months: 0, price_amount: 1_250, square_plan_variation_id: " V1 " },
        { square_plan_variation_id: "V2", is_recurring: false },
      ],
    },
    [
      { months: 1, rate_amount: 1_250, is_recurring: true, is_one_time: false },
      { is_recurring: false },
    ],
  ],
])("the options of a plan with %j", (facts, options) => {
  const found = getMonthlyCadenceOptions({ ...plan, ...facts });
  expect(found).toHaveLength(options.length);
  expect(found).toMatchObject(options);
});

// Seven days have a suffix of their own, while 14 days still read "/mo"; the label names the days
// in both cases.
test.each([
  [1, 0, "/mo", "1 month of access"],
  [3, 0, "/3mo", "3 months of access"],
  [1, 7, "/wk", "7 days of access"],
  [1, 14, "/mo", "14 days of access"],
])("%i months or %i days", (months, duration_days, suffix, label) => {
  expect(getCadenceCycleSuffix({ months, duration_days, is_recurring: true })).toBe(suffix);
  expect(getCadenceCycleSuffix({ months, duration_days, is_recurring: false })).toBe("");
  expect(getCadenceIntervalLabel({ months, duration_days })).toBe(label);
});

// The last chip is 13 days after the first: 24 December plus 13 is 6 January. 25 December 2026 is
// a Friday and counts as a weekday, so holidays get no special treatment.
test("passes are sold for two weeks, across the end of the year", () => {
  const chips = buildDateChips("2026-12-24");
  expect(chips).toHaveLength(14);
  expect(chips[0]).toEqual({ value: "2026-12-24", label: "Today", sub: "Dec 24" });
  expect(chips[13]).toEqual({ value: "2027-01-06", label: "Wed", sub: "Jan 6" });
  expect(["2026-12-25", "2026-12-26", "2026-12-27", "2026-12-28"].map(dayPassType)).toEqual([
    "day_pass_weekday",
    "day_pass_weekend",
    "day_pass_weekend",
    "day_pass_weekday",
  ]);
});

test("only a payment that went through since then confirms", () => {
  const at = (clock: string, status = "succeeded") => ({
    status,
    updated_at: `2025-03-01 ${clock}`,
  });
  // Months count from 0 in `Date.UTC`, so 2 is March. The payment times carry no zone and are
  // expected to be read as UTC.
  const since = Date.UTC(2025, 2, 1, 10);
  const later = Date.UTC(2025, 2, 1, 10, 5);
  // The bound is inclusive and the latest success wins; the pending payment at 10:09 is later
  // still, but doesn't count.
  expect(confirmedPayment([at("10:00:00"), at("10:05:00"), at("10:09:00", "pending")], since)).toBe(
    later,
  );
  // One second too early is not enough, and a payment without any time can't confirm either.
  expect(confirmedPayment([at("09:59:59"), { status: "succeeded" }], since)).toBeUndefined();
});
