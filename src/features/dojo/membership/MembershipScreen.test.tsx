/*
 * Drives the membership page through the whole app against a simulated service, with the payment
 * page replaced by a spy. A press on a plan creates a payment in that world, and the test decides
 * when it counts as paid. Time is moved by hand, so polling, long absences and clock errors can be
 * played through without waiting. The assertions compare what the screen says with the requests
 * sent and the payments stored.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import type { VenuePlans } from "@/api/records/venueAccess";
import { dayMs, minuteMs } from "@/lib/time/instants";
import { browser } from "@/platform/browser";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { createAsk } from "../../../../demo/ask";
import { pace } from "../../../../demo/world/pace";
import { accessOf } from "../../../../demo/world/venue/access";
import { paymentsOf } from "../../../../demo/world/venue/payments";
import { account, openApp, press, sent, service } from "../../../../test/openApp";

/**
 * Matches the weekday and the weekend pass alike, so the tests don't depend on the day they run.
 */
const dayPass = /^Week(day|end) pass, /;
/**
 * Advancing inside act lets timers, the answers they wait for and the renders that follow settle
 * before the next assertion.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const purchases = () => sent(/purchase/);
const openPage = jest.spyOn(browser, "openInApp");

// The default is a page that opens and closes at once with nothing paid. Resetting also drops an
// implementation that an earlier test left behind.
beforeEach(() => {
  openPage.mockReset().mockResolvedValue(undefined as never);
});

test("a payment confirms one purchase, and not the next", async () => {
  pace.factor = 0;
  const payments = () => paymentsOf(service.world).of(account("brickfoot"));
  // Stands in for a member who pays while the page is open. It serves one opening, so the later
  // monthly purchase gets the default page and stays unpaid.
  openPage.mockImplementationOnce(async () => {
    for (const payment of payments()) await paymentsOf(service.world).pay(payment);
    return undefined as never;
  });
  await openApp(links.membership(), "brickfoot");
  service.next("POST /api/venue-access/purchase", { status: 502, afterwards: true });
  await press(dayPass);
  // The failed press shows its error. The second press opens the page, and by then there is still
  // a single payment for both presses.
  expect(await screen.findByText("Planned failure 502")).toBeOnTheScreen();
  await press(dayPass);
  await press("Dismiss");
  expect(payments()).toHaveLength(1);
  // The note about an earlier checkout is shown while the payment is idle or confirming, so the
  // confirmed result has removed it.
  expect(screen.queryByText(/^Picking up your earlier/)).toBeNull();
  expect(screen.getByText("Day pass active")).toBeOnTheScreen();

  await press("Monthly, £100.00");
  expect(await screen.findByText(/^Confirming your payment/)).toBeOnTheScreen();
  // The second request for payments still finds the paid day pass. Taking that one for the monthly
  // purchase would announce a payment that hasn't been made.
  await pass(100);
  expect(sent(/my-payments/)).toHaveLength(2);
  expect(screen.queryByText(/^Payment confirmed/)).toBeNull();

  // Coming back by the link asks once more: one request for the day pass, one for the monthly plan
  // and one for this return.
  await act(async () => openPath("/membership?payment=success"));
  await pass(100);
  expect(sent(/my-payments/)).toHaveLength(3);
  expect(screen.getByText(/^Confirming your payment/)).toBeOnTheScreen();
});

test("whoever stays away for long after paying is told that they have paid, also by an app begun anew", async () => {
  pace.factor = 0;
  await openApp(links.membership(), "mossy");
  await press(dayPass);
  // Closing the app before the payment is made means that the running page can't have seen it.
  // What confirms it later has to outlast the unmount.
  await screen.unmount();
  for (const payment of paymentsOf(service.world).of(account("mossy"))) {
    await paymentsOf(service.world).pay(payment);
  }
  jest.setSystemTime(Date.now() + 30 * minuteMs);
  await openApp("/membership?payment=success", "mossy");
  expect(await screen.findByText(/^Payment confirmed/)).toBeOnTheScreen();
  // A second return link for the same purchase must not turn the confirmed banner back into a
  // waiting one.
  await act(async () => openPath("/membership?payment=success"));
  await pass(100);
  expect(screen.getByText(/^Payment confirmed/)).toBeOnTheScreen();

  // Links from elsewhere, for other purchases.
  for (const later of [minuteMs, 300 * minuteMs, 2 * dayMs]) {
    // Each round starts the app again, and the delays add up: one minute, then 300 more, then two
    // more days. The payment has been announced already, so the link alone must not announce it
    // again.
    await screen.unmount();
    jest.setSystemTime(Date.now() + later);
    await openApp("/membership?payment=success", "mossy");
    await pass(100);
    expect(screen.getByText(/^Confirming your payment/)).toBeOnTheScreen();
  }
});

test.each([
  ["ahead", 5],
  ["behind", -5],
])("a phone whose clock is %s finds the new payment, not an earlier one", async (_, minutes) => {
  pace.factor = 0;
  // Positive when the phone is ahead. With 5 and a phone at 12:10, the service's Date header says
  // 12:05; with -5 it says 12:15.
  const wrongBy = minutes * minuteMs;
  const ask = globalThis.fetch;
  globalThis.fetch = async (...request) => {
    const answer = await ask(...request);
    answer.headers.set("Date", new Date(Date.now() - wrongBy).toUTCString());
    return answer;
  };
  // Stamps the payment in the service's time, less its age. With the phone 5 minutes behind at
  // 12:10, a payment made 3 minutes ago carries 12:12, which looks later than the phone's own
  // time.
  const pay = async (index: number, ago = 0) => {
    const payment = paymentsOf(service.world).of(account("santi"))[index];
    await paymentsOf(service.world).pay(payment as never);
    Object.assign(payment ?? {}, { updated: Date.now() - wrongBy - ago });
  };
  await openApp(links.membership(), "santi");
  await press(dayPass);
  // Being 3 minutes old, this payment precedes the second checkout by the service's clock and must
  // not confirm it.
  await pay(0, 3 * minuteMs);
  await press(/^Tomorrow/);
  await press(dayPass);
  await pass(100);
  expect(screen.getByText(/^Confirming your payment/)).toBeOnTheScreen();
  // The second payment is stamped with the service's present time, so the next checks within 3
  // seconds should accept it.
  await pay(1);
  await pass(3_000);
  expect(screen.getByText(/^Payment confirmed/)).toBeOnTheScreen();
});

test("the first of two passes doesn't make the app forget that the second was bought", async () => {
  pace.factor = 0;
  const payments = () => paymentsOf(service.world).of(account("mossy"));
  const pay = (index: number) => paymentsOf(service.world).pay(payments()[index] as never);
  await openApp(links.membership(), "mossy");
  await press(dayPass);
  await press(/^Tomorrow/);
  await press(dayPass);
  // Two checkouts are open and one gets paid. Its confirmation must leave the other one
  // remembered, which the restart below puts to the test.
  await pay(0);
  await pass(3_000);
  expect(screen.getByText(/^Payment confirmed/)).toBeOnTheScreen();
  await screen.unmount();
  await pay(1);
  jest.setSystemTime(Date.now() + 30 * minuteMs);
  await openApp("/membership?payment=success", "mossy");
  expect(await screen.findByText(/^Payment confirmed/)).toBeOnTheScreen();
});

test("a pass that shows as paid doesn't stand below a payment that is missing", async () => {
  await openApp(links.membership(), "mossy");
  await press(dayPass);
  // Long enough for the checks to give up and the banner to change from confirming to unconfirmed.
  await pass(22_000);
  expect(screen.getByText(/^No payment confirmed yet/)).toBeOnTheScreen();
  for (const payment of paymentsOf(service.world).of(account("mossy"))) {
    await paymentsOf(service.world).pay(payment);
  }
  // Loads the access record again without a return link. The changed record makes the page restart
  // an unconfirmed check, so the banner catches up with the card.
  await act(async () => queryClient.invalidateQueries({ queryKey: ["venue-access"] }));
  expect(await screen.findByText("Day pass active")).toBeOnTheScreen();
  expect(screen.getByText(/^Payment confirmed/)).toBeOnTheScreen();
});

test("an ended membership doesn't hide what gives access", async () => {
  const { subscription, passes } = accessOf(service.world).of(account("Saffron"));
  // Checks the sample account first: without a cancelled membership and exactly one pass, the
  // assertions below would prove nothing.
  expect([subscription?.status, passes.length]).toEqual(["cancelled", 1]);
  await openApp(links.membership(), "Saffron");
  expect(await screen.findByText("Membership ended")).toBeOnTheScreen();
  expect(screen.getByText("Day pass active")).toBeOnTheScreen();
});

test("nobody pays another price than the one on the button", async () => {
  // Changes a plan through the admin route while the page stays open, so its buttons go on showing
  // the old price.
  const raise = (id: number, plan: object) =>
    createAsk(service)(`/api/venue-access/admin/plans/${id}`, "bellhop", "PUT", plan);
  await openApp(links.membership(), "brickfoot");
  await screen.findByRole("button", { name: dayPass });
  // Both plans are raised before the press, which must then meet a price that differs from the one
  // on its button.
  for (const id of [1, 2]) await raise(id, { price_amount: 5_000 });
  await press(dayPass);
  expect(await screen.findByText(/^The offer has changed/)).toBeOnTheScreen();
  await raise(3, { monthly_cadences: [{ key: "monthly", months: 1, price_amount: 20_000 }] });
  await press("Monthly, £100.00");
  expect(await screen.findByText(/^The offer has changed/)).toBeOnTheScreen();
  // Both presses were stopped before a purchase request went out, so no payment exists at a price
  // the member hasn't seen.
  expect(purchases()).toEqual([]);

  // The buttons have taken the new prices. Both are 20% below the raised ones: 5,000 becomes 4,000
  // pence and 20,000 becomes 16,000.
  await press(/^Week(day|end) pass, £40\.00/);
  await press("Monthly, £160.00");
  const opened = paymentsOf(service.world).of(account("brickfoot"));
  expect(opened.map(({ pence }) => pence)).toEqual([4_000, 16_000]);
});

test("a price that is only written in another way is the same", async () => {
  await openApp(links.membership(), "mossy");
  await screen.findByRole("button", { name: dayPass });
  const { answer } = await createAsk(service)<VenuePlans>(
    "/api/venue-access/plans/london-corvane",
    "mossy",
  );
  // The same offer in other types: prices become text and a discount of 0 becomes null. A strict
  // comparison of the raw fields would call it changed.
  const plans = answer.plans?.map((plan) => ({
    ...plan,
    price_amount: String(plan.price_amount),
    discount_percent: plan.discount_percent || null,
  }));
  // Planned after the buttons are there, so the rewritten answer goes to the next request for
  // plans and not to the first load.
  service.next("/api/venue-access/plans", { status: 200, body: { ...answer, plans } });
  await press(dayPass);
  expect(purchases()).toHaveLength(1);
});

test("nothing is confirmed when no payment page has opened", async () => {
  // The purchase itself succeeds and the opening fails. The page then has to show the error and
  // drop the expected payment, without asking for payments.
  openPage.mockRejectedValue(new Error("No browser"));
  await openApp(links.membership(), "brickfoot");
  await press(dayPass);
  expect(await screen.findByText("No browser")).toBeOnTheScreen();
  expect(screen.queryByText(/^Confirming/)).toBeNull();
  expect(sent(/my-payments/)).toEqual([]);
});

test("a row from before midnight buys nothing", async () => {
  await openApp(links.membership(), "brickfoot");
  await screen.findByRole("button", { name: dayPass });
  const tomorrow = Date.now() + dayMs;
  // Moves the clock for the press alone. The row was drawn for today, which is yesterday by the
  // time the press is handled.
  const clock = jest.spyOn(Date, "now").mockReturnValue(tomorrow);
  await press(dayPass);
  clock.mockRestore();
  expect(purchases()).toEqual([]);
});

test("plans that couldn't be loaded send nobody to the admin", async () => {
  // Loops over three characters to plan three failures, enough for the load to give up and show
  // its error. The press on "Try again" then gets a normal answer.
  for (const _ of "123") service.next("/api/venue-access/plans", { status: 502 });
  await openApp(links.membership(), "brickfoot");
  const failure = "Could not load the day passes and memberships.";
  expect(await screen.findByText(failure, {}, { timeout: 8_000 })).toBeOnTheScreen();
  expect(screen.queryByText(/^You need to be approved/)).toBeNull();
  await press("Try again");
  expect(await screen.findByRole("button", { name: dayPass })).toBeOnTheScreen();
});

test("what was refused for one day isn't said of the next", async () => {
  await openApp(links.membership(), "otterly");
  await press(dayPass);
  expect(await screen.findByText("You already have a pass for this day.")).toBeOnTheScreen();
  // Choosing another day clears the errors, because the refusal spoke of the day chosen before.
  await press(/^Tomorrow/);
  expect(screen.queryByText("You already have a pass for this day.")).toBeNull();
});

test("only the membership that is shown is cancelled", async () => {
  await openApp(links.membership(), "mina");
  await press("Cancel membership");
  const { subscription } = accessOf(service.world).of(account("mina"));
  // Alters the stored membership while the confirmation is open, so what the member is about to
  // cancel is no longer what the page shows.
  Object.assign(subscription ?? {}, { until: "2099-01-01" });
  // The page and the confirmation both have a button of this name; the last one belongs to the
  // confirmation.
  const confirm = screen.getAllByRole("button", { name: "Cancel membership" }).at(-1);
  await userEvent.press(confirm as never);
  expect(await screen.findByText(/^Your membership has changed meanwhile/)).toBeOnTheScreen();
  expect(subscription?.cancelledAt).toBeUndefined();
  expect(screen.getByText(/1 Jan 2099/)).toBeOnTheScreen();
});

test("a cancelled membership runs on, and still has its button", async () => {
  await openApp(links.membership(), "luna-steps");
  expect(await screen.findByText("Membership active")).toBeOnTheScreen();
  expect(screen.getByText("Cancel membership")).toBeOnTheScreen();
});
