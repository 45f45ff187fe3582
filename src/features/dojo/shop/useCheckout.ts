import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef } from "react";
import { refreshAll } from "@/api/cache";
import type { ShopCheckoutRequest } from "@/api/groups/shop";
import { shopApi } from "@/api/registry";
import { changeDraft, createDrafts, draftOf } from "@/lib/drafts";
import { minuteMs } from "@/lib/time/instants";
import { browser } from "@/platform/browser";
import { useAuth } from "@/shell/session";
import { useWrite } from "@/ui/useWrite";
import { emptyBasket } from "./shopping";

type Unopened = { order: string; url: string; until: number };

/** The payment page of an order that was placed, but whose page hasn't opened: the next press takes it from here. */
const unopened = createDrafts<Unopened | null>("shop-payment", null);

async function openPage(url: string | null | undefined) {
  try {
    if (!url) throw new Error();
    await browser.openOutside(url);
  } catch {
    throw new Error("Could not open the payment page. Try again.");
  }
}

/** Places the order and opens its payment page, unless the sheet was closed meanwhile. */
export function useCheckout(isOpen: boolean, onDone: () => void) {
  const client = useQueryClient();
  const buyer = useAuth().user?.id;
  const isAwaited = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: closing the sheet is what ends the wait
  useEffect(
    () => () => {
      isAwaited.current = false;
    },
    [isOpen],
  );

  async function addressOf(request: ShopCheckoutRequest) {
    const order = JSON.stringify(request);
    const kept = draftOf(unopened, buyer);
    if (kept?.order === order && Date.now() < kept.until) return kept.url;
    const { checkout_url: url } = await shopApi.checkout(request);
    const until = Date.now() + 10 * minuteMs;
    changeDraft(unopened, [buyer], () => (url ? { order, url, until } : null));
    return url;
  }

  const { write, isPending, error } = useWrite({
    name: "shop-checkout",
    failureTitle: "Checkout failed",
    nowOrNever: true,
    async mutationFn(request: ShopCheckoutRequest) {
      const url = await addressOf(request);
      if (!isAwaited.current) return false;
      await openPage(url);
      return true;
    },
    onSuccess(hasOpened) {
      if (hasOpened) {
        changeDraft(unopened, [buyer], () => null);
        emptyBasket(buyer);
      }
      refreshAll(client);
    },
    // The cards may be sold out, or the order placed without its page.
    onError: () => refreshAll(client),
  });
  return {
    isPending,
    error,
    pay(request: ShopCheckoutRequest) {
      isAwaited.current = true;
      write(request, (hasOpened) => hasOpened && onDone());
    },
  };
}
