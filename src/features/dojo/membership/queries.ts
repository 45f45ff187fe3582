/*
 * Reads what a member holds, may buy and has paid at the venue, and carries out buying and
 * cancelling. The queries bring the service's answers into shape before they are cached, with the
 * member's id in the key wherever the answer is personal. Both writes first read the present state
 * again and refuse if it differs from what the member saw, because the requests themselves carry
 * neither a price nor a membership. What was paid is read without the cache, as the confirmation
 * of a payment asks for it repeatedly.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import { lookWhether, readPresent, refusal } from "@/api/lostAnswers";
import type {
  Checkout,
  DayPass,
  VenueAccess,
  VenueAccessPlan,
  VenueDiscount,
  VenueSubscription,
} from "@/api/records/venueAccess";
import { venueAccessApi } from "@/api/registry";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { isSame } from "@/lib/isSame";
import { readNumber } from "@/lib/numbers";
import { listOf, recordOf, recordReader, text, untouched } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";
import { checkOffer } from "../payments/checkOffer";
import { getMonthlyCadenceOptions } from "./cadences";
import { isRunning } from "./summary";

/**
 * Adds this feature's keys to the shared interface by declaration merging. The tuples have to stay
 * in step with the `queryKey` of the queries below.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "venue-access": [slug: string, userId: Id | undefined];
    "venue-plans": [slug: string, userId: Id | undefined];
    "venue-access-config": [];
  }
}

const readAccess = recordReader<VenueAccess>({
  access_type: text,
  subscription: recordOf(
    recordReader<VenueSubscription>({
      plan_name: text,
      current_period_start: text,
      current_period_end: text,
      renews_at: text,
      cancelled_at: text,
    }),
  ),
  day_passes: listOf(recordReader<DayPass>({ pass_date: text, status: text })),
  discounts: listOf(recordReader<VenueDiscount>({ applies_to: text, note: text })),
});

/**
 * Shared by the query and by the look after a cancellation, so that both judge the same shape of
 * record.
 */
const fetchAccess = async (slug: string) =>
  readAccess(recordFrom(await venueAccessApi.myAccess(slug)));

/** Whether a member may play at the venue, and by what right. */
export const venueAccessQuery = (slug: string, userId: Id | undefined) =>
  queryOptions({
    queryKey: ["venue-access", slug, userId],
    // The request passes only the slug. `userId` keeps the answers of different members apart in
    // the cache, and holds the query back while nobody is known.
    queryFn: () => fetchAccess(slug),
    enabled: !!slug && !!userId,
  });

const readPlan = recordReader<VenueAccessPlan>({
  plan_type: text,
  name: text,
  currency: text,
  rate_label: text,
  service_stripe: recordOf(recordReader({ message: text })),
  // `getMonthlyCadenceOptions` reads them.
  monthly_cadences: untouched,
});

/** What is on sale, at the member's own prices. */
export const venuePlansQuery = (userId: Id | undefined) =>
  queryOptions({
    queryKey: ["venue-plans", VENUE_SLUG, userId],
    async queryFn() {
      const { plans, approved } = recordFrom(await venueAccessApi.plans(VENUE_SLUG));
      // A missing `approved` counts as not approved.
      return { plans: recordsIn(plans).map(readPlan), isApproved: !!approved };
    },
    enabled: !!userId,
  });

export const paymentsConfiguredQuery = queryOptions({
  queryKey: ["venue-access-config"],
  // A missing flag reads as false, but a failed request stays an error, so the two can be told
  // apart. The answer counts as fresh for five minutes.
  queryFn: async () => !!recordFrom(await venueAccessApi.config()).payments_configured,
  staleTime: 300_000,
  meta: { follows: "nothing" },
});

export async function fetchPayments() {
  const answer = await venueAccessApi.myPayments();
  // The list may come bare or under `payments`; an empty answer passes `undefined` on instead of
  // throwing here.
  return recordsIn(Array.isArray(answer) ? answer : answer?.payments);
}

