/*
 * Builds the request that orders a basket, and decides whether the typed details are enough to
 * send it. The blank details also define the type, so a field added there reaches the request
 * through the spread.
 */
import type { BasketItem, Fulfilment, ShopCheckoutRequest } from "@/api/groups/shop";
import type { ShopQuote } from "@/api/records/shop";
import { canDeliver } from "./basketItems";

export const noDetails = {
  shipping_name: "",
  shipping_line1: "",
  shipping_line2: "",
  shipping_city: "",
  shipping_postcode: "",
  contact_email: "",
  note: "",
};

export type Details = typeof noDetails;

/** What was typed goes along to a collection, too. */
export const checkoutBody = (
  items: BasketItem[],
  fulfilment: Fulfilment,
  country: string,
  details: Details,
): ShopCheckoutRequest => ({ items, fulfilment, shipping_country: country, ...details });

export function detailsReady(
  fulfilment: Fulfilment,
  details: Details,
  quote: ShopQuote | undefined,
) {
  // A collection needs neither an address nor a quote.
  if (fulfilment === "collect") return true;
  const { shipping_name, shipping_line1, shipping_city, shipping_postcode } = details;
  // Only these must be filled in: a name of two spaces trims to nothing and counts as missing.
  const needed = [shipping_name, shipping_line1, shipping_city, shipping_postcode];
  return canDeliver(quote, fulfilment) && needed.every((text) => text.trim());
}
