/*
 * Plays the shop through the whole app, against a service whose answers a test can delay, refuse
 * or change. The tests press their way to the payment, then look at the screen, at the checkout
 * requests that were sent and at the pages opened outside. A held answer leaves time to close the
 * sheet or change the order between the press and the reply.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { browser } from "@/platform/browser";
import { forgetDrafts } from "@/shell/keptDrafts";
import { links } from "@/shell/links";
import { shopOf } from "../../../../demo/world/venue/shop";
import { openApp, press, sent, service, type } from "../../../../test/openApp";

const open = jest.spyOn(browser, "openOutside");
const placed = () => sent(/POST .*checkout/);

// Basket and details are drafts that outlast a screen, so they must not pass from one test to the
// next. The reset also sets the count of opened pages back to zero.
beforeEach(() => {
  forgetDrafts();
  open.mockReset().mockResolvedValue();
});

/**
 * Leaves one First Step in the basket, to be collected, which makes £6.50 without postage.
 */
async function fillBasket() {
  await openApp(links.shop(), "mina");
  await press("Add First Step");
  await press(/View basket/);
  await press(/^Collect/);
}

test("a basket is ordered once, also if the payment page doesn't open at first", async () => {
  await fillBasket();
  await press("Checkout · £6.50");
  // Only the next opening fails; the one after it resolves again.
  open.mockRejectedValueOnce(new Error("No browser"));
  await press("Pay £6.50 with Square");
  expect(await screen.findByText("Could not open the payment page. Try again.")).toBeOnTheScreen();

  await press("Pay £6.50 with Square");
  await waitFor(() => expect(screen.queryByText("View basket")).toBeNull());
  // Two presses, one order: the second press took the address kept from the first.
  expect(placed()).toHaveLength(1);
  expect(open).toHaveBeenLastCalledWith(expect.stringMatching(/\/pay\/\d+$/));

  // The same card at the same price is a new order this time, because the success has dropped the
  // kept address.
  await press("Add First Step");
  await press(/View basket/);
  await press("Checkout · £6.50");
  await press("Pay £6.50 with Square");
  // One failed opening, one repeated, and one for the second order.
  await waitFor(() => expect(open).toHaveBeenCalledTimes(3));
  expect(placed()).toHaveLength(2);
});

test("nobody is sent to pay another price than the one on the button", async () => {
  await fillBasket();
  await press("Checkout · £6.50");
  const card = shopOf(service.world).products.find(({ name }) => name === "First Step");
  // The price changes in the service while the sheet still shows £6.50.
  Object.assign(card ?? {}, { price_pence: 900 });
  await press("Pay £6.50 with Square");
  expect(await screen.findByText(/^The offer has changed/)).toBeOnTheScreen();
  // The offer is checked before the order is placed, so no request went out. The button then
  // carries the new price, and pressing it accepts that.
  expect(placed()).toEqual([]);
  await press("Pay £9.00 with Square");
  await waitFor(() => expect(open).toHaveBeenCalledTimes(1));
});

test("what has been sold out meanwhile says so in place of a price", async () => {
  await fillBasket();
  await press("Checkout · £6.50");
  const card = shopOf(service.world).products.find(({ name }) => name === "First Step");
  // Sold out only after the sheet has shown a price, so it is the check on pressing that finds
  // out.
  Object.assign(card ?? {}, { stock: 0 });
  await press("Pay £6.50 with Square");
  expect(await screen.findByText(/^⚠ First Step: /)).toBeOnTheScreen();
  expect(screen.getByRole("button", { name: "Pay with Square" })).toBeDisabled();
});

test("an order is also paid once its sheet is closed, and what was added since stays in the basket", async () => {
  await fillBasket();
  await press("Checkout · £6.50");
  // The reply waits until answer is called, so the steps in between happen while the order is on
  // its way.
  const answer = service.hold("POST /api/shop/checkout");
  await press("Pay £6.50 with Square");
  await press("Close");
  await press("One more First Step");
  await act(async () => answer());
  await waitFor(() => expect(open).toHaveBeenCalledTimes(1));
  // Two in the basket less the one ordered leaves one. Emptying the basket instead would lose the
  // card added meanwhile.
  expect(await screen.findByRole("button", { name: /^1 View basket £6\.50/ })).toBeOnTheScreen();
});

