/*
 * Covers the requests expected from a shop client, both for buyers and for product, shipping and
 * order administration. Buyer calls send JSON bodies, while creating or updating a product sends
 * form entries so that an image can travel with the fields.
 */
import type { Requests } from "./types";

/**
 * Shared by the quote and checkout rows, which both expect the list unchanged.
 */
const items = [{ product_id: 3, qty: 2 }];
/**
 * A file described by uri, name and type, which is appended without a separate file name.
 */
const photo = { uri: "file:///photo.png", name: "photo.png", type: "image/png" };
/**
 * A Blob carries no name, so the form entry for it needs "card.jpg" as a third element.
 */
const bytes = new Blob(["x"]);

/**
 * Form entries follow the client's order, not the caller's, and hold text: 450 becomes "450", true
 * "1" and false "0". Zero and empty strings are kept on create, but a null series is skipped on
 * update, leaving just stock.
 */
export const shopApi: Requests = [
  ["products", [], "GET /api/shop/products"],
  [
    "quote",
    [items, "ship", "GB"],
    "POST /api/shop/quote",
    { body: { items, fulfilment: "ship", shipping_country: "GB" } },
  ],
  [
    "checkout",
    [{ items, fulfilment: "collect", shipping_line2: "" }],
    "POST /api/shop/checkout",
    { body: { items, fulfilment: "collect", shipping_line2: "" }, timeoutMs: 30_000 },
  ],
  ["orders", [], "GET /api/shop/orders"],
  [
    "adminCreateProduct",
    [
      {
        image: photo,
        active: false,
        is_holographic: true,
        sort_order: 0,
        stock: 0,
        price_pence: 450,
        description: "",
        series: "First",
        slug: "card",
        name: "Card",
      },
    ],
    "POST /api/shop/admin/products",
    {
      form: [
        ["name", "Card"],
        ["slug", "card"],
        ["series", "First"],
        ["description", ""],
        ["price_pence", "450"],
        ["stock", "0"],
        ["sort_order", "0"],
        ["is_holographic", "1"],
        ["active", "0"],
        ["image", photo],
      ],
      timeoutMs: 30_000,
    },
  ],
  [
    "adminUpdateProduct",
    ["a/b", { stock: 4, series: null }],
    "PUT /api/shop/admin/products/a%2Fb",
    { form: [["stock", "4"]], timeoutMs: 30_000 },
  ],
  [
    "adminUpdateProduct",
    [3, { image: bytes }],
    "PUT /api/shop/admin/products/3",
    { form: [["image", bytes, "card.jpg"]], timeoutMs: 30_000 },
  ],
  ["adminDeleteProduct", ["a/b"], "DELETE /api/shop/admin/products/a%2Fb"],
  ["adminShipping", [], "GET /api/shop/admin/shipping"],
  [
    "adminUpdateShipping",
    ["a/b", { price_pence: 0 }],
    "PUT /api/shop/admin/shipping/a%2Fb",
    { body: { price_pence: 0 } },
  ],
  ["adminOrders", [], "GET /api/shop/admin/orders"],
  [
    "adminUpdateOrder",
    ["a/b", { status: "fulfilled", tracking_ref: "" }],
    "PUT /api/shop/admin/orders/a%2Fb",
    { body: { status: "fulfilled", tracking_ref: "" } },
  ],
];
