/*
 * Puts subscriptions and accesses into the words that a member reads. One rule for what has ended
 * serves the title, the renewal text and `isRunning`, by which a cancellation is also recognised.
 * The functions keep no state, and a date that can't be read shortens or replaces a text instead
 * of failing.
 */
import type { VenueAccess, VenueSubscription } from "@/api/records/venueAccess";
import { englishDay } from "@/lib/time/dates";
import { utcMidnight } from "@/lib/time/days";

/**
 * Only the status ends a membership. One with `cancelled_at` set but another status, or none, is
 * still running.
 */
const hasEnded = ({ status }: VenueSubscription) => status === "expired" || status === "cancelled";

/** A member whose subscription has ended can buy again, although the service still sends it. */
export const isRunning = (subscription: VenueSubscription | null | undefined) =>
  !!subscription && !hasEnded(subscription);

/** "5 Mar 2025", for what is a day of the calendar. */
function dayText(day: string | null | undefined) {
  const midnight = utcMidnight(day);
  // Gives `false` for an unreadable day, which the callers test for. The year is taken from the
  // text itself.
  return midnight !== undefined && `${englishDay(midnight)} ${day?.slice(0, 4)}`;
}

function renewalOf(subscription: VenueSubscription) {
  const { status, cancelled_at, is_recurring } = subscription;
  const end = dayText(subscription.current_period_end);
  const renewal = dayText(subscription.renews_at);
  // Comes first, so an overdue payment is named even if the membership was cancelled.
  if (status === "past_due") {
    return "Renewal payment is overdue. Please contact the dojo to check your payment.";
  }
  if (hasEnded(subscription) || cancelled_at) return "Automatic renewal is off.";
  // Compared strictly, since null means unknown and not "no". A recurring membership without a
  // readable date falls through to the last text too.
  if (is_recurring === true && renewal) return `Renews automatically on ${renewal}.`;
  if (is_recurring === false) {
    return `Does not renew automatically.${end ? ` Access ends on ${end}.` : ""}`;
  }
  return "Renewal details are unavailable. Refresh to check again.";
}

export function getVenueMembershipSummary(subscription: VenueSubscription) {
  const start = dayText(subscription.current_period_start);
  // Without an end no period is shown, even if the start is known; without a start it reads "Until
  // 5 Mar 2025".
  const end = dayText(subscription.current_period_end);
  const needsAttention = subscription.status === "past_due";
  const ended = hasEnded(subscription);
  return {
    title: needsAttention
      ? "Membership payment overdue"
      : `Membership ${ended ? "ended" : "active"}`,
    periodLabel: needsAttention || ended ? "Membership period" : "Active period",
    period: end ? (start ? `${start} – ${end}` : `Until ${end}`) : "Dates unavailable",
    renewalText: renewalOf(subscription),
    needsAttention,
  };
}

const accessTitles = new Map([
  ["group_member", "Dojo Member — Unlimited Access"],
  ["monthly", "Monthly member"],
  ["day_pass", "Day pass active"],
  ["dojo_visitor", "Zudi dozudez"],
]);

/**
 * A missing type is looked up as an empty string, which has no title, and so ends at "Access
 * active".
 */
export const describeAccess = (access: VenueAccess | null | undefined) =>
  access?.has_access
    ? (accessTitles.get(access.access_type ?? "") ?? "Access active")
    : "No active access";
