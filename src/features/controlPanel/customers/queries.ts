/*
 * Reads the venue's customers, and one customer in detail, and changes the tier somebody pays.
 * Answers pass through record readers before they are cached, so the screens work on cleaned
 * fields. The tier change uses the same detail request twice over: before writing, to see whether
 * the tier is still the one that was shown, and after a lost answer, to see whether the write got
 * through.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { refreshAll } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import type {
  CustomerDiscount,
  CustomerPayment,
  RateTier,
  VenueCustomer,
  VenueCustomerDetail,
} from "@/api/records/customers";
import { adminApi } from "@/api/registry";
import { unlessDone } from "@/kit/admin/unlessDone";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { listOf, recordOf, recordReader, text, texts } from "@/lib/recordReader";
import { asRecord, recordFrom, recordsIn } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";

/**
 * Adds this feature's keys to the shared interface by declaration merging. The tuples here and the
 * `queryKey` values below have to change together.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "venue-customers": [slug: string];
    "venue-customer": [slug: string, userId: Id];
  }
}

const anyRecord = recordOf(recordReader({}));

const readCustomer = recordReader<VenueCustomer>({
  display_name: text,
  username: text,
  avatar: text,
  kinds: texts,
  rate: anyRecord,
  membership: anyRecord,
  manual: anyRecord,
});

export const customersQuery = queryOptions({
  queryKey: ["venue-customers", VENUE_SLUG],
  queryFn: async () => {
    const { customers, plan, grace_days } = recordFrom(await adminApi.venue.customers(VENUE_SLUG));
    // `||` rather than `??`, so that an empty name falls through as well: "" with the username
    // "stompbox" is listed as "stompbox", and with neither name as "Customer". Search and avatar
    // letter work on this filled-in name.
    return {
      customers: recordsIn(customers)
        .map(readCustomer)
        .map((each) => ({
          ...each,
          display_name: each.display_name || each.username || "Customer",
        })),
      plan: asRecord(plan),
      grace_days,
    };
  },
  staleTime: 30_000,
});

const readDetail = recordReader<VenueCustomerDetail>({
  user: recordOf(recordReader({ username: text, email: text })),
  usage: anyRecord,
  rate: anyRecord,
  approval: anyRecord,
  membership: anyRecord,
  manual: anyRecord,
  discounts: listOf(recordReader<CustomerDiscount>({})),
  payments: listOf(recordReader<CustomerPayment>({})),
});

const fetchCustomer = async (userId: Id) =>
  readDetail(recordFrom(await adminApi.venue.customerDetail(VENUE_SLUG, userId)));

/**
 * The user id is part of the key, so that each customer has an entry of their own. `useTierChange`
 * names the same key in `settledBy`.
 */
export const customerQuery = (userId: Id) =>
  queryOptions({
    queryKey: ["venue-customer", VENUE_SLUG, userId],
    queryFn: () => fetchCustomer(userId),
  });

/** The service works out what the customer pays then. `shown` is the rate that is to be replaced. */
export function useTierChange(userId: Id, shown: RateTier, username = "this customer") {
  const client = useQueryClient();
  return useWrite<RateTier>({
    name: "customer-tier",
    item: userId,
    nowOrNever: true,
    // It may come when another customer is open.
    failureTitle: `The rate of ${username} hasn’t changed`,
    // Looks at the stored tier first and writes if it is still `shown`. A customer without a tier
    // counts as "standard" here, so that somebody who never had a special rate isn't taken for
    // changed.
    mutationFn: (tier) =>
      unlessDone(
        lookWhether(
          () => fetchCustomer(userId),
          ({ rate }) => (rate?.tier ?? "standard") !== shown,
        ),
        () => "Somebody else has changed this rate meanwhile.",
        () => adminApi.venue.setCustomerTier(VENUE_SLUG, userId, tier),
      ),
    // Asks for the very tier that was picked. That it differs from `shown` wouldn't do, since a
    // colleague may have picked a third one.
    recover: (tier) =>
      lookWhether(
        () => fetchCustomer(userId),
        ({ rate }) => rate?.tier === tier,
      ),
    // The rate appears in the list, in its counts and in the detail, which are cached under
    // different keys.
    onSuccess: () => refreshAll(client),
    settledBy: { queryKey: ["venue-customer", VENUE_SLUG, userId] },
  });
}
