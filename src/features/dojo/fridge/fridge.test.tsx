/*
 * Plays a member's dealings with the fridge through the opened app, against a demo service whose
 * world the tests read and change directly. They prepare failing answers or hold answers back,
 * press buttons, and then compare what the page tells with what was really sent. Much of it is
 * about lost answers: a request can fail before or after the service has acted, and the page must
 * tell these apart. The amounts build on the tab the member starts with.
 */
import { onlineManager } from "@tanstack/react-query";
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { AccessibilityInfo } from "react-native";
import { browser } from "@/platform/browser";
import { links } from "@/shell/links";
import { fridgeOf } from "../../../../demo/world/venue/fridge";
import { paymentsOf } from "../../../../demo/world/venue/payments";
import { account, openApp, press, sent, service } from "../../../../test/openApp";

jest.mock("@/settings", () => ({
  ...jest.requireActual("@/settings"),
  WEB_ORIGIN: "http://localhost",
}));

const buyTea = /^Buy Green tea/;
/**
 * Gives null when the scene is absent, so tests can check for either state without waiting.
 */
const scene = () => screen.queryByText("added to your tab");
const see = async (text: string | RegExp, timeout = 1_000) =>
  expect(await screen.findByText(text, {}, { timeout })).toBeOnTheScreen();

beforeEach(() => {
  jest.spyOn(AccessibilityInfo, "isReduceMotionEnabled").mockResolvedValue(true);
});

async function openFridge() {
  await openApp(links.fridge(), "mina");
  await screen.findByRole("button", { name: buyTea });
  await see("Your tab");
}

test("a drink is put on the tab, taken off, and counted by the lamps", async () => {
  await openFridge();
  // £0.50 short of £10.00 means that the tab starts at £9.50. The tea makes it £11.50, so it can
  // be settled. After the removal £2.00 are missing, so £8.00 are left and £3.50 were taken off.
  await see("£10.00 minimum to settle — add £0.50 more.");
  await press(buyTea);
  expect(scene()).toBeOnTheScreen();
  await see("Settle £11.50 with Square");
  expect(screen.getByLabelText("TAB £11.50")).toBeOnTheScreen();
  expect(sent(/POST .*fridge\/tab/)).toEqual([["POST /api/fridge/tab", expect.anything()]]);

  await userEvent.press(screen.getAllByRole("button", { name: "Remove" })[0] as never);
  await see("£10.00 minimum to settle — add £2.00 more.");
});

test("a drink that costs more by now isn't put on the tab before that was seen", async () => {
  await openFridge();
  // The page has already read the old price. Buying reads the drinks again before anything is
  // sent, notices the difference and stops there.
  const fridge = fridgeOf(service.world);
  fridge.drinks = fridge.drinks.map((drink) => ({ ...drink, price_pence: 500 }));
  // Nothing was sent, so nobody has to look for it.
  service.next("GET /api/fridge/tab", { status: 502 });
  await press(buyTea);
  await see(/^The offer has changed meanwhile/);
  expect(sent(/^POST .*tab/)).toEqual([]);
  expect(screen.getByRole("button", { name: buyTea })).toHaveTextContent(/£5/);
});

test("a drink whose price can't be read is refused at once, and doesn't go on the tab later", async () => {
  await openFridge();
  // Holding the answer keeps the price check under way until the device is offline. React Query
  // would pause a retry there and resume it once online, which could buy the drink long after the
  // refusal. The ten seconds at the end give such a late request time to show up.
  const fail = service.hold("GET /api/fridge/items", { status: 502 });
  await press(buyTea);
  await act(async () => onlineManager.setOnline(false));
  await act(async () => fail());
  await see("Not added to your tab");
  await act(async () => onlineManager.setOnline(true));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(sent(/^POST .*tab/)).toEqual([]);
});

test("what isn't on the tab is never told as added", async () => {
  await openFridge();
  const path = "POST /api/fridge/tab";
  // Here the service does its work and then fails, so the drink is found on the tab and the scene
  // may stay. The next case fails without adding anything. In the last one the look at the tab
  // fails as well, so neither success nor failure can be claimed.
  service.next(path, { status: 502, afterwards: true });
  await press(buyTea);
  await see("Settle £11.50 with Square");
  expect(screen.queryByText("Not added to your tab")).toBeNull();
  await userEvent.press(screen.getByText("added to your tab"));

  service.next(path, { status: 502 });
  await press(buyTea);
  await see("Not added to your tab");
  expect(scene()).toBeNull();
  await press("OK");

  service.next(path, { status: 502, afterwards: true });
  service.next("GET /api/fridge/tab", { status: 502 });
  await press(buyTea);
  await see("Perhaps done");
  expect(scene()).toBeNull();
});

