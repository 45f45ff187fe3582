import { useQueryClient } from "@tanstack/react-query";
import { useRef } from "react";
import type { Id } from "@/api/address";
import { refreshAll } from "@/api/cache";
import { serviceNow } from "@/api/client";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { readNumber } from "@/lib/numbers";
import { dayMs, minuteMs } from "@/lib/time/instants";
import { within } from "@/lib/wait";
import { secureStore } from "@/platform/secureStore";
import { useCheckoutConfirm } from "../payments/useCheckoutConfirm";
import { confirmedPayment } from "./confirmedPayment";
import { fetchPayments, venueAccessQuery } from "./queries";

/**
 * What the phone keeps of each member: Android may close the app behind the payment page, and the way back then starts it
 * anew.
 */
const keysOf = (userId: Id | undefined) => ({
  /** From when on a payment counts for the last purchase. */
  purchase: `tavoro.membership.purchase.${userId}`,
  /** When the payment went through that was confirmed last. It must not confirm the next purchase as well. */
  paid: `tavoro.membership.paid.${userId}`,
});

async function readKept(key: string) {
  // The store may never answer.
  const stored = await within(1_000, secureStore.get(key)).catch(() => null);
  return readNumber(stored);
}

const keep = (key: string, time: number) =>
  void secureStore.set(key, String(time)).catch(() => undefined);

/** By the service's clock, as the times of payments are. Its own clocks may differ a little. */
const ago = (ms: number) => serviceNow() - ms - 2 * minuteMs;

/** Tells whether the member has paid, which only their list of payments shows. */
export function usePaymentConfirmation(userId: Id | undefined) {
  const client = useQueryClient();
  const keys = keysOf(userId);
  /** A payment counts from then on. */
  const since = useRef<number | Promise<number>>(0);

  /** For a purchase that this page knows nothing of. */
  async function findStart() {
    const [start, paid] = await Promise.all([readKept(keys.purchase), readKept(keys.paid)]);
    // A purchase of another day says nothing about a payment that was begun elsewhere.
    return Math.max(start > ago(dayMs) ? start : ago(10 * minuteMs), paid + 1);
  }

  const { status, arm, begin, reset } = useCheckoutConfirm(async () => {
    const paidAt = confirmedPayment(await fetchPayments(), await since.current);
    if (paidAt === undefined) return false;
    keep(keys.paid, paidAt);
    refreshAll(client);
    // Or the page would say for a moment that the access is live, and below that there is none.
    const shown = client.refetchQueries(venueAccessQuery(VENUE_SLUG, userId), {
      cancelRefetch: false,
    });
    await within(5_000, shown).catch(() => undefined);
    return true;
  });

  return {
    status,
    begin,
    reset,
    /** Before the payment page opens. */
    expectPayment() {
      const earliest = ago(0);
      since.current = readKept(keys.paid).then((paid) => {
        const start = Math.max(earliest, paid + 1);
        keep(keys.purchase, start);
        return start;
      });
      arm();
    },
    /** For a member whom the payment page has sent back, perhaps long after they paid. */
    confirmReturn() {
      // The look on their return may be quicker than the link.
      if (status === "confirmed") return;
      // One that is under way knows what it looks for, and may have kept the payment as confirmed by now.
      if (status !== "confirming") since.current = findStart();
      // A look that began while they were paying would soon give up.
      arm();
      begin();
    },
  };
}
