import type { BasketItem, Fulfilment } from "@/api/groups/shop";
import type { QuoteLine, ShopCatalogue, ShopProduct, ShopQuote } from "@/api/records/shop";
import { formatPence } from "@/lib/money";

/** How many of each card, by its id. */
export type Basket = Readonly<Record<number, number>>;

export function setQuantity(basket: Basket, id: number, quantity: number): Basket {
  const { [id]: _, ...others } = basket;
  return quantity > 0 ? { ...others, [id]: quantity } : others;
}

/** One more, as long as there are any. */
export function addToBasket(basket: Basket, { id, stock }: Pick<ShopProduct, "id" | "stock">) {
  const held = basket[id] ?? 0;
  return held >= stock ? basket : setQuantity(basket, id, held + 1);
}

/** Equal baskets give equal lists, in whatever order they were filled. */
export const itemList = (basket: Basket): BasketItem[] =>
  Object.entries(basket)
    .map(([id, qty]) => ({ product_id: Number(id), qty }))
    .sort((one, other) => one.product_id - other.product_id);

export const countOf = (items: readonly BasketItem[]) =>
  items.reduce((count, { qty }) => count + qty, 0);

/** The choice is kept for long, and the shop may post there no more: with one country left there are no chips. */
export const countryOf = (chosen: string, { countries = [], default_country }: ShopCatalogue) =>
  countries.some(({ code }) => code === chosen) ? chosen : default_country || "GB";

type BasketLine = Pick<QuoteLine, "product_id" | "name" | "image" | "qty"> & Partial<QuoteLine>;

/**
 * All that is in the basket, so that all of it can be taken out: also before its price is known, and what the service
 * won't sell any more. Only a quote tells what a line costs.
 */
export const basketLines = (
  items: readonly BasketItem[],
  quote: ShopQuote | undefined,
  { products = [] }: ShopCatalogue,
): BasketLine[] =>
  items.map(({ product_id, qty }) => {
    const priced = quote?.lines?.find((line) => line.product_id === product_id);
    if (priced) return priced;
    const product = products.find(({ id }) => id === product_id);
    return {
      product_id,
      qty,
      name: product?.name ?? "An item",
      image: product?.image,
      unit_pence: product?.price_pence,
    };
  });

/** There may be no postage to the chosen country. */
export const canDeliver = (quote: ShopQuote | undefined, fulfilment: Fulfilment) =>
  fulfilment === "collect" || !quote?.shipping_unavailable;

/** Whether there is anything in the basket that the shop won't sell as asked. */
export const hasProblems = (quote: ShopQuote | undefined) => !!quote?.problems?.length;

/** What the buttons ask for. Nothing unless it is sure: a price that couldn't be read again may have changed. */
export const priceOf = (
  { data, isError }: { data: ShopQuote | undefined; isError: boolean },
  fulfilment: Fulfilment,
) =>
  data && !isError && !hasProblems(data) && canDeliver(data, fulfilment)
    ? formatPence(data.total_pence)
    : undefined;

/** The row of the postage among the totals. */
export function postageOf(quote: ShopQuote, fulfilment: Fulfilment) {
  const { shipping_label, shipping_pence = 0 } = quote;
  const price = shipping_pence > 0 ? formatPence(shipping_pence) : "Free";
  return {
    label: shipping_label || (fulfilment === "ship" ? "Postage" : "Collection"),
    value: canDeliver(quote, fulfilment) ? price : "Not available",
  };
}
