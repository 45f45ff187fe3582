import type { LoyaltyGrant } from "@/api/records/loyalty";

export const LOYALTY_REWARD_LABELS: Record<string, string> = {
  free_weekday_pass: "Free weekday entry",
  guest_pass: "Bring a friend — free entry",
  fridge_credit: "Fridge credit",
  punch_discount: "Entry discount",
  guest_month: "Gift month",
};

/** A kind that this version doesn't know yet is told in its own words. */
export const rewardLabel = ({ kind }: Pick<LoyaltyGrant, "kind">) =>
  Object.hasOwn(LOYALTY_REWARD_LABELS, kind)
    ? (LOYALTY_REWARD_LABELS[kind] as string)
    : (kind || "reward").replaceAll("_", " ");

/** What the member shows at the till. */
export const voucherCode = ({ id }: Pick<LoyaltyGrant, "id">) =>
  String(id).slice(0, 6).toUpperCase();
