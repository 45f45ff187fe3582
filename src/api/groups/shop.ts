/*
 * Covers both sides of the shop: customers list products, price a basket and check out, and
 * administrators edit products, postage and orders. A basket of BasketItem entries goes first to
 * `quote` and then, within a full ShopCheckoutRequest, to `checkout`. Product edits travel as form
 * data because they can carry an image, while the other changes are plain objects.
 */
import { type Id, path } from "../address";
import type { ApiClient } from "../client";
import { appendFile, appendFlags, appendTexts, type Upload } from "../forms";
import type { ShopCatalogue, ShopOrder, ShopParcel, ShopPostage, ShopQuote } from "../records/shop";

export type BasketItem = { product_id: number; qty: number };
export type Fulfilment = "ship" | "collect";

/**
 * Sent unchanged as the checkout body, so the field names are the service's own. Every field is
 * required, even with "collect", so a caller without an address must still fill in the shipping
 * strings.
 */
export type ShopCheckoutRequest = {
  items: BasketItem[];
  fulfilment: Fulfilment;
  shipping_country: string;
  shipping_name: string;
  shipping_line1: string;
  shipping_line2: string;
  shipping_city: string;
  shipping_postcode: string;
  contact_email: string;
  note: string;
};

/** A product as administrators edit it. Fields that aren't sent keep their values. */
export type ProductFields = {
  name?: string;
  slug?: string;
  series?: string;
  description?: string;
  price_pence?: number;
  stock?: number;
  sort_order?: number;
  is_holographic?: boolean;
  active?: boolean;
  image?: Upload;
};

/**
 * Shared by create and update. The type requires no field, so an empty product gives no compile
 * error even when creating.
 */
export function buildProductFormData(product: ProductFields) {
  const form = new FormData();
  appendTexts(form, product, [
    "name",
    "slug",
    "series",
    "description",
    "price_pence",
    "stock",
    "sort_order",
  ]);
  appendFlags(form, product, ["is_holographic", "active"]);
  // Without an image no "image" part is added, which on an update leaves the stored picture as it
  // is.
  if (product.image) appendFile(form, "image", product.image, "card.jpg");
  return form;
}

/** The shop of player cards, and its administration. */
export const createShopApi = (client: ApiClient) => ({
  products: () => client.request<ShopCatalogue>("/api/shop/products"),
  // `country` goes out as shipping_country, the key that checkout uses, so both calls describe the
  // destination in the same way.
  quote: (items: BasketItem[], fulfilment: Fulfilment, country: string) =>
    client.request<ShopQuote>("/api/shop/quote", {
      method: "POST",
      body: { items, fulfilment, shipping_country: country },
    }),
  // The answer may lack checkout_url or hold null there, so test it before sending the player on.
  // The time limit is 30 seconds.
  checkout: (order: ShopCheckoutRequest) =>
    client.request<{ checkout_url?: string | null }>("/api/shop/checkout", {
      method: "POST",
      body: order,
      timeoutMs: 30_000,
    }),
  orders: () => client.request<{ orders?: ShopOrder[] }>("/api/shop/orders"),

  adminCreateProduct: (product: ProductFields) =>
    client.request("/api/shop/admin/products", {
      method: "POST",
      body: buildProductFormData(product),
      timeoutMs: 30_000,
    }),
  adminUpdateProduct: (productId: Id, product: ProductFields) =>
    client.request(path`/api/shop/admin/products/${productId}`, {
      method: "PUT",
      body: buildProductFormData(product),
      timeoutMs: 30_000,
    }),
  adminDeleteProduct: (productId: Id) =>
    client.request(path`/api/shop/admin/products/${productId}`, { method: "DELETE" }),

  adminShipping: () => client.request<ShopPostage>("/api/shop/admin/shipping"),
  adminUpdateShipping: (optionId: Id, changes: { price_pence?: number; max_items?: number }) =>
    client.request(path`/api/shop/admin/shipping/${optionId}`, { method: "PUT", body: changes }),

  adminOrders: () => client.request<{ orders?: ShopParcel[] }>("/api/shop/admin/orders"),
  // Unlike the postage changes, both fields are required: to change only the status, pass the
  // current tracking_ref along with it.
  adminUpdateOrder: (orderId: Id, changes: { status: string; tracking_ref: string }) =>
    client.request(path`/api/shop/admin/orders/${orderId}`, { method: "PUT", body: changes }),
});
