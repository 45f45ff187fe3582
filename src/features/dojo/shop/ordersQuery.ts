/*
 * Fetches the shop's orders for display and reads each one into a record, with its texts checked
 * field by field.
 */
import { queryOptions } from "@tanstack/react-query";
import type { ShopOrder } from "@/api/records/shop";
import { shopApi } from "@/api/registry";
import { listOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "shop-orders": [];
  }
}

const readOrder = recordReader<ShopOrder>({
  reference: text,
  created_at: text,
  status: text,
  items: listOf(recordReader({ name: text })),
  shipping_method: text,
  shipping_postcode: text,
  shipping_country: text,
  tracking_ref: text,
});

/**
 * While one order is pending, the list is fetched again every 5,000 ms. Without data, or once no
 * order is pending, the interval is false and the polling stops.
 */
export const shopOrdersQuery = queryOptions({
  queryKey: ["shop-orders"],
  queryFn: async () => recordsIn(recordFrom(await shopApi.orders()).orders).map(readOrder),
  // A payment arrives some seconds after its page has closed.
  refetchInterval: ({ state }) => !!state.data?.some(({ status }) => status === "pending") && 5_000,
});
