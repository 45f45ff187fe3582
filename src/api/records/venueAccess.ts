import type { Id } from "../address";

export type VenueSubscription = {
  /** These come only in the staff's lists. */
  id?: Id;
  user_id?: Id;
  username?: string;
  avatar?: string | null;
  subscription_cadence_label?: string | null;
  created_at?: string | null;
  plan_name?: string;
  /** "past_due", "expired" and "cancelled" mean something; any other one is running. */
  status?: string;
  /** Days of the calendar, the same in every time zone. */
  current_period_start?: string | null;
  current_period_end?: string | null;
  renews_at?: string | null;
  /** Set once the member has stopped the renewal. */
  cancelled_at?: string | null;
  is_recurring?: boolean | null;
};

export type DayPass = { id: Id; pass_date?: string; status?: string };

export type VenueDiscount = { discount_percent: number; applies_to: string; note?: string | null };

/** Whether a member may play now, and what gives them the right. */
export type VenueAccess = {
  has_access?: boolean;
  access_type?: string | null;
  subscription?: VenueSubscription | null;
  day_passes?: readonly DayPass[];
  discounts?: readonly VenueDiscount[];
};

/** What a member pays, as the service works it out for them. Amounts are pence. */
type MemberPrice = {
  discounted_amount?: number;
  discount_percent?: number;
  rate_amount?: number | null;
  rate_tier?: string | null;
  rate_label?: string | null;
  rate_eligible?: boolean;
  /** What continuous membership has earned. */
  service_stripe?: { message?: string | null } | null;
};

/** A way to pay for a membership, such as by the month. */
export type MembershipCadence = MemberPrice & {
  key: string;
  label: string;
  months: number;
  /** In place of the months if it isn't 0. */
  duration_days: number;
  price_amount: number;
  currency: string;
  /** Empty for what is bought once. */
  square_plan_variation_id: string;
  is_recurring?: boolean | null;
  is_one_time?: boolean | null;
};

export type VenueAccessPlan = MemberPrice & {
  id: Id;
  venue_id?: Id;
  /** "day_pass_weekday", "day_pass_weekend" or "monthly". */
  plan_type: string;
  name: string;
  price_amount: number;
  currency?: string | null;
  square_plan_variation_id?: string | null;
  active?: boolean;
  monthly_cadences?: readonly Partial<MembershipCadence>[] | null;
  /** The same as JSON, for plans that come without the list. */
  monthly_cadences_json?: string | null;
};

export type VenuePlans = { plans?: readonly VenueAccessPlan[]; approved?: boolean };

export type VenueAccessConfig = { payments_configured?: boolean };

export type VenuePayment = {
  id?: Id;
  status?: string;
  updated_at?: string | null;
  created_at?: string | null;
  /** The rest comes only in the staff's lists. Pence. */
  amount?: number;
  currency?: string | null;
  username?: string | null;
  avatar?: string | null;
  /** In snake_case: "day_pass". */
  payment_type?: string | null;
  description?: string | null;
  plan_name?: string | null;
};

/** The address of a payment page. `resumed` if it is the one of an earlier, unfinished purchase. */
export type Checkout = { checkout_url?: string | null; resumed?: boolean };

export type VisitApplication = {
  id: Id;
  venue_slug?: string;
  username?: string;
  avatar?: string | null;
  email?: string | null;
  experience?: string | null;
  preferred_date?: string | null;
  message?: string | null;
  /** "pending", "approved" or "declined". */
  status?: string;
  admin_note?: string | null;
  created_at?: string;
  decided_by_username?: string | null;
  decided_at?: string | null;
};

export type ApprovedUser = {
  user_id: Id;
  username?: string | null;
  avatar?: string | null;
  note?: string | null;
  created_at?: string;
  approved_by_username?: string | null;
};
