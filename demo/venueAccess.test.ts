/*
 * Buys day passes and memberships through the API and its checkout page, and checks access,
 * payments and receipts afterwards. The service is shared and is not reset between tests, so they
 * build on each other in order: the changed prices, for example, stay until the test of the
 * receipts resets the world. A purchase first gives a checkout, and pay then posts the buyer's
 * choice to the address in it; until that is done, the purchase remains open and can be taken up
 * again.
 */
import type { Checkout, VenueAccess, VenuePayment } from "@/api/records/venueAccess";
import { addDays, weekdayOf } from "@/lib/time/days";
import { ukTodayKey } from "@/lib/time/venueClock";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import { pace } from "./world/pace";
import { accessOf as memberOf } from "./world/venue/access";
import { receiptsOf } from "./world/venue/receipts";

pace.factor = 0;
const service = createService();
const ask = createAsk(service);
const base = "/api/venue-access";
const accessOf = async (name: string) =>
  (await ask<VenueAccess>(`${base}/my-access/london-corvane`, name)).answer;
/**
 * The plan has to fit the day: weekdays 0 and 6 leave no remainder by 6 and take plan 2, while
 * Monday to Friday take plan 1.
 */
const buyPass = (name: string, pass_date: string) =>
  ask<Checkout & { error?: string }>(`${base}/purchase/day-pass`, name, "POST", {
    plan_id: weekdayOf(pass_date) % 6 ? 1 : 2,
    pass_date,
  });

/**
 * Posts the form as a browser would, straight to the app and without a player's name, since the
 * checkout address alone tells which purchase is meant. Returns where the buyer is sent next.
 */
async function pay({ checkout_url }: Checkout, way: string) {
  const answer = await service.app.request(String(checkout_url), {
    method: "POST",
    headers: { "content-type": "application/x-www-form-urlencoded" },
    body: `way=${way}`,
  });
  // Gives work that is still under way after the answer a moment to finish, before the caller
  // reads its results.
  await new Promise((done) => setTimeout(done, 5));
  return answer.headers.get("location");
}

test("a day pass is there once it is paid, and an unfinished purchase is handed back", async () => {
  const day = addDays(ukTodayKey(), 2);
  const first = (await buyPass("santi", day)).answer;
  expect(first.resumed).toBe(false);
  expect(await pay(first, "leave")).toBe("/membership");
  // The same checkout comes back, address included, so asking twice doesn't open a second
  // purchase.
  expect((await buyPass("santi", day)).answer).toEqual({ ...first, resumed: true });
  expect((await accessOf("santi")).day_passes).toEqual([]);

  expect(await pay(first, "pay")).toBe("/membership?payment=success");
  expect((await accessOf("santi")).day_passes).toMatchObject([
    { pass_date: day, status: "active" },
  ]);
  const { answer } = await ask<{ payments: VenuePayment[] }>(`${base}/my-payments`, "santi");
  // The list must have exactly one entry, which shows that leaving and resuming added no payment
  // of their own.
  expect(answer.payments).toMatchObject([{ status: "succeeded" }]);
});

test("an unfinished purchase doesn't keep a price that the staff have changed", async () => {
  const day = ukTodayKey();
  await buyPass("santi", day);
  // Which of the two plans a pass for today takes depends on the weekday, so both get the new
  // price of 900 pence.
  for (const id of [1, 2]) {
    await ask(`${base}/admin/plans/${id}`, "bellhop", "PUT", { price_amount: 900 });
  }
  const { answer: next } = await buyPass("santi", day);
  expect(next.resumed).toBe(false);
  expect(await (await service.app.request(String(next.checkout_url))).text()).toContain("£9.00");
});

test("nothing is sold to strangers, or for a day that has passed in London or is closed", async () => {
  expect((await buyPass("newcomer", ukTodayKey())).status).toBe(403);
  const past = await buyPass("santi", addDays(ukTodayKey(), -1));
  expect(past.answer.error).toMatch(/^This day has already passed/);
  const stocktake = await buyPass("santi", addDays(ukTodayKey(), 3));
  expect(stocktake.answer.error).toMatch(/^The dojo is closed/);
});

test("a membership is bought, and runs on after it was cancelled", async () => {
  const order = { plan_id: 3, cadence_key: "monthly" };
  const buy = () => ask<Checkout>(`${base}/purchase/subscription`, "Saffron", "POST", order);
  expect((await accessOf("Saffron")).subscription?.status).toBe("cancelled");
  await pay((await buy()).answer, "pay");
  // Paying has made the membership active, and a second one beside it is refused as a conflict.
  expect((await buy()).status).toBe(409);
  await ask(`${base}/cancel-subscription`, "Saffron", "POST", {});
  // Cancelling only stops the renewal: the status stays active and access goes on, with
  // cancelled_at set and no next renewal.
  expect(await accessOf("Saffron")).toMatchObject({
    has_access: true,
    access_type: "monthly",
    subscription: { status: "active", cancelled_at: expect.any(String), renews_at: null },
  });
});

test("each pass was paid for once, also one that was bought before anybody opened the books", async () => {
  // Santi bought passes in earlier tests, and the reset clears them, so that exactly one receipt
  // is expected. The purchase comes before the first call of receiptsOf on this world, which must
  // still list it.
  service.reset();
  const { world } = service;
  await pay((await buyPass("santi", ukTodayKey())).answer, "pay");
  const paidBy = (name: string) =>
    receiptsOf(world).flatMap(({ payer, at }) => (payer.username === name ? at : []));
  // Receipts from before the start of the world belong to its made-up past and are left out.
  expect(paidBy("santi").filter((at) => at >= world.start)).toHaveLength(1);
  const { passes } = memberOf(world).of(world.byName("otterly") as Account);
  expect(paidBy("otterly")).toEqual(expect.arrayContaining(passes.map(({ soldAt }) => soldAt)));
});

test("whoever is taken off the list can apply again", async () => {
  const own = async () =>
    (await ask<{ application?: object }>(`${base}/applications/mine`, "mossy")).answer.application;
  expect(await own()).toMatchObject({ status: "approved" });
  const { id } = service.world.byName("mossy") ?? {};
  await ask(`${base}/admin/approved-users/1/${id}`, "bellhop", "DELETE");
  expect(await own()).toBeNull();
  expect((await ask(`${base}/applications`, "mossy", "POST", {})).status).toBe(201);
  // Putting the member on the list by hand also settles the application that was just sent.
  await ask(`${base}/admin/approved-users`, "bellhop", "POST", { user_id: id });
  expect(await own()).toMatchObject({ status: "approved" });
});
