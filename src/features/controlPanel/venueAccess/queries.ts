/*
 * Reads the venue's admin lists into the query cache and finds out from them whether a write took
 * effect. Everything cached here is stale at once, so it can be shown while it is read again. An
 * overview's answer also carries the plans, so reading a month may update the plans' cache entry,
 * too. The functions that look for an outcome take what the cache knew at the moment they are
 * called, which must therefore be before the write is sent.
 */
import {
  type QueryClient,
  type QueryKey,
  type QueryState,
  queryOptions,
} from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { DiscountInput } from "@/api/groups/admin/venue";
import { knownBefore, lookForNew, lookWhether } from "@/api/lostAnswers";
import type { VenueAccessOverview, VenueMemberDetail } from "@/api/records/adminVenue";
import type { VenueAccessPlan } from "@/api/records/venueAccess";
import { adminApi } from "@/api/registry";
import { unlessDone } from "@/kit/admin/unlessDone";
import { fetchApplications } from "@/kit/venue/applications";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { readNumber } from "@/lib/numbers";
import { listOf, plainRecord, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { utcDayKey } from "@/lib/time/days";
import { dayMs, readTime } from "@/lib/time/instants";

declare module "@/api/queryKeys" {
  // Merged into the shared interface. Each tuple holds what follows the name in a query key, such
  // as the month of an overview.
  interface QueryKeys {
    "admin-venue-overview": [month: string];
    "admin-venue-plans": [];
    "admin-venue-approved": [];
    "admin-venue-applications": [];
    "admin-venue-discounts": [];
    "admin-venue-payments": [page: number];
    "admin-venue-member": [id: Id];
  }
}

/** The service counts months in UTC. */
export const currentMonthKey = () => utcDayKey(Date.now()).slice(0, 7);

const rows = <T extends object>(list: readonly T[] | null | undefined) =>
  recordsIn(list).map(plainRecord);
const plainRows = listOf(
  recordReader<{ status?: string; payment_type?: string }>({ status: text, payment_type: text }),
);

/**
 * Both writers of the plans' cache entry, `fetchPlans` and `overviewQuery`, go through this
 * reader, so the entry has one shape whichever came last.
 */
const readPlans = (list: readonly VenueAccessPlan[] | undefined) =>
  recordsIn(list).map(
    recordReader<VenueAccessPlan>({ name: text, plan_type: String, monthly_cadences: plainRows }),
  );

const readOverview = recordReader<VenueAccessOverview>({
  venue: recordOf(plainRecord),
  stats: recordOf(plainRecord),
  month_cards: plainRows,
  payments: plainRows,
  day_passes: plainRows,
  active_subscribers: plainRows,
});

/**
 * Returns the answer before `readOverview` has shaped it, because `overviewQuery` still needs its
 * `plans`. Other callers apply `readOverview` themselves.
 */
const fetchOverview = async (month: string) =>
  recordFrom(await adminApi.venue.overview(VENUE_SLUG, month));

export const fetchPlans = async () =>
  readPlans(recordFrom(await adminApi.venue.plans(VENUE_SLUG)).plans);

export const plansQuery = queryOptions({
  queryKey: ["admin-venue-plans"],
  queryFn: fetchPlans,
  staleTime: 0,
});

export const overviewQuery = (month: string) =>
  queryOptions({
    queryKey: ["admin-venue-overview", month],
    queryFn: async ({ client }) => {
      // Taken before the request, since the answer can be relied on to be only as new as the
      // moment it was asked for.
      const askedAt = Date.now();
      const answer = await fetchOverview(month);
      // A slow answer may hold prices from before the last change.
      const plansFrom = client.getQueryState(plansQuery.queryKey)?.dataUpdatedAt ?? 0;
      // Without a plans entry the time is 0, and the answer's plans are taken. If the entry dates
      // from 12:00:05 and this was asked for at 12:00:03, the entry stays.
      if (plansFrom <= askedAt) {
        // Stamped with the time of asking, not of arrival, so that overlapping reads compare
        // rightly. If one asked at 200 arrives first, another asked at 100 finds 200 and leaves
        // the plans alone.
        client.setQueryData(plansQuery.queryKey, readPlans(answer.plans), { updatedAt: askedAt });
      }
      return readOverview(answer);
    },
    staleTime: 0,
  });

const fetchApproved = async () =>
  rows(recordFrom(await adminApi.venue.approvedUsers(VENUE_SLUG)).approved_users);

export const approvedQuery = queryOptions({
  queryKey: ["admin-venue-approved"],
  queryFn: fetchApproved,
  staleTime: 0,
});

export const applicationsQuery = queryOptions({
  queryKey: ["admin-venue-applications"],
  // The arrow keeps the query's context from being passed to `fetchApplications` as an argument.
  queryFn: () => fetchApplications(),
  staleTime: 0,
});

const fetchDiscounts = async () =>
  rows(recordFrom(await adminApi.venue.discounts(VENUE_SLUG)).discounts);

export const discountsQuery = queryOptions({
  queryKey: ["admin-venue-discounts"],
  queryFn: fetchDiscounts,
  staleTime: 0,
});

export const paymentsQuery = (page: number) =>
  queryOptions({
    queryKey: ["admin-venue-payments", page],
    queryFn: async () => {
      const answer = recordFrom(await adminApi.venue.payments(VENUE_SLUG, { page, limit: 50 }));
      // An empty list still counts as one page.
      return {
        payments: rows(answer.payments),
        totalPages: Math.max(1, readNumber(answer.total_pages)),
      };
    },
    staleTime: 0,
  });

export const memberQuery = (id: Id) =>
  queryOptions({
    queryKey: ["admin-venue-member", id],
    queryFn: async () =>
      recordReader<VenueMemberDetail>({
        member: recordOf(plainRecord),
        subscriptions: plainRows,
        payments: plainRows,
        checkins: plainRows,
      })(recordFrom(await adminApi.venue.memberDetail(VENUE_SLUG, id))),
    staleTime: 0,
  });

/** Has a row of a list show what was changed in it, without waiting for the next read. */
export const showChanged = <Row extends { id: Id }>(
  client: QueryClient,
  { queryKey }: { queryKey: QueryKey },
  { id, ...changes }: Partial<Row>,
) =>
  changeCached<Row[]>(client, { queryKey }, (rows) =>
    rows.map((row) => (isSameId(row.id, id) ? { ...row, ...changes } : row)),
  );

/** A day pass or a membership, as a month lists it. */
export type Holding = {
  id?: Id;
  username?: string | null;
  status?: string | null;
  current_period_end?: string | null;
};

/** Takes back what was listed under a month, unless a colleague has prolonged it or taken it back since. */
export function revocation(
  client: QueryClient,
  kind: "day_pass" | "subscription",
  { id, status, current_period_end: end }: Holding & { id: Id },
  month: string,
) {
  const list = kind === "day_pass" ? "day_passes" : "active_subscribers";
  const heldIn = (view: VenueAccessOverview): readonly Holding[] => view[list] ?? [];
  // It counts as done when no row has the same id, end and status. A row that has gone, one marked
  // as revoked and one whose end moved from June to July all pass, so the look can't tell a
  // revocation from a prolongation.
  const look = lookWhether(
    async () => heldIn(readOverview(await fetchOverview(month))),
    (held) =>
      !held.some(
        (each) =>
          isSameId(each.id, id) && each.current_period_end === end && each.status === status,
      ),
  );
  return {
    // The look comes first here, so that a membership prolonged meanwhile isn't revoked on the
    // strength of an old row. After a lost answer the same look serves as `recover`.
    send: () =>
      unlessDone(
        look,
        () => "This has changed meanwhile. Please look at it again.",
        () => adminApi.venue.revoke(kind, id),
      ),
    recover: () => look,
    done: "Venue access revoked.",
    failed: "Could not revoke access.",
    // Takes the row out of this month's cached overview at once. Other cached months keep theirs
    // until they are read again.
    onSuccess: () =>
      changeCached<VenueAccessOverview>(client, overviewQuery(month), (view) => ({
        ...view,
        [list]: heldIn(view).filter((each) => !isSameId(each.id, id)),
      })),
  };
}

// What follows tells whether something was done: by a colleague before a press, or by a press whose answer was lost.

type Named = { id: Id; username?: string | null };

/**
 * A missing status turns into the text "undefined" or "null" and so counts as not revoked.
 */
const isRevoked = ({ status }: { status?: string | null }) =>
  ["revoked", "cancelled"].includes(String(status));

/** The overviews as they were before a write. */
const knownOverviews = (client: QueryClient) =>
  client
    .getQueryCache()
    .findAll({ queryKey: ["admin-venue-overview"] })
    .flatMap(({ state }) => knownBefore(state as QueryState<VenueAccessOverview>) ?? []);

/** A pass may be listed under its own month, or under that in which it was granted. */
export function lookForPass(client: QueryClient, { username }: Named, day: string) {
  const known = knownOverviews(client);
  const passesOf = ({ day_passes = [] }: VenueAccessOverview) => day_passes;
  // Undefined says that nothing was known, which differs from an empty list: that would claim
  // there were no passes, and older ones would look new.
  return lookForNew(
    known.length ? known.flatMap(passesOf) : undefined,
    async () => {
      // The set saves a second read when both months are the same. In February, a pass for
      // "2025-03-02" needs "2025-02" and "2025-03".
      const months = new Set([currentMonthKey(), day.slice(0, 7)]);
      // `map` also hands over an index, which `fetchOverview` ignores. A second parameter there
      // would receive it.
      return (await Promise.all([...months].map(fetchOverview)))
        .map(readOverview)
        .flatMap(passesOf);
    },
    (pass) =>
      pass.username === username &&
      String(pass.pass_date).slice(0, 10) === day.trim() &&
      !isRevoked(pass),
  );
}

/** A running membership may be prolonged in place of a second one. */
const termsOf = ({ active_subscribers = [] }: VenueAccessOverview) =>
  active_subscribers.map((each) => ({ ...each, id: `${each.id} ${each.current_period_end}` }));

/** Without `months` it looks for one of any length, which may begin today or at the end of a running one. */
export function lookForSubscription(client: QueryClient, { username }: Named, months?: number) {
  const known = knownOverviews(client);
  // The ids from `termsOf` include the end of the period, so a prolonged membership has a new id
  // and is found as new.
  const terms = known.flatMap(termsOf);
  const isTheirs = (each: Holding) => each.username === username;
  const endOf = (each?: Holding) => readTime(each?.current_period_end) || 0;
  // A granted period may count from now or from the end of the one already known. Without a known
  // one the second start is 0, in 1970, and lengths from there are far beyond any real number of
  // months.
  const starts = [Date.now(), endOf(terms.find(isTheirs))];
  // Months differ in length, so an average of 30.4 days is used and rounded: 182 days give 5.99,
  // thus 6, and 31 days give 1.02, thus 1.
  const lasts = (end: number) =>
    starts.some((start) => Math.round((end - start) / (30.4 * dayMs)) === months);
  // The length is checked only if `months` was given and some overview was cached. Otherwise the
  // end of a running membership isn't known, and a prolonged one would seem too long.
  return lookForNew(
    known.length ? terms : undefined,
    async () => termsOf(readOverview(await fetchOverview(currentMonthKey()))),
    (each) => isTheirs(each) && (!months || !known.length || lasts(endOf(each))),
  );
}

/** Without `sent` it looks for any. */
export const lookForDiscount = (client: QueryClient, { username }: Named, sent?: DiscountInput) =>
  lookForNew(
    knownBefore(client.getQueryState(discountsQuery.queryKey)),
    fetchDiscounts,
    (each) =>
      each.username === username &&
      (!sent ||
        (Number(each.discount_percent) === sent.discount_percent &&
          each.applies_to === sent.applies_to)),
  );

/**
 * A discount that has left the list and one that is listed but inactive both count as revoked.
 */
export const lookForRevokedDiscount = (id: Id) =>
  lookWhether(
    fetchDiscounts,
    (discounts) => !discounts.some((each) => each.active && isSameId(each.id, id)),
  );

/**
 * Works both ways: with `isApproved` false it is done once the person is absent. Rows are matched
 * by `user_id`, not by their own id.
 */
export const lookForApproval = (id: Id, isApproved: boolean) =>
  lookWhether(
    fetchApproved,
    (approved) => approved.some(({ user_id }) => isSameId(user_id, id)) === isApproved,
  );
