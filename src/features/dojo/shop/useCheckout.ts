import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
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
import { forgetOldNote, takeOut } from "./shopping";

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

/** The order that the sheet has shown last. It may have been closed, and opened again, since the press. */
let lastShown: string | undefined;

/** Places an order and opens its payment page, unless it has been corrected by then: `shown`, while the sheet is open. */
export function useCheckout(shown: ShopCheckoutRequest | undefined, price: string | undefined) {
  const client = useQueryClient();
  const buyer = useAuth().user?.id;
  useEffect(() => {
    if (shown) lastShown = JSON.stringify(shown);
  }, [shown]);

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

  return useWrite({
    name: "shop-checkout",
    failureTitle: "Checkout failed",
    nowOrNever: true,
    async mutationFn(request: ShopCheckoutRequest) {
      const url = await addressOf(request);
      if (lastShown !== JSON.stringify(request)) {
        throw new Error("You have changed your order meanwhile. Please pay again.");
      }
      await openPage(url);
    },
    onSuccess(_, { items }) {
      changeDraft(unopened, [buyer], () => null);
      takeOut(buyer, items);
      forgetOldNote(buyer);
      refreshAll(client);
    },
  });
}