test("the tab is compared line by line, and read again when a line is gone", async () => {
  await openFridge();
  const { lines } = fridgeOf(service.world).of(account("mina"));
  // Empties the service's own list while the page still shows the old lines. The tab then has
  // fewer lines than before, yet the tea's is new, so it counts as added: £2.00, with £8.00
  // missing.
  lines.length = 0;
  service.next("POST /api/fridge/tab", { status: 502, afterwards: true });
  await press(buyTea);
  await see("£10.00 minimum to settle — add £8.00 more.");
  expect(screen.queryByText("Not added to your tab")).toBeNull();
  await userEvent.press(screen.getByText("added to your tab"));

  lines.length = 0;
  await press("Remove");
  await see("Nothing on your tab — tap an item above when you grab one.");
});

test("a tab that can't be read isn't an empty one", async () => {
  // It is read three times.
  for (const status of [500, 500, 500]) service.next("GET /api/fridge/tab", { status });
  await openApp(links.fridge(), "mina");
  await screen.findByRole("button", { name: buyTea });
  // While the reading is still being repeated, the page must not claim an empty tab or a total of
  // zero either.
  expect(screen.queryByText(/Nothing on your tab|£0\.00/)).toBeNull();
  await see("Could not load your tab.", 5_000);
  expect(screen.getByLabelText("TAB unknown")).toBeOnTheScreen();
  expect(screen.queryByText(/Nothing on your tab|£0\.00/)).toBeNull();
});

test("a tab is settled once, and told as settled when the money is there", async () => {
  const opened = jest.spyOn(browser, "openInApp").mockResolvedValue(undefined as never);
  await openFridge();
  await press(buyTea);
  await see("Settle £11.50 with Square");
  // After the one that comes before the payment.
  service.next("GET /api/fridge/tab", {});
  // Settling reads the tab once before it asks for the payment and once after. Holding the second
  // shows that the payment page opens without waiting for it, and isn't opened again when the tab
  // arrives as settling.
  const answerTab = service.hold("GET /api/fridge/tab");
  await press("Settle £11.50 with Square");
  await waitFor(() => expect(opened).toHaveBeenCalledTimes(1));
  answerTab();
  await see("Square checkout ready");
  expect(await screen.findAllByText("settling…")).toHaveLength(4);

  const [payment] = paymentsOf(service.world).of(account("mina"));
  await act(() => paymentsOf(service.world).pay(payment as never, 0));
  // This answer is never released, so the tab can't be emptied by reading it again: that has to
  // come from what startReconciling writes into the cache. The longer wait below leaves room for
  // the next check, as they are 3 seconds apart.
  service.hold("GET /api/fridge/tab");
  await see("Tab settled — thank you", 5_000);
  await see("Nothing on your tab — tap an item above when you grab one.");
  expect(opened).toHaveBeenCalledTimes(1);

  await press(buyTea);
  expect(screen.queryByText("Tab settled — thank you")).toBeNull();
});

test("money that the website has found first is told as paid, too", async () => {
  jest.spyOn(browser, "openInApp").mockRejectedValue(new Error("No browser"));
  await openFridge();
  await press(buyTea);
  await userEvent.press(screen.getByText("added to your tab"));
  await press("Settle £11.50 with Square");
  // The error's text has no full stop of its own; useSettlement adds one before it goes on with
  // the advice.
  await see("No browser. Your checkout is saved — use “Continue to Square” below.");
  await press("I’ve paid — check now");
  await see("Payment not confirmed yet");

  // The payment is reconciled by a separate request, so the page's own check finds nothing left to
  // reconcile. It has to recognise the payment by a new entry in the tab's history. The tea bought
  // afterwards leaves a total above zero, which selects the text about later additions.
  const [payment] = paymentsOf(service.world).of(account("mina"));
  await paymentsOf(service.world).pay(payment as never, 0);
  await service.app.request("/api/fridge/reconcile", {
    method: "POST",
    headers: { authorization: `Bearer demo-${account("mina").id}` },
  });
  // Which reads the tab.
  await press(buyTea);
  await see("Tab settled — thank you");
  await see("Payment confirmed. Anything added after checkout is still on your tab.");
});
