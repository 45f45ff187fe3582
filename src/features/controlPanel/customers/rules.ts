/*
 * Turns customer records into the words, colours and numbers of the customers screens, without
 * state or requests. Dates are cut to their day and compared as UTC days, and both the chip and
 * the counts go through `daysUntil`, so that they agree on who is about to end. The current time
 * is a parameter, which lets a caller fix it.
 */
import type { VenueCustomer, VenueCustomerDetail } from "@/api/records/customers";
import { plural } from "@/lib/labels";
import { shortPence } from "@/lib/money";
import { dayAndMonth } from "@/lib/time/dates";
import { parseDayKey, utcDayKey, utcMidnight } from "@/lib/time/days";
import type { Color } from "@/ui/colors";

/**
 * Keeps the day of a timestamp: "2026-06-13 00:00:00" becomes "2026-06-13". Null and undefined
 * become an empty string.
 */
const dayOf = (value: unknown) => String(value ?? "").slice(0, 10);

/** "Mar 4": that very day in every time zone. */
export function calendarDay(value: unknown) {
  const day = parseDayKey(dayOf(value));
  // Text that is no day is shown as it came, up to ten characters, and nothing at all as a dash.
  return day === undefined ? dayOf(value) || "—" : dayAndMonth(day);
}

export function daysUntil(value: unknown, now = Date.now()) {
  const midnight = utcMidnight(dayOf(value));
  const today = utcMidnight(utcDayKey(now)) ?? 0;
  // Midnight is taken from midnight, so the hour doesn't count: from 10 June, 23:00 UTC, to 13
  // June is 259,200,000 ms, or 3. Past days are negative, and an unreadable date gives undefined.
  return midnight === undefined ? undefined : Math.round((midnight - today) / 86_400_000);
}

export function statusChip(
  { membership, manual }: VenueCustomer,
  now = Date.now(),
): { label: string; color: Color } {
  const { status, covered_until, renew_by } = membership ?? {};
  // The order decides. Grace comes before bank payment, while a lapsed member who pays by bank is
  // told as "Bank member", because `manual` is asked before "lapsed".
  if (status === "grace") return { label: `Renew by ${calendarDay(renew_by)}`, color: "amber" };
  if (status !== "active") {
    if (manual?.active) return { label: "Bank member", color: "emerald" };
    if (status === "lapsed") return { label: "Lapsed", color: "#fda4af" };
    return { label: "Visitor", color: "sky" };
  }
  // No end date counts as endlessly far off. With 0 instead, such a member would read "Ends
  // today".
  const left = daysUntil(covered_until, now) ?? Number.POSITIVE_INFINITY;
  // Five days left still count down as "Ends in 5d"; six give the date. `customerCounts` uses the
  // same limit of 5.
  if (left > 5) return { label: `Member · to ${calendarDay(covered_until)}`, color: "emerald" };
  return { label: left > 0 ? `Ends in ${left}d` : "Ends today", color: "amber" };
}

export const isLocked = ({ rate }: VenueCustomer) => !!rate && rate.tier !== "standard";

export function customerCounts(customers: readonly VenueCustomer[], now = Date.now()) {
  // `filter` goes by truthiness, so a test may return undefined for a missing field. The counts
  // overlap: one customer can be in several of them.
  const count = (isOne: (customer: VenueCustomer) => unknown) => customers.filter(isOne).length;
  const isActive = ({ membership }: VenueCustomer) => membership?.status === "active";
  return [
    {
      label: "Active members",
      value: count((customer) => isActive(customer) || customer.manual?.active),
    },
    {
      label: "Ending ≤5d",
      value: count(
        (customer) =>
          customer.membership?.status === "grace" ||
          (isActive(customer) &&
            (daysUntil(customer.membership?.covered_until, now) ?? Number.POSITIVE_INFINITY) <= 5),
      ),
    },
    { label: "Locked at £110", value: count(isLocked) },
    { label: "Day-pass regulars", value: count(({ kinds }) => kinds?.includes("day_pass")) },
  ];
}

export function customerLine(customer: VenueCustomer) {
  const { visits_30d = 0, paid_total_pence, rate } = customer;
  // The locked part is spread from a list that is empty for others, so `join` leaves no separator
  // hanging at the end.
  return [
    visits_30d > 0 ? `${plural(visits_30d, "visit")} / 30d` : "No recent visits",
    `paid ${shortPence(paid_total_pence)}`,
    ...(isLocked(customer) ? [`${shortPence(rate?.amount)} locked`] : []),
  ].join("  ·  ");
}

export function membershipText({ membership }: VenueCustomerDetail) {
  const { status, covered_until, renew_by } = membership ?? {};
  const covered = calendarDay(covered_until);
  if (status === "active") return `Covered until ${covered}`;
  return status === "grace"
    ? `Expired ${covered} — renew by ${calendarDay(renew_by)} to keep the rate`
    : `Lapsed — last covered ${covered}`;
}
