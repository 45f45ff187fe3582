import { useQueryClient } from "@tanstack/react-query";
import { useRef } from "react";
import type { Id } from "@/api/address";
import { refreshAll } from "@/api/cache";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { readNumber } from "@/lib/numbers";
import { minuteMs } from "@/lib/time/instants";
import { within } from "@/lib/wait";
import { secureStore } from "@/platform/secureStore";
import { useCheckoutConfirm } from "../payments/useCheckoutConfirm";
import { confirmedPayment } from "./confirmedPayment";
import { fetchPayments, venueAccessQuery } from "./queries";

/** When the last payment went through that has confirmed a purchase. It must not confirm the next one as well. */
let lastConfirmed = 0;

/** The same, for an app that has been closed since. */
const confirmedKey = "tavoro.membership.paid";

/**
 * The same, as it was when the last purchase began: Android may close the app behind the payment page, and the way back
 * then starts it anew.
 */
const earlierKey = "tavoro.membership.paidBefore";

async function readKept(key: string) {
  // The store may never answer.
  const stored = await within(1_000, secureStore.get(key)).catch(() => null);
  return readNumber(stored);
}

const keep = (key: string, time: number) =>
  void secureStore.set(key, String(time)).catch(() => undefined);

/** The phone's clock may be ahead of the service's. */
const ago = (ms: number) => Date.now() - ms - 2 * minuteMs;

/** Tells whether the member has paid, which only their list of payments shows. */
export function usePaymentConfirmation(userId: Id | undefined) {
  const client = useQueryClient();
  /** A payment counts from then on. */
  const since = useRef<number | Promise<number>>(0);

  const { status, arm, begin, reset } = useCheckoutConfirm(async () => {
    const paidAt = confirmedPayment(await fetchPayments(), await since.current);
    if (paidAt === undefined) return false;
    lastConfirmed = paidAt;
    keep(confirmedKey, paidAt);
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
      since.current = readKept(confirmedKey).then((kept) => {
        const last = Math.max(lastConfirmed, kept);
        keep(earlierKey, last);
        return Math.max(earliest, last + 1);
      });
      arm();
    },
    /** For a member whom the payment page has sent back. They may have paid some minutes ago. */
    confirmReturn() {
      const earliest = ago(10 * minuteMs);
      since.current = readKept(earlierKey).then((earlier) => Math.max(earliest, earlier + 1));
      // A look that began while they were paying would soon give up.
      arm();
      begin();
    },
  };
}
