/*
 * Takes shop orders from quote to checkout, payment and sending, with mina as the buyer. Requests
 * do what a buyer or an admin would do, while payments are settled directly in the world. Each
 * test starts from a reset service, so the stock and the orders of one don't reach the next.
 */
import type { ShopCatalogue, ShopOrder, ShopQuote } from "@/api/records/shop";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import { pace } from "./world/pace";
import { minute } from "./world/time";
import { trayOf } from "./world/tray";
import { paymentsOf } from "./world/venue/payments";
import { shopOf } from "./world/venue/shop";

const service = createService();
const ask = createAsk(service);

beforeEach(() => {
  pace.factor = 0;
  // A reset puts a new world in place, so tests have to read service.world again rather than keep
  // one from before.
  service.reset();
});

afterEach(() => {
  pace.factor = 1;
  // One test moves the clock ahead; without this, later tests would run in that future.
  jest.restoreAllMocks();
});

/**
 * Asks for the catalogue each time, so the stock on the card is the current one. An unknown name
 * throws here rather than failing later with an unclear message.
 */
const cardOf = async (name: string) => {
  const { answer } = await ask<ShopCatalogue>("/api/shop/products", "mina");
  const card = answer.products?.find((each) => each.name === name);
  if (!card) throw new Error(`There is no ${name}`);
  return card;
};
const order = async (name: string, qty: number) => ({
  items: [{ product_id: (await cardOf(name)).id, qty }],
  fulfilment: "ship",
  shipping_country: "GB",
});
/**
 * The newest order comes first in the answer, so this is the one from the last checkout.
 */
const latest = async () =>
  (await ask<{ orders: ShopOrder[] }>("/api/shop/orders", "mina")).answer.orders[0];

test("a paid order takes its cards out of the stock, and an unpaid one is dropped after half an hour", async () => {
  const body = await order("Prism Heart", 1);
  expect((await ask("/api/shop/checkout", "mina", "POST", body)).status).toBe(200);
  const payments = paymentsOf(service.world);
  // Payments are kept in the order they were made, the newest last, unlike the orders.
  const [payment] = payments.all.slice(-1);
  expect(await latest()).toMatchObject({ status: "pending", total_pence: 2_720 });
  if (payment) await payments.pay(payment);
  expect(await latest()).toMatchObject({ status: "paid" });
  expect(await cardOf("Prism Heart")).toMatchObject({ stock: 1 });

  await ask("/api/shop/checkout", "mina", "POST", body);
  // One minute past the half hour. The time is worked out before the clock is replaced, so it
  // counts from the real one.
  const later = Date.now() + 31 * minute;
  jest.spyOn(Date, "now").mockReturnValue(later);
  // Nothing but the clock has changed since the checkout, and the unpaid order shows as cancelled,
  // as does its payment.
  expect(await latest()).toMatchObject({ status: "cancelled" });
  expect(payments.all.at(-1)?.status).toBe("cancelled");
});

test("only a paid order can be sent, and its buyer hears of it", async () => {
  await ask("/api/shop/checkout", "mina", "POST", await order("Prism Heart", 1));
  const { id } = (await latest()) as ShopOrder;
  const send = async () =>
    (await ask(`/api/shop/admin/orders/${id}`, "admin", "PUT", { status: "fulfilled" })).status;
  // The order is still pending here, so sending it is a conflict; the same request succeeds once
  // it is paid.
  expect(await send()).toBe(409);
  const { world } = service;
  const [payment] = paymentsOf(world).all.slice(-1);
  if (payment) await paymentsOf(world).pay(payment);
  expect(await send()).toBe(200);
  const news = trayOf(world, world.byName("mina") as Account);
  expect(news).toContainEqual(expect.objectContaining({ link: "/shop/orders" }));
});

test("a quote names what it can't sell and prices the rest", async () => {
  const quote = async (body: object) =>
    (await ask<ShopQuote>("/api/shop/quote", "mina", "POST", body)).answer;
  const tooMany = await order("Koi Stream", 2);
  expect(await quote(tooMany)).toMatchObject({
    items_pence: 900,
    problems: [{ name: "Koi Stream", reason: "only 1 left." }],
  });
  // A quote with a problem is still an answer with a price, but a checkout with the same body is
  // refused.
  expect((await ask("/api/shop/checkout", "mina", "POST", tooMany)).status).toBe(409);
  expect(await quote({ ...tooMany, shipping_country: "IE" })).toMatchObject({
    shipping_unavailable: true,
  });
  expect(shopOf(service.world).countries.map(({ active }) => active)).toEqual([true, false]);
});
