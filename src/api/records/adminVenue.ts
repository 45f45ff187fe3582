/*
 * Describes a venue's takings, day passes, discounts and single members as the service reports
 * them, with types only and no checks at run time. The month's overview and the member's detail
 * share the payment and subscription types, so a change to those reaches both. Nearly every field
 * may be missing, many also null, so readers need fallbacks.
 */
import type { Id } from "../address";
import type { Checkin } from "./venue";
import type {
  VenueAccessPlan,
  VenueDiscount,
  VenuePayment,
  VenueSubscription,
} from "./venueAccess";

export type VenueDayPass = {
  id: Id;
  username?: string | null;
  avatar?: string | null;
  pass_date?: string;
  plan_name?: string | null;
  status?: string | null;
  created_at?: string | null;
};

type VenueMonth = {
  /** YYYY-MM. */
  month_key: string;
  month_label?: string;
  revenue?: number;
  payment_count?: number;
  day_pass_count?: number;
};

/** The venue's takings in one month, and what holds in any of them. Amounts are pence. */
export type VenueAccessOverview = {
  venue?: { id: Id; name?: string } | null;
  selected_month_label?: string;
  /**
   * Can be absent at two levels: the whole object may be null, and a single figure may be missing,
   * which is not the same as 0.
   */
  stats?: Partial<
    Record<
      | "selected_month_revenue"
      | "selected_month_payments"
      | "selected_month_day_passes"
      | "selected_month_subscriptions"
      | "today_day_passes"
      | "active_subscriptions"
      | "total_revenue",
      number
    >
  > | null;
  month_cards?: readonly VenueMonth[];
  payments?: readonly VenuePayment[];
  day_passes?: readonly VenueDayPass[];
  active_subscribers?: readonly VenueSubscription[];
  plans?: readonly VenueAccessPlan[];
};

/** Stays in the list once it is revoked. */
export type GrantedDiscount = VenueDiscount & {
  id: Id;
  username?: string | null;
  avatar?: string | null;
  /**
   * Tells revoked grants from running ones, since the list holds both.
   */
  active?: boolean;
};

export type VenueMemberDetail = {
  member?: {
    username?: string | null;
    avatar?: string | null;
    first_subscribed_at?: string | null;
    total_subscribed_months?: number | null;
    average_visits_per_week?: number | null;
    total_spent?: number | null;
  } | null;
  subscriptions?: readonly VenueSubscription[];
  payments?: readonly VenuePayment[];
  checkins?: readonly Checkin[];
};
