/*
 * Follows one fridge tab from purchase to settlement, as the player who buys and as the staff who
 * watch the tabs. A checkout fixes the amount at the moment it is made, and whatever is bought
 * later waits for the next one. The steps of the single test build on each other, so their order
 * matters.
 */
import type { FridgeShelf, FridgeTab } from "@/api/records/fridge";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import { paymentsOf } from "./world/venue/payments";

const service = createService();
const ask = createAsk(service);

type Overview = {
  tabs: { username: string; total_pence: number; settling: boolean }[];
  recent_settlements: { username: string; amount_pence: number }[];
};
const asStaff = async () => (await ask<Overview>("/api/fridge/admin/tabs", "admin")).answer;
const tabOf = async (name: string) => (await ask<FridgeTab>("/api/fridge/tab", name)).answer;

test("a tab has one payment at a time, which holds what was on it", async () => {
  const settle = () => ask<{ checkout_url: string }>("/api/fridge/settle", "mina", "POST", {});
  const { answer: shelf } = await ask<FridgeShelf>("/api/fridge/items", "mina");
  const buy = () =>
    ask("/api/fridge/tab", "mina", "POST", { item_id: shelf.items?.[0]?.id, qty: 1 });

  expect((await settle()).status).toBe(400);
  await buy();
  const { answer } = await settle();
  await buy();
  // Settling again gives back the open checkout, although the tab has grown since.
  expect((await settle()).answer).toEqual(answer);
  const { entries = [] } = await tabOf("mina");
  expect((await ask(`/api/fridge/tab/${entries[0]?.id}`, "mina", "DELETE")).status).toBe(409);
  // The 1,450 are 1,200 in the open payment and 250 bought after it. Both purchases are one of the
  // same item, so 950 were on the tab when the first attempt to settle was refused.
  expect((await asStaff()).tabs).toContainEqual(
    expect.objectContaining({ username: "mina", total_pence: 1_450, settling: true }),
  );

  const payments = paymentsOf(service.world);
  const [payment] = payments.of(service.world.byName("mina") as Account);
  if (payment) await payments.pay(payment, 0);
  expect((await ask("/api/fridge/reconcile", "mina", "POST", {})).answer).toEqual({
    reconciled: 1,
    total_pence: 250,
    settling: false,
  });
  // The settlement records the 1,200 that were paid, and the later 250 stay on the tab.
  expect((await asStaff()).recent_settlements[0]).toMatchObject({
    username: "mina",
    amount_pence: 1_200,
  });
});
