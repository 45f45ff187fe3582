/*
 * Reads the fridge's items and tabs, and changes a tab by adding, removing or settling entries.
 * addToTab takes the id of an item but removeEntry that of an entry; both are of type Id, so the
 * type checker won't notice a mix-up.
 */
import { type Id, path } from "../address";
import type { ApiClient } from "../client";
import type { FridgeTabsOverview } from "../records/adminFridge";
import type { FridgeReconciliation, FridgeShelf, FridgeTab } from "../records/fridge";

/** The venue's fridge, with a tab for each member. */
export const createFridgeApi = (client: ApiClient) => ({
  items: () => client.request<FridgeShelf>("/api/fridge/items"),
  tab: () => client.request<FridgeTab>("/api/fridge/tab"),
  // Without a quantity, the body has `qty: 1`.
  addToTab: (itemId: Id, quantity = 1) =>
    client.request("/api/fridge/tab", { method: "POST", body: { item_id: itemId, qty: quantity } }),
  removeEntry: (entryId: Id) =>
    client.request(path`/api/fridge/tab/${entryId}`, { method: "DELETE" }),
  // `checkout_url` can be absent or null even when the request succeeds.
  settle: () =>
    client.request<{ checkout_url?: string | null }>("/api/fridge/settle", {
      method: "POST",
      body: {},
      timeoutMs: 30_000,
    }),
  reconcile: () =>
    client.request<FridgeReconciliation>("/api/fridge/reconcile", { method: "POST", body: {} }),
  adminTabs: () => client.request<FridgeTabsOverview>("/api/fridge/admin/tabs"),
});
