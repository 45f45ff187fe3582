import { type Id, ifNotEmpty, ifSet, path, withQuery } from "../address";
import type { ApiClient } from "../client";

type Naming = { name: string; description: string };
type ReleaseNote = { title: string; content: string; pinned: boolean };
type PageQuery = { page?: number; limit?: number };
type SearchQuery = PageQuery & { q?: string };

type CadenceInput = {
  key: string;
  label: string;
  months: number;
  duration_days: number;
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

export type NewPlan = PlanFields & {
  venue_id: Id;
  plan_type: "day_pass_weekday" | "day_pass_weekend" | "monthly";
};

export type DiscountInput = {
  user_id: Id;
  venue_id: Id;
  discount_percent: number;
  applies_to: "all" | "monthly" | "day_pass";
  note?: string;
};

export type LedgerEntryInput = {
  direction: string;
  category: string;
  amount_pence: number;
  occurred_on: string;
  period_month: string;
  payment_method: string;
  funding_account: string;
  member_id: Id | null;
  counterparty: string;
  description: string;
  note: string;
  external_reference: string;
  paid_by_name: string;
  reimbursement_status: string;
  reimbursed_on: string;
};

export type AccountingMemberInput = {
  user_id: Id | null;
  display_name: string;
  payment_method: string;
  expected_amount_pence: number;
  due_day: number;
  active: boolean;
  started_on: string;
  ended_on: string;
  note: string;
};

/** Leaves out empty texts, but sends a zero and false. */
const queryString = (query: Record<string, string | number | boolean | undefined> = {}) =>
  withQuery(
    "",
    Object.fromEntries(Object.entries(query).map(([name, value]) => [name, ifNotEmpty(value)])),
  );

/** What the control panel manages, by area. */
export const createAdminApi = (client: ApiClient) => ({
  changelog: {
    list: () => client.request("/api/changelog"),
    create: (entry: ReleaseNote) =>
      client.request("/api/changelog", { method: "POST", body: entry }),
    update: (entryId: Id, changes: Partial<ReleaseNote>) =>
      client.request(path`/api/changelog/${entryId}`, { method: "PUT", body: changes }),
    delete: (entryId: Id) => client.request(path`/api/changelog/${entryId}`, { method: "DELETE" }),
  },

  shoes: {
    list: (query?: SearchQuery) =>
      client.request(`/api/piugame/shoes/catalog/admin${queryString(query)}`),
    create: (form: FormData) =>
      client.request("/api/piugame/shoes/catalog/admin", {
        method: "POST",
        body: form,
        timeoutMs: 30_000,
      }),
    update: (shoeId: Id, form: FormData) =>
      client.request(path`/api/piugame/shoes/catalog/admin/${shoeId}`, {
        method: "PUT",
        body: form,
        timeoutMs: 30_000,
      }),
    delete: (shoeId: Id) =>
      client.request(path`/api/piugame/shoes/catalog/admin/${shoeId}`, { method: "DELETE" }),
    /** Makes this colourway the picture of its model. */
    setDisplay: (shoeId: Id) =>
      client.request(path`/api/piugame/shoes/catalog/admin/${shoeId}/display`, { method: "POST" }),
  },

  songs: {
    missingDurations: (query?: SearchQuery) =>
      client.request(`/api/songs/admin/durations/missing${queryString(query)}`),
    updateDuration: (duration: { song_group_key: string; duration_seconds: number }) =>
      client.request("/api/songs/admin/durations", { method: "PUT", body: duration }),
  },

  users: {
    list: () => client.request("/api/auth/admin/users"),
    waivers: (userId: Id) => client.request(path`/api/auth/admin/users/${userId}/waivers`),
    setEmail: (userId: Id, email: string) =>
      client.request(path`/api/auth/admin/users/${userId}/email`, {
        method: "PUT",
        body: { email },
      }),
    resetPassword: (userId: Id) =>
      client.request(path`/api/auth/admin/users/${userId}/password`, { method: "POST" }),
    forceRecentSync: (userId: Id) =>
      client.request(path`/api/piugame/admin/users/${userId}/sync-recent`, {
        method: "POST",
        timeoutMs: 120_000,
      }),
  },

  features: {
    list: () => client.request("/api/auth/admin/features"),
    users: (feature: string) => client.request(path`/api/auth/admin/features/${feature}/users`),
    grant: (feature: string, userId: Id) =>
      client.request(path`/api/auth/admin/features/${feature}/users`, {
        method: "POST",
        body: { user_id: userId },
      }),
    revoke: (feature: string, userId: Id) =>
      client.request(path`/api/auth/admin/features/${feature}/users/${userId}`, {
        method: "DELETE",
      }),
  },

  groups: {
    list: () => client.request("/api/auth/admin/groups"),
    create: (group: Naming) =>
      client.request("/api/auth/admin/groups", { method: "POST", body: group }),
    update: (groupId: Id, group: Naming) =>
      client.request(path`/api/auth/admin/groups/${groupId}`, { method: "PUT", body: group }),
    delete: (groupId: Id) =>
      client.request(path`/api/auth/admin/groups/${groupId}`, { method: "DELETE" }),

    members: (groupId: Id) => client.request(path`/api/auth/admin/groups/${groupId}/members`),
    addMember: (groupId: Id, userId: Id) =>
      client.request(path`/api/auth/admin/groups/${groupId}/members`, {
        method: "POST",
        body: { user_id: userId },
      }),
    removeMember: (groupId: Id, userId: Id) =>
      client.request(path`/api/auth/admin/groups/${groupId}/members/${userId}`, {
        method: "DELETE",
      }),
    moveMember: (groupId: Id, userId: Id, targetGroupId: Id) =>
      client.request(path`/api/auth/admin/groups/${groupId}/members/${userId}/move`, {
        method: "POST",
        body: { target_group_id: targetGroupId },
      }),

    permissions: (groupId: Id) =>
      client.request(path`/api/auth/admin/groups/${groupId}/permissions`),
    setPermission: (groupId: Id, feature: string, enabled: boolean) =>
      client.request(path`/api/auth/admin/groups/${groupId}/permissions/${feature}`, {
        method: "PUT",
        body: { enabled },
      }),

    notify: (groupId: Id, notice: { title: string; message: string; link?: string }) =>
      client.request(path`/api/auth/admin/groups/${groupId}/notify`, {
        method: "POST",
        body: notice,
      }),
    popup: (groupId: Id, popup: { title: string; slides: { title: string; content: string }[] }) =>
      client.request(path`/api/auth/admin/groups/${groupId}/popup`, {
        method: "POST",
        body: popup,
      }),

    badges: (groupId: Id) => client.request(path`/api/auth/admin/groups/${groupId}/badges`),
    createBadge: (groupId: Id, form: FormData) =>
      client.request(path`/api/auth/admin/groups/${groupId}/badges`, {
        method: "POST",
        body: form,
        timeoutMs: 30_000,
      }),
    updateBadge: (groupId: Id, badgeId: Id, form: FormData) =>
      client.request(path`/api/auth/admin/groups/${groupId}/badges/${badgeId}`, {
        method: "PUT",
        body: form,
        timeoutMs: 30_000,
      }),
    deleteBadge: (groupId: Id, badgeId: Id) =>
      client.request(path`/api/auth/admin/groups/${groupId}/badges/${badgeId}`, {
        method: "DELETE",
      }),
    assignBadgeToAll: (groupId: Id, badgeId: Id, assign: boolean) =>
      client.request(path`/api/auth/admin/groups/${groupId}/badges/${badgeId}/assign-all`, {
        method: assign ? "POST" : "DELETE",
      }),
    assignBadgeToUser: (groupId: Id, badgeId: Id, userId: Id, assign: boolean) =>
      client.request(path`/api/auth/admin/groups/${groupId}/badges/${badgeId}/assign/${userId}`, {
        method: assign ? "POST" : "DELETE",
      }),
  },

  achievements: {
    list: () => client.request("/api/auth/admin/achievements"),
    createSeries: (series: Naming & { key: string }) =>
      client.request("/api/auth/admin/achievements", { method: "POST", body: series }),
    updateSeries: (seriesId: Id, series: Naming) =>
      client.request(path`/api/auth/admin/achievements/${seriesId}`, {
        method: "PUT",
        body: series,
      }),
    deleteSeries: (seriesId: Id) =>
      client.request(path`/api/auth/admin/achievements/${seriesId}`, { method: "DELETE" }),
    createTier: (seriesId: Id, form: FormData) =>
      client.request(path`/api/auth/admin/achievements/${seriesId}/tiers`, {
        method: "POST",
        body: form,
        timeoutMs: 30_000,
      }),
    updateTier: (seriesId: Id, tierId: Id, form: FormData) =>
      client.request(path`/api/auth/admin/achievements/${seriesId}/tiers/${tierId}`, {
        method: "PUT",
        body: form,
        timeoutMs: 30_000,
      }),
    deleteTier: (seriesId: Id, tierId: Id) =>
      client.request(path`/api/auth/admin/achievements/${seriesId}/tiers/${tierId}`, {
        method: "DELETE",
      }),
    evaluate: (seriesKey: string) =>
      client.request(path`/api/auth/admin/achievements/evaluate/${seriesKey}`, { method: "POST" }),
  },

  leaderboards: {
    overScheduler: () => client.request("/api/piugame/admin/over-ranking/scheduler"),
    pumbilityScheduler: () => client.request("/api/piugame/admin/pumbility-ranking/scheduler"),
    runOver: () => client.request("/api/piugame/admin/over-ranking/run", { method: "POST" }),
    runPumbility: () =>
      client.request("/api/piugame/admin/pumbility-ranking/run", { method: "POST" }),
    runs: (query?: PageQuery & { type?: "sync" | "backfill" | "pumbility" }) =>
      client.request(`/api/piugame/admin/over-ranking/runs${queryString(query)}`),
  },

  platformStats: {
    get: ({
      top,
      from,
      to,
      era,
    }: {
      top?: number;
      from?: string;
      to?: string;
      era?: string;
    } = {}) =>
      client.request(
        withQuery("/api/auth/admin/platform-stats", {
          top: ifSet(top),
          from: ifSet(from),
          to: ifSet(to),
          era: ifSet(era),
        }),
      ),
  },

  openDayRoundup: {
    get: ({ from, to, event }: { from?: string; to?: string; event?: string } = {}) =>
      client.request(
        withQuery("/api/auth/admin/open-day-roundup", {
          from: ifSet(from),
          to: ifSet(to),
          event: ifSet(event),
        }),
      ),
  },

  venue: {
    overview: (slug: string, month?: string) =>
      client.request(path`/api/venue-access/admin/overview/${slug}` + queryString({ month })),

    plans: (slug: string) => client.request(path`/api/venue-access/admin/plans/${slug}`),
    createPlan: (plan: NewPlan) =>
      client.request("/api/venue-access/admin/plans", { method: "POST", body: plan }),
    updatePlan: (planId: Id, changes: PlanFields | { active: boolean }) =>
      client.request(path`/api/venue-access/admin/plans/${planId}`, {
        method: "PUT",
        body: changes,
      }),

    memberDetail: (slug: string, userId: Id) =>
      client.request(path`/api/venue-access/admin/member-details/${slug}/${userId}`),
    payments: (slug: string, query?: PageQuery) =>
      client.request(path`/api/venue-access/admin/payments/${slug}` + queryString(query)),

    discounts: (slug: string) => client.request(path`/api/venue-access/admin/discounts/${slug}`),
    grantDiscount: (discount: DiscountInput) =>
      client.request("/api/venue-access/admin/discounts", { method: "POST", body: discount }),
    revokeDiscount: (discountId: Id) =>
      client.request(path`/api/venue-access/admin/discounts/${discountId}`, { method: "DELETE" }),

    customers: (slug: string) => client.request(path`/api/venue-access/admin/customers/${slug}`),
    customerDetail: (slug: string, userId: Id) =>
      client.request(path`/api/venue-access/admin/customers/${slug}/${userId}`),
    setCustomerTier: (slug: string, userId: Id, tier: "founder" | "early" | "standard") =>
      client.request(path`/api/venue-access/admin/customers/${slug}/${userId}/tier`, {
        method: "PUT",
        body: { tier },
      }),

    approvedUsers: (slug: string) =>
      client.request(path`/api/venue-access/admin/approved-users/${slug}`),
    approveUser: (approval: { user_id: Id; venue_id: Id; note?: string }) =>
      client.request("/api/venue-access/admin/approved-users", { method: "POST", body: approval }),
    removeApprovedUser: (venueId: Id, userId: Id) =>
      client.request(path`/api/venue-access/admin/approved-users/${venueId}/${userId}`, {
        method: "DELETE",
      }),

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
    revoke: (kind: "day_pass" | "subscription", id: Id) =>
      client.request(path`/api/venue-access/admin/revoke/${kind}/${id}`, { method: "POST" }),
  },

  emailAlerts: {
    get: () => client.request("/api/auth/admin/email-alerts"),
    set: (category: string, enabled: boolean) =>
      client.request("/api/auth/admin/email-alerts", {
        method: "PUT",
        body: { category, enabled },
      }),
  },

  accounting: {
    /** Only the address: the workbook is downloaded to a file. */
    exportPath: (slug: string) => path`/api/accounting/${slug}/export.xlsx`,
    overview: (slug: string, month?: string) =>
      client.request(path`/api/accounting/${slug}` + queryString({ month })),

    createEntry: (slug: string, entry: LedgerEntryInput) =>
      client.request(path`/api/accounting/${slug}/entries`, { method: "POST", body: entry }),
    updateEntry: (slug: string, entryId: Id, entry: LedgerEntryInput) =>
      client.request(path`/api/accounting/${slug}/entries/${entryId}`, {
        method: "PUT",
        body: entry,
      }),
    voidEntry: (slug: string, entryId: Id) =>
      client.request(path`/api/accounting/${slug}/entries/${entryId}`, { method: "DELETE" }),

    createMember: (slug: string, member: AccountingMemberInput) =>
      client.request(path`/api/accounting/${slug}/members`, { method: "POST", body: member }),
    updateMember: (slug: string, memberId: Id, member: AccountingMemberInput) =>
      client.request(path`/api/accounting/${slug}/members/${memberId}`, {
        method: "PUT",
        body: member,
      }),
  },
});
