import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef } from "react";
import { refreshAll } from "@/api/cache";
import type { ShopCheckoutRequest } from "@/api/groups/shop";
import { shopApi } from "@/api/registry";
import { changeDraft, createDrafts, draftOf } from "@/lib/drafts";
import { readNumber } from "@/lib/numbers";
import { minuteMs } from "@/lib/time/instants";
import { browser } from "@/platform/browser";
import { useAuth } from "@/shell/session";
import { useWrite } from "@/ui/useWrite";
import { checkOffer } from "../payments/checkOffer";
import { shopQuoteQuery } from "./queries";
import { emptyBasket, forgetOldNote } from "./shopping";

type Unopened = {
  /** With the price that was shown for it. */
  offer: string;
  url: string;
  until: number;
};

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

/** Places an order and opens its payment page, if the sheet still shows that order by then: `shown`, while it is open. */
export function useCheckout(
  shown: ShopCheckoutRequest | undefined,
  price: string | undefined,
  onDone: () => void,
) {
  const client = useQueryClient();
  const buyer = useAuth().user?.id;
  const inSight = useRef<string>(undefined);
  const now = JSON.stringify(shown);
  useEffect(() => {
    inSight.current = now;
    return () => {
      inSight.current = undefined;
    };
  }, [now]);

  async function addressOf(request: ShopCheckoutRequest) {
    const offer = JSON.stringify([request, price]);
    const kept = draftOf(unopened, buyer);
    if (kept?.offer === offer && Date.now() < kept.until) return kept.url;
    if (price) {
      const { items, fulfilment, shipping_country } = request;
      const query = shopQuoteQuery(items, fulfilment, shipping_country);
      await checkOffer(client, query, ({ total_pence, shipping_unavailable }) => [
        readNumber(total_pence),
        !!shipping_unavailable,
      ]);
    }
    const { checkout_url: url } = await shopApi.checkout(request);
    const until = Date.now() + 10 * minuteMs;
    changeDraft(unopened, [buyer], () => (url ? { offer, url, until } : null));
    return url;
  }

  const { write, isPending, error } = useWrite({
    name: "shop-checkout",
    failureTitle: "Checkout failed",
    nowOrNever: true,
    async mutationFn(request: ShopCheckoutRequest) {
      const url = await addressOf(request);
      if (!inSight.current) return false;
      if (inSight.current !== JSON.stringify(request)) {
        throw new Error("You have changed your order meanwhile. Please pay again.");
      }
      await openPage(url);
      return true;
    },
    onSuccess(hasOpened) {
      if (hasOpened) {
        changeDraft(unopened, [buyer], () => null);
        emptyBasket(buyer);
        forgetOldNote(buyer);
      }
      refreshAll(client);
    },
  });
  return {
    isPending,
    error,
    pay: (request: ShopCheckoutRequest) => write(request, (hasOpened) => hasOpened && onDone()),
  };
}
