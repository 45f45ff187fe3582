/*
 * Runs a venue's access: plans, payments, discounts, customers, approved users and passes granted
 * by hand. The reading calls find the venue by its slug, while the bodies that create or grant
 * something carry its `venue_id`, so a screen needs both. Plans and discounts are changed or
 * revoked by their own ids. The writing calls declare no answer type, so a caller reads the
 * matching list again to show the new state.
 */
import { type Id, path } from "../../address";
import type { ApiClient } from "../../client";
import type {
  GrantedDiscount,
  VenueAccessOverview,
  VenueMemberDetail,
} from "../../records/adminVenue";
import type { RateTier, VenueCustomerDetail, VenueCustomerList } from "../../records/customers";
import type { ApprovedUser, VenueAccessPlan, VenuePayment } from "../../records/venueAccess";
import { type PageQuery, queryString } from "./queryString";

/**
 * Has both `months` and `duration_days`. Nothing here derives one from the other, so the caller
 * has to keep them in step.
 */
type CadenceInput = {
  key: string;
  label: string;
  months: number;
  duration_days: number;
  /**
   * In pence like the plan's own price, so 45.00 is sent as 4500.
   */
  price_amount: number;
  currency: string;
  square_plan_variation_id: string;
};

/** Prices are whole pence. */
export type PlanFields = {
  name: string;
  price_amount: number;
  currency: string;
  square_plan_variation_id?: string;
  monthly_cadences?: CadenceInput[];
};

/**
 * The venue and the type are fixed on creation: `PlanFields`, which `updatePlan` takes, has
 * neither.
 */
export type NewPlan = PlanFields & {
  venue_id: Id;
  plan_type: "day_pass_weekday" | "day_pass_weekend" | "monthly";
};

export type DiscountInput = {
  user_id: Id;
  venue_id: Id;
  discount_percent: number;
  /**
   * "day_pass" covers weekday and weekend passes alike, which `plan_type` keeps apart.
   */
  applies_to: "all" | "monthly" | "day_pass";
  note?: string;
};

export const venueAdmin = (client: ApiClient) => ({
  overview: (slug: string, month?: string) =>
    client.request<VenueAccessOverview>(
      path`/api/venue-access/admin/overview/${slug}` + queryString({ month }),
    ),

  plans: (slug: string) =>
    client.request<{ plans?: VenueAccessPlan[] }>(path`/api/venue-access/admin/plans/${slug}`),
  createPlan: (plan: NewPlan) =>
    client.request("/api/venue-access/admin/plans", { method: "POST", body: plan }),
  // Takes one of two shapes. Editing needs at least the name, price and currency; switching a plan
  // on or off needs only the flag, as in `{ active: false }`.
  updatePlan: (planId: Id, changes: PlanFields | { active: boolean }) =>
    client.request(path`/api/venue-access/admin/plans/${planId}`, {
      method: "PUT",
      body: changes,
    }),

  memberDetail: (slug: string, userId: Id) =>
    client.request<VenueMemberDetail>(
      path`/api/venue-access/admin/member-details/${slug}/${userId}`,
    ),
  // `total_pages` may be missing, so paging needs a fallback for it. The query is optional too,
  // and without it no page or limit is sent.
  payments: (slug: string, query?: PageQuery) =>
    client.request<{ payments?: VenuePayment[]; total_pages?: number }>(
      path`/api/venue-access/admin/payments/${slug}` + queryString(query),
    ),

  discounts: (slug: string) =>
    client.request<{ discounts?: GrantedDiscount[] }>(
      path`/api/venue-access/admin/discounts/${slug}`,
    ),
  grantDiscount: (discount: DiscountInput) =>
    client.request("/api/venue-access/admin/discounts", { method: "POST", body: discount }),
  // Takes the discount's own id, not the user's, unlike `removeApprovedUser`.
  revokeDiscount: (discountId: Id) =>
    client.request(path`/api/venue-access/admin/discounts/${discountId}`, { method: "DELETE" }),

  customers: (slug: string) =>
    client.request<VenueCustomerList>(path`/api/venue-access/admin/customers/${slug}`),
  customerDetail: (slug: string, userId: Id) =>
    client.request<VenueCustomerDetail>(path`/api/venue-access/admin/customers/${slug}/${userId}`),
  // The tier has an address of its own, so the request carries nothing else about the customer.
  setCustomerTier: (slug: string, userId: Id, tier: RateTier) =>
    client.request(path`/api/venue-access/admin/customers/${slug}/${userId}/tier`, {
      method: "PUT",
      body: { tier },
    }),

  approvedUsers: (slug: string) =>
    client.request<{ approved_users?: ApprovedUser[] }>(
      path`/api/venue-access/admin/approved-users/${slug}`,
    ),
  approveUser: (approval: { user_id: Id; venue_id: Id; note?: string }) =>
    client.request("/api/venue-access/admin/approved-users", { method: "POST", body: approval }),
  // The first argument is the venue's id here, but its slug in `approvedUsers`.
  removeApprovedUser: (venueId: Id, userId: Id) =>
    client.request(path`/api/venue-access/admin/approved-users/${venueId}/${userId}`, {
      method: "DELETE",
    }),

  // A day pass is tied to one date, where `grantSubscription` counts a number of months.
  grantDayPass: (pass: { user_id: Id; venue_id: Id; plan_id: Id; pass_date: string }) =>
    client.request("/api/venue-access/admin/grant-day-pass", { method: "POST", body: pass }),
  grantSubscription: (subscription: {
    user_id: Id;
    venue_id: Id;
    plan_id: Id;
    period_months: number;
  }) =>
    client.request("/api/venue-access/admin/grant-subscription", {
      method: "POST",
      body: subscription,
    }),
  // `kind` becomes part of the address, so its two values have to match the server's spelling.
  // Revoking day pass 7 posts to `/api/venue-access/admin/revoke/day_pass/7`; the id alone
  // wouldn't say which kind is meant.
  revoke: (kind: "day_pass" | "subscription", id: Id) =>
    client.request(path`/api/venue-access/admin/revoke/${kind}/${id}`, { method: "POST" }),
});
