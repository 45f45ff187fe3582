import type { Id } from "@/api/address";
import type { BasketItem, Fulfilment } from "@/api/groups/shop";
import type { ShopProduct } from "@/api/records/shop";
import { allDrafts, changeDraft, createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { useStore } from "@/lib/store";
import { useAuth } from "@/shell/session";
import { addToBasket, type Basket, itemList, setQuantity } from "./basketItems";
import { noDetails } from "./checkout";

type Shopping = { basket: Basket; fulfilment: Fulfilment; country: string };

const untouched: Shopping = { basket: {}, fulfilment: "ship", country: "" };

/** "Back" closes the shop, and the basket must still be there. */
const drafts = createDrafts("shop", untouched);

export const useShopping = () => useDraft(drafts, useAuth().user?.id);

/** What was ordered. What has been added since then stays. */
export const takeOut = (buyer: Id | undefined, ordered: readonly BasketItem[]) =>
  changeDraft(drafts, [buyer], (now) => ({
    ...now,
    basket: ordered.reduce(
      (basket, { product_id: id, qty }) => setQuantity(basket, id, (basket[id] ?? 0) - qty),
      now.basket,
    ),
  }));

const details = createDrafts("shop-details", noDetails);

export const useDetails = () => useDraft(details, useAuth().user?.id);

/** With an empty basket, the note was about the last order. The address is the same for the next one. */
export function forgetOldNote(buyer: Id | undefined) {
  if (itemList(draftOf(drafts, buyer).basket).length) return;
  changeDraft(details, [buyer], (now) => ({ ...now, note: "" }));
}

/** How the last order came to its buyer says nothing about the next one, once the shop is opened anew. */
export function forgetOldWay(buyer: Id | undefined) {
  if (itemList(draftOf(drafts, buyer).basket).length) return;
  changeDraft(drafts, [buyer], (now) => ({ ...now, fulfilment: untouched.fulfilment }));
}

/** One card's place in the basket. Whoever shows it isn't drawn anew when another card is added. */
export function useInBasket(product: ShopProduct) {
  const buyer = useAuth().user?.id;
  const quantity = useStore(allDrafts, () => draftOf(drafts, buyer).basket[product.id] ?? 0);
  const change = (next: (basket: Basket) => Basket) =>
    changeDraft(drafts, [buyer], (now) => ({ ...now, basket: next(now.basket) }));
  return {
    quantity,
    isAll: quantity >= product.stock,
    add: () => change((basket) => addToBasket(basket, product)),
    takeOne: () => change((basket) => setQuantity(basket, product.id, quantity - 1)),
  };
}
