import { type QueryClient, queryOptions } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { knownBefore, lookForNew, lookWhether } from "@/api/lostAnswers";
import type { VenueAccessOverview, VenueMemberDetail } from "@/api/records/adminVenue";
import type { VenueAccessPlan, VenueSubscription } from "@/api/records/venueAccess";
import { adminApi, venueAccessApi } from "@/api/registry";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { readNumber } from "@/lib/numbers";
import { listOf, plainRecord, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { utcDayKey } from "@/lib/time/days";

declare module "@/api/queryKeys" {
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
const plainRows = listOf(plainRecord);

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

export const plansQuery = queryOptions({
  queryKey: ["admin-venue-plans"],
  queryFn: async () => readPlans(recordFrom(await adminApi.venue.plans(VENUE_SLUG)).plans),
  staleTime: 0,
});

export const overviewQuery = (month: string) =>
  queryOptions({
    queryKey: ["admin-venue-overview", month],
    queryFn: async ({ client }) => {
      const askedAt = Date.now();
      const answer = recordFrom(await adminApi.venue.overview(VENUE_SLUG, month));
      // A slow answer may hold prices from before the last change.
      const plansFrom = client.getQueryState(plansQuery.queryKey)?.dataUpdatedAt ?? 0;
      if (plansFrom <= askedAt) {
        client.setQueryData(plansQuery.queryKey, readPlans(answer.plans), { updatedAt: askedAt });
      }
      return readOverview(answer);
    },
    staleTime: 0,
  });

export const approvedQuery = queryOptions({
  queryKey: ["admin-venue-approved"],
  queryFn: async () =>
    rows(recordFrom(await adminApi.venue.approvedUsers(VENUE_SLUG)).approved_users),
  staleTime: 0,
});

export const applicationsQuery = queryOptions({
  queryKey: ["admin-venue-applications"],
  queryFn: async () =>
    rows(recordFrom(await venueAccessApi.adminVisitApplications(VENUE_SLUG, "")).applications),
  staleTime: 0,
});

export const discountsQuery = queryOptions({
  queryKey: ["admin-venue-discounts"],
  queryFn: async () => rows(recordFrom(await adminApi.venue.discounts(VENUE_SLUG)).discounts),
  staleTime: 0,
});

export const paymentsQuery = (page: number) =>
  queryOptions({
    queryKey: ["admin-venue-payments", page],
    queryFn: async () => {
      const answer = recordFrom(await adminApi.venue.payments(VENUE_SLUG, { page, limit: 50 }));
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

type Named = { id: Id; username?: string | null };

const overviewOf = async (month: string) =>
  readOverview(recordFrom(await adminApi.venue.overview(VENUE_SLUG, month)));

/** For a grant whose answer was lost. A pass may be listed under its own month, or under that in which it was granted. */
export const lookForPass = ({ username }: Named, day: string) =>
  lookWhether(
    async () => {
      const months = new Set([currentMonthKey(), day.slice(0, 7)]);
      const answers = await Promise.all([...months].map(overviewOf));
      return answers.flatMap(({ day_passes = [] }) => day_passes);
    },
    (passes) =>
      passes.some(
        (pass) =>
          pass.username === username &&
          String(pass.pass_date).slice(0, 10) === day.trim() &&
          !["revoked", "cancelled"].includes(String(pass.status)),
      ),
  );

/** A running membership may be prolonged in place of a second one. */
const withTerm = (subscriptions: readonly VenueSubscription[] = []) =>
  subscriptions.map((each) => ({ ...each, id: `${each.id} ${each.current_period_end}` }));

export function lookForSubscription(client: QueryClient, { username }: Named, month: string) {
  const known = knownBefore(client.getQueryState(overviewQuery(month).queryKey));
  return lookForNew(
    known && withTerm(known.active_subscribers),
    async () => withTerm((await overviewOf(currentMonthKey())).active_subscribers),
    (each) => each.username === username,
  );
}

export const lookForDiscount = (client: QueryClient, { username }: Named, percent: number) =>
  lookForNew(
    knownBefore(client.getQueryState(discountsQuery.queryKey)),
    async () => rows(recordFrom(await adminApi.venue.discounts(VENUE_SLUG)).discounts),
    (each) => each.username === username && Number(each.discount_percent) === percent,
  );

export const lookForPlan = (client: QueryClient, name: string) =>
  lookForNew(
    knownBefore(client.getQueryState(plansQuery.queryKey)),
    async () => readPlans(recordFrom(await adminApi.venue.plans(VENUE_SLUG)).plans),
    (plan) => plan.name === name,
  );