test("an order that was corrected while it was sent is sent anew", async () => {
  await fillBasket();
  await press("Checkout · £6.50");
  const answer = service.hold("POST /api/shop/checkout");
  await press("Pay £6.50 with Square");
  // The note is part of the request, so the order shown last no longer equals the one on its way.
  await type("Anything we should know?", "Ring twice");
  await press("Close");
  await waitFor(() => expect(screen.queryByText("Collection details")).toBeNull());
  await act(async () => answer());
  expect(await screen.findByText(/^You have changed your order/)).toBeOnTheScreen();
  // The basket stays as well, which is why it can be opened again below.
  expect(open).not.toHaveBeenCalled();
  await press("OK");
  await press(/View basket/);
  await press("Checkout · £6.50");
  await press("Pay £6.50 with Square");
  await waitFor(() => expect(open).toHaveBeenCalledTimes(1));
  // Both requests reached the service. The address kept for the first isn't used for the second,
  // since the note makes it a different offer.
  expect(placed().map(([, { note }]) => note)).toEqual(["", "Ring twice"]);
});

test("the next order keeps the address, and not the note", async () => {
  await fillBasket();
  await press("Checkout · £6.50");
  await type("you@example.com", "mina@example.com");
  await type("Anything we should know?", "Ring twice");
  await press("Pay £6.50 with Square");
  await waitFor(() => expect(screen.queryByText("View basket")).toBeNull());
  // Opens the app anew within one test: the drafts are still there, as they are only forgotten
  // before each test.
  await screen.unmount();

  await fillBasket();
  await press("Checkout · £6.50");
  expect(await screen.findByPlaceholderText("you@example.com")).toHaveDisplayValue(/mina/);
  expect(screen.getByPlaceholderText("Anything we should know?")).toHaveDisplayValue("");
});

test("a refusal that comes once the sheet is closed is told all the same", async () => {
  await fillBasket();
  await press("Checkout · £6.50");
  const body = { error: "First Step: sold out." };
  // The refusal is held back until the sheet has gone, so it can't be shown there.
  const answer = service.hold("POST /api/shop/checkout", { status: 409, body });
  await press("Pay £6.50 with Square");
  await press("Close");
  await waitFor(() => expect(screen.queryByText("Collection details")).toBeNull());
  await act(async () => answer());
  expect(await screen.findByText(/First Step: sold out\./)).toBeOnTheScreen();
});

test("no price is told before it is known", async () => {
  const answer = service.hold("POST /api/shop/quote");
  await openApp(links.shop(), "mina");
  await press("Add First Step");
  await press(/View basket/);
  expect(await screen.findByRole("button", { name: "Checkout" })).toBeDisabled();
  expect(screen.queryByText(/£0\.00/)).toBeNull();
  await act(async () => answer());
  // Collection wasn't chosen here, so the basket is still set to be shipped: £3.20 more than the
  // £6.50 of a collection.
  expect(await screen.findByRole("button", { name: "Checkout · £9.70" })).toBeEnabled();
});

test("orders that can't be read aren't none", async () => {
  // Three reads in a row are refused before the orders can be had, hence the longer waits for the
  // button and for the whole test.
  for (let read = 0; read < 3; read += 1) service.next("/api/shop/orders", { status: 500 });
  await openApp(links.shopOrders({ ref: "CARD-1" }), "mina");
  // The thanks come from the reference in the link and don't wait for the orders.
  expect(await screen.findByText("Thanks — payment received")).toBeOnTheScreen();
  expect(
    await screen.findByRole("button", { name: "Try again" }, { timeout: 8_000 }),
  ).toBeOnTheScreen();
  expect(screen.queryByText("No orders yet.")).toBeNull();
  await press("Try again");
  expect(await screen.findByText("Awaiting payment")).toBeOnTheScreen();
}, 15_000);
