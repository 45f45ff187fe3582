/*
 * Reads and changes the three lists of the shop panel: products, orders and shipping. Each fetcher
 * returns its list under rows, and that common shape lets saveRow and showSaved work on any of
 * them by name. A change goes out through saveRow; once it has succeeded, the caller uses
 * showSaved to put it into the cache.
 */
import { type QueryClient, queryOptions } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import type { ProductFields } from "@/api/groups/shop";
import { lookWhether, sendOrLook } from "@/api/lostAnswers";
import type { ShippingRate, ShopCountry, ShopParcel, ShopProduct } from "@/api/records/shop";
import { shopApi } from "@/api/registry";
import { listOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { isStored } from "./rules";

/**
 * Adds these keys to the shared type, with the list names that are allowed in second place.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "shop-admin": [list: "products" | "orders" | "shipping"];
  }
}

const readProduct = recordReader<ShopProduct>({
  name: text,
  series: text,
  description: text,
  image: text,
});
const readCountries = (countries?: readonly ShopCountry[]) =>
  recordsIn(countries).map(recordReader<ShopCountry>({ code: text, label: text }));

/**
 * The countries and the home country come in the same answer as the products, so Orders can use
 * them without a request of its own. A missing home counts as "GB".
 */
async function fetchProducts() {
  const { products, countries, default_country } = recordFrom(await shopApi.products());
  return {
    rows: recordsIn(products).map(readProduct),
    countries: readCountries(countries),
    home: String(default_country || "GB"),
  };
}

/**
 * Goes to the service each time and not to the cache, as checks for a lost or changed card need
 * the present state.
 */
export const fetchCards = async () => (await fetchProducts()).rows;

export const productsQuery = queryOptions({
  queryKey: ["shop-admin", "products"],
  queryFn: fetchProducts,
});

const readOrder = recordReader<ShopParcel>({
  reference: text,
  status: text,
  username: text,
  items: listOf(recordReader({ name: text })),
  shipping_name: text,
  shipping_line1: text,
  shipping_line2: text,
  shipping_city: text,
  shipping_postcode: text,
  shipping_country: text,
  shipping_method: text,
  note: text,
  tracking_ref: text,
});

const fetchOrders = async () => ({
  rows: recordsIn(recordFrom(await shopApi.adminOrders()).orders).map(readOrder),
});

export const ordersQuery = queryOptions({
  queryKey: ["shop-admin", "orders"],
  queryFn: fetchOrders,
});

const readRate = recordReader<ShippingRate>({ label: text, country: text });

async function fetchShipping() {
  const { rates, countries } = recordFrom(await shopApi.adminShipping());
  return { rows: recordsIn(rates).map(readRate), countries: readCountries(countries) };
}

export const shippingQuery = queryOptions({
  queryKey: ["shop-admin", "shipping"],
  queryFn: fetchShipping,
});

/** What can be changed in a row of each list. */
type Changes = {
  products: ProductFields;
  orders: { status: string; tracking_ref: string };
  shipping: { price_pence?: number; max_items?: number };
};
/**
 * The names serve as keys of fetchers and updates and as the second part of the query keys, so a
 * new list has to be added in each of these places.
 */
type List = keyof Changes;

export const fetchers = { products: fetchProducts, orders: fetchOrders, shipping: fetchShipping };
const updates: { [Name in List]: (id: Id, changes: Changes[Name]) => Promise<unknown> } = {
  products: shopApi.adminUpdateProduct,
  orders: shopApi.adminUpdateOrder,
  shipping: shopApi.adminUpdateShipping,
};

/** Sends changes of one row. After a lost answer its list tells whether it has them. */
export function saveRow<Name extends List>(list: Name, id: Id, changes: Changes[Name]) {
  // Say a stock of 3 was sent and the answer got lost: the list is read, and the save counts as
  // done if the row with this id has a stock of 3. A row that is gone or still differs doesn't
  // count.
  return sendOrLook<unknown>(
    () => updates[list](id, changes),
    lookWhether<{ rows: { id?: Id | null }[] }>(fetchers[list], ({ rows }) =>
      rows.some((row) => isSameId(row.id, id) && isStored(changes, row)),
    ),
  );
}

/** Has one row show what was saved in it, or go. Members see it at their next read, and the panel reads the rest. */
export function showSaved(client: QueryClient, list: List, id: Id, changes: object | "gone") {
  changeCached<{ rows: { id?: Id | null }[] }>(
    client,
    { queryKey: ["shop-admin", list] },
    (data) => ({
      ...data,
      rows: data.rows.flatMap((row) => {
        // flatMap keeps a row that is returned as it is, and drops one for which an empty array is
        // returned.
        if (!isSameId(row.id, id)) return row;
        return changes === "gone" ? [] : { ...row, ...changes };
      }),
    }),
  );
  // Comes after the cached change, so the row shows the saved values while the lists are still
  // being read.
  refreshAll(client);
}
