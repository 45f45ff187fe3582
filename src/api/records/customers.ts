import type { Id } from "../address";

/** What somebody pays for a membership: the first two keep their price when the plan's rises. */
export type RateTier = "founder" | "early" | "standard";

type CustomerMembership = {
  /** "active", "grace", "lapsed" or "none". */
  status?: string;
  /** Days of the calendar. */
  covered_until?: string | null;
  /** Until when the price is kept after that. */
  renew_by?: string | null;
};

/** Somebody who pays the venue. Amounts are pence. */
export type VenueCustomer = {
  /** None for whoever is only on the venue's own list. */
  user_id?: Id | null;
  member_id?: Id;
  display_name?: string;
  username?: string;
  avatar?: string | null;
  /** "website", "bank", "day_pass" … */
  kinds?: readonly string[];
  visits_30d?: number;
  paid_total_pence?: number;
  rate?: { tier?: string; amount?: number } | null;
  membership?: CustomerMembership | null;
  /** Pays by bank transfer. */
  manual?: { active?: boolean } | null;
};

export type VenueCustomerList = {
  customers?: readonly VenueCustomer[];
  plan?: { name?: string; advertised_amount?: number; locked_amount?: number } | null;
  grace_days?: number;
};

export type CustomerDiscount = {
  id: Id;
  discount_percent?: number;
  applies_to?: string;
  active?: boolean;
  expires_at?: string | null;
};

export type CustomerPayment = {
  /** "website", "bank", or another word for older records. */
  source?: string;
  label?: string;
  at?: string;
  amount_pence?: number;
};

export type VenueCustomerDetail = {
  user?: { username?: string; email?: string | null; avatar?: string | null } | null;
  usage?: {
    last_30?: number;
    last_90?: number;
    lifetime?: number;
    last_visit?: string | null;
  } | null;
  rate?: {
    tier?: RateTier;
    amount?: number;
    advertised?: number;
    keep_rate_by?: string | null;
  } | null;
  approval?: { rate_tier_lost_at?: string | null } | null;
  membership?: CustomerMembership | null;
  manual?: { active?: boolean; expected_amount_pence?: number; due_day?: number } | null;
  discounts?: readonly CustomerDiscount[];
  payments?: readonly CustomerPayment[];
};