/**
 * The two kinds are told apart by whether the key `day` is present, not by its value, so a
 * purchase with a cadence must not carry `day: undefined`.
 */
export type Purchase = { planId: Id } & ({ day: string } | { cadence: string });

/** Its price, and what else a member agrees to. */
function offerIn(plans: readonly VenueAccessPlan[], purchase: Purchase) {
  const plan = plans.find(({ id }) => isSameId(id, purchase.planId));
  // For a day, a discount that goes from 10 to 0 is a change even if `price_amount` stays the
  // same. For a cadence the whole option is compared, so a new length or a switch to recurring
  // counts as well.
  return "day" in purchase
    ? [plan?.price_amount, plan?.discount_percent, plan?.discounted_amount].map(readNumber)
    : getMonthlyCadenceOptions(plan).find(({ key }) => key === purchase.cadence);
}

/**
 * Makes the payment page, and lasts until `open` has opened it. If the answer is lost, the next press gets the same page.
 */
export function useBuyAccess(userId: Id | undefined, open: (checkout: Checkout) => Promise<void>) {
  const client = useQueryClient();
  return useWrite({
    name: "buy-venue-access",
    nowOrNever: true,
    async mutationFn(purchase: Purchase) {
      // Has to come before the purchase: it throws if the offer has changed, and then no checkout
      // is made.
      await checkOffer(client, venuePlansQuery(userId), ({ plans }) => offerIn(plans, purchase));
      const checkout = await ("day" in purchase
        ? venueAccessApi.purchaseDayPass(purchase.planId, purchase.day)
        : venueAccessApi.purchaseSubscription(purchase.planId, purchase.cadence));
      // Awaited, so the write stays pending until the page is open, and fails if `open` does.
      await open(recordFrom(checkout));
    },
  });
}

/** By what a member can tell one membership from the next: they don't get its id. */
const termOf = (subscription: VenueSubscription | null | undefined) => [
  subscription?.plan_name,
  subscription?.current_period_start,
  subscription?.current_period_end,
];

/**
 * Cancels the membership that the member was shown, provided it is still the present one, then
 * marks it as cancelled in the cache.
 */
export function useCancelMembership(userId: Id | undefined) {
  const client = useQueryClient();
  return useWrite({
    name: "cancel-membership",
    nowOrNever: true,
    failureTitle: "Could not cancel",
    async mutationFn(shown: VenueSubscription | null | undefined) {
      // The request names no membership, so it would cancel the next one as well.
      const { subscription } = await readPresent(client, venueAccessQuery(VENUE_SLUG, userId));
      // If the page showed a period up to 5 March and the service now reports one up to 5 April,
      // the press was meant for the earlier term and is refused.
      if (!isSame(termOf(shown), termOf(subscription))) {
        throw refusal("Your membership has changed meanwhile, so nothing was cancelled.");
      }
      return venueAccessApi.cancelSubscription();
    },
    // Asks the service and not the cache. A cancellation has taken effect if nothing runs any
    // more, or if the membership runs on with `cancelled_at` set.
    recover: () =>
      lookWhether(
        () => fetchAccess(VENUE_SLUG),
        ({ subscription }) => !isRunning(subscription) || !!subscription?.cancelled_at,
      ),
    // The cache is changed first, so that the page shows the cancellation without waiting for the
    // refresh. The phone's time merely fills in for a missing `cancelled_at`, and an access
    // without a subscription stays as it is.
    onSuccess() {
      changeCached(client, venueAccessQuery(VENUE_SLUG, userId), (access: VenueAccess) => ({
        ...access,
        subscription: access.subscription && {
          ...access.subscription,
          cancelled_at: access.subscription.cancelled_at ?? new Date().toISOString(),
        },
      }));
      refreshAll(client);
    },
  });
}
