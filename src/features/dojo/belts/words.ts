/*
 * Turns loyalty records into the sentences of the belts feature: dates, reward names, membership
 * length and the founder texts. The functions are pure, and the membership and founder texts both
 * get their dates from longDate.
 */
import type { BeltLadder, LoyaltyGrant } from "@/api/records/loyalty";
import { rewardLabel } from "@/kit/venue/rewards";
import { plural } from "@/lib/labels";
import { formatPence } from "@/lib/money";
import { utcMidnight } from "@/lib/time/days";

/**
 * The position is the month number of getUTCMonth, which counts from 0, so January has to stay
 * first.
 */
const months =
  "January February March April May June July August September October November December".split(
    " ",
  );

/** "5 March 2025", the same on every phone. What is no day stays as it is. */
export function longDate(text: string) {
  // "2025-03-05 23:30:00" is read as "2025-03-05", midnight UTC. The UTC getters below belong to
  // that: local ones would say 4 March on a phone west of Greenwich.
  const time = utcMidnight(text.slice(0, 10));
  if (time === undefined) return text;
  const date = new Date(time);
  return `${date.getUTCDate()} ${months[date.getUTCMonth()]} ${date.getUTCFullYear()}`;
}

/** "Fridge credit · £2.50". Only credit is worth a sum of money. */
export const rewardText = (grant: LoyaltyGrant) =>
  grant.kind === "fridge_credit" && Number(grant.value_pence) > 0
    ? `${rewardLabel(grant)} · ${formatPence(grant.value_pence)}`
    : rewardLabel(grant);

export const membershipLine = ({ member_since, tenure_months }: BeltLadder) =>
  member_since
    ? `Member since ${longDate(member_since)} — ${plural(tenure_months, "month")} and counting.`
    : "Continuous membership earns stripes. Time only moves forward.";

/** Greets founders, and invites others for as long as they can become one. */
export function founderWords(founder: BeltLadder["founder"], paymentsEnabled: boolean) {
  // Stays falsy without a date, and both texts below then leave their date part out.
  const end = founder?.window_end && longDate(founder.window_end);
  // Founders are answered before window and payments are looked at, so their greeting outlasts
  // both.
  if (founder?.is_founder) {
    return {
      kicker: "FOUNDER",
      title: "You were here first.",
      text: `Member before day passes existed. Your price is locked for life — this badge can never be earned again${end ? ` after ${end}` : ""}.`,
    };
  }
  if (!founder?.window_open || !paymentsEnabled) return undefined;
  return {
    kicker: end ? `FOUNDER WINDOW CLOSES ${end.toUpperCase()}` : "FOUNDER WINDOW",
    title: "Become a Founder",
    text: "Join as a member before the window closes and hold the Founder crest forever — price locked for life. After that, membership stays open, but nobody can ever be a Founder again.",
  };
}
