/*
 * Expected requests of fridgeApi.
 */
import type { Requests } from "./types";

/**
 * addToTab takes one piece unless told otherwise. settle and reconcile send an empty object as
 * their body, and settle also sets its own timeout.
 */
export const fridgeApi: Requests = [
  ["items", [], "GET /api/fridge/items"],
  ["tab", [], "GET /api/fridge/tab"],
  ["addToTab", [5], "POST /api/fridge/tab", { body: { item_id: 5, qty: 1 } }],
  ["addToTab", [5, 2], "POST /api/fridge/tab", { body: { item_id: 5, qty: 2 } }],
  ["removeEntry", ["a/b"], "DELETE /api/fridge/tab/a%2Fb"],
  ["settle", [], "POST /api/fridge/settle", { body: {}, timeoutMs: 30_000 }],
  ["reconcile", [], "POST /api/fridge/reconcile", { body: {} }],
  ["adminTabs", [], "GET /api/fridge/admin/tabs"],
];
