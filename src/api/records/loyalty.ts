/** A reward that is redeemed at the till. */
export type LoyaltyGrant = {
  id: string;
  /** `free_weekday_pass`, `guest_pass`, `fridge_credit`, `punch_discount`, `guest_month`, or one yet to come. */
  kind: string;
  value_pence?: number;
  note?: string | null;
};

export type GrantKind =
  "free_weekday_pass" | "guest_pass" | "fridge_credit" | "punch_discount" | "guest_month";

/** A voucher as the staff see it. */
export type StaffGrant = LoyaltyGrant & {
  username?: string | null;
  avatar?: string | null;
  /** "belt_reward", "staff_issue", … */
  source?: string | null;
  status: "issued" | "redeemed";
  issued_at?: string | null;
  redeemed_at?: string | null;
};

type Belt = { name: string; image?: string | null; color?: string | null };

/** Where a member stands at the venue. Belts are earned by visits. */
export type LoyaltyStanding = {
  belt?: (Belt & { tagline?: string | null; permanent?: readonly string[] }) | null;
  next_belt?: (Belt & { visits_to_go: number }) | null;
  visits: number;
  /** The share of the way to the next belt. */
  progress?: number;
  rewards_ready?: readonly LoyaltyGrant[];
  /** Only in the answer to a check-in: what it has earned. */
  newly_awarded?: readonly unknown[];
};

/** The answer to a check-in. Only one's own brings the standing. */
export type CheckinReply = { loyalty?: LoyaltyStanding | null };

export type LadderBelt = Belt & {
  key: string;
  tagline?: string | null;
  /** The number of visits that earns it. */
  threshold: number;
  rewards?: readonly string[];
  earned?: boolean;
};

/** A stripe, earned by months of continuous membership. */
export type TenureTier = {
  key: string;
  name: string;
  image?: string | null;
  months: number;
  tagline?: string | null;
  rewards?: readonly string[];
  earned?: boolean;
};

export type BeltLadder = {
  belts?: readonly LadderBelt[];
  belt?: (Belt & { key: string }) | null;
  next_belt?: { key: string } | null;
  visits?: number;
  progress?: number;
  tenure?: readonly TenureTier[];
  next_tenure?: { key: string; date?: string | null } | null;
  member_since?: string | null;
  tenure_months?: number;
  founder?: {
    is_founder?: boolean;
    window_open?: boolean;
    window_end?: string | null;
    image?: string | null;
  } | null;
};
