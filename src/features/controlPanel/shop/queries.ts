import { type QueryClient, queryOptions } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import type { ShippingRate, ShopCountry, ShopParcel, ShopProduct } from "@/api/records/shop";
import { shopApi } from "@/api/registry";
import { listOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

type Rows<Row> = { rows: Row[]; countries: ShopCountry[] };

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

async function fetchProducts(): Promise<Rows<ShopProduct> & { home: string }> {
  const { products, countries, default_country } = recordFrom(await shopApi.products());
  return {
    rows: recordsIn(products).map(readProduct),
    countries: readCountries(countries),
    home: String(default_country || "GB"),
  };
}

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

export const ordersQuery = queryOptions({
  queryKey: ["shop-admin", "orders"],
  queryFn: async () => ({
    rows: recordsIn(recordFrom(await shopApi.adminOrders()).orders).map(readOrder),
  }),
});

const readRate = recordReader<ShippingRate>({ label: text, country: text });

export const shippingQuery = queryOptions({
  queryKey: ["shop-admin", "shipping"],
  queryFn: async (): Promise<Rows<ShippingRate>> => {
    const { rates, countries } = recordFrom(await shopApi.adminShipping());
    return { rows: recordsIn(rates).map(readRate), countries: readCountries(countries) };
  },
});

/** Has one row show what was saved in it, or go. Members see it at their next read, and the panel reads the rest. */
export function showSaved(
  client: QueryClient,
  list: "products" | "orders" | "shipping",
  id: Id,
  changes: object | "gone",
) {
  changeCached<{ rows: { id?: Id | null }[] }>(
    client,
    { queryKey: ["shop-admin", list] },
    (data) => ({
      ...data,
      rows: data.rows.flatMap((row) => {
        if (!isSameId(row.id, id)) return row;
        return changes === "gone" ? [] : { ...row, ...changes };
      }),
    }),
  );
  refreshAll(client);
}

export const fetchCards = async () => (await fetchProducts()).rows;
