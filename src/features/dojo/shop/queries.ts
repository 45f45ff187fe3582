/*
 * Defines the queries for the shop's catalogue and for the price of a basket. Both pass the
 * server's answer through a record reader before a screen sees it. The catalogue is then filtered
 * and its countries labelled, and it stays fresh for a minute.
 */
import { queryOptions } from "@tanstack/react-query";
import type { BasketItem, Fulfilment } from "@/api/groups/shop";
import type {
  QuoteLine,
  ShippingRate,
  ShopCatalogue,
  ShopCountry,
  ShopProduct,
  ShopQuote,
} from "@/api/records/shop";
import { shopApi } from "@/api/registry";
import { listOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";
import { withName } from "../withName";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "shop-products": [];
    "shop-quote": [items: BasketItem[], fulfilment: Fulfilment, country: string];
  }
}

const readCatalogue = recordReader<ShopCatalogue>({
  products: listOf(
    withName(
      recordReader<ShopProduct>({ name: text, series: text, description: text, image: text }),
      "name",
      "Card",
    ),
  ),
  countries: listOf(
    recordReader<ShopCountry>({
      code: text,
      label: text,
      postcode_label: text,
      postcode_example: text,
    }),
  ),
  shipping_rates: listOf(withName(recordReader<ShippingRate>({ label: text }), "label", "Postage")),
  default_country: text,
  ships_to: text,
});

export const shopCatalogueQuery = queryOptions({
  queryKey: ["shop-products"],
  // A product without an active field stays in the list; an explicit false drops it.
  queryFn: async () => {
    const catalogue = readCatalogue(recordFrom(await shopApi.products()));
    // Administrators also get the hidden cards, which nobody can buy.
    const products = catalogue.products?.filter(({ active }) => active ?? true);
    // A country without a label goes by its code, such as IE.
    const countries = catalogue.countries?.map((each) => ({
      ...each,
      label: each.label || each.code,
    }));
    // These two replace the lists from the spread, and stay undefined if the answer had none.
    return { ...catalogue, products, countries };
  },
  staleTime: 60_000,
});

const readQuote = recordReader<ShopQuote>({
  lines: listOf(withName(recordReader<QuoteLine>({ name: text, image: text }), "name", "Card")),
  problems: listOf(recordReader({ name: text, reason: text })),
  shipping_label: text,
});

/**
 * Basket, fulfilment and country are all in the key, so a change to one of them is quoted
 * separately. The order of the items counts as well: the same basket listed differently would be
 * another entry. An empty basket isn't quoted.
 */
export const shopQuoteQuery = (items: BasketItem[], fulfilment: Fulfilment, country: string) =>
  queryOptions({
    queryKey: ["shop-quote", items, fulfilment, country],
    queryFn: async () => readQuote(recordFrom(await shopApi.quote(items, fulfilment, country))),
    enabled: items.length > 0,
    // Hours may have passed, and the price stands on the pay button.
    refetchOnWindowFocus: true,
  });
