import { screen } from "@testing-library/react-native";
import { addDays } from "@/lib/time/days";
import { ukTodayKey } from "@/lib/time/venueClock";
import { browser } from "@/platform/browser";
import { links } from "@/shell/links";
import { bookingsOf } from "../../demo/world/venue/bookings";
import { paymentsOf } from "../../demo/world/venue/payments";
import { cabinets } from "../../demo/world/venue/venue";
import { visitsOf } from "../../demo/world/venue/visits";
import { account, openApp, press, service, type } from "../openApp";
import { loseAnswers, pressLast, sendLater, settle, type Write } from "./loseAnswers";

// The stand-in's payment pages have no certificate.
jest.mock("@/settings", () => ({
  ...jest.requireActual("@/settings"),
  WEB_ORIGIN: "http://localhost",
}));

/**
 * A spy, so that a test can see which page would have opened.
 */
const openPage = jest.spyOn(browser, "openInApp");

beforeEach(() => {
  // Calls stay on the spy between tests, and the purchase test compares the whole list of them.
  // Resetting also drops the resolved value, so it is set again.
  openPage.mockReset().mockResolvedValue(undefined as never);
});

/**
 * Returns the check instead of running it, as the table is built before a screen exists.
 * queryByRole gives null for a missing button, where getByRole would throw.
 */
const isGone = (name: string | RegExp) => () =>
  expect(screen.queryByRole("button", { name })).toBeNull();

/** A day on which nobody has booked. */
function openFreeDay() {
  // Empties the array in place, so that whoever holds it sees the bookings gone. It has to happen
  // before the page loads the day.
  bookingsOf(service.world).all.length = 0;
  return links.bookingDay(addDays(ukTodayKey(), 4));
}

/**
 * Each key is the name of a case. `presses` are pressed in order, `request` is the line of the
 * write, and `shows` is a text or a check of the screen.
 */
const writes: Record<string, Write> = {
  "a check-in": {
    at: links.checkIn,
    first: () => press(/^Corvane LX 1/),
    presses: ["Confirm"],
    request: "POST /api/checkins/checkin",
    shows: "At Corvane LX 1",
  },
  "a checkout": {
    // Checks in straight in the world, so that there is something to check out of without the app
    // sending a check-in of its own.
    at() {
      visitsOf(service.world).checkIn(account("mina"), cabinets[0]);
      return links.checkIn();
    },
    presses: ["Check out"],
    request: "POST /api/checkins/checkout",
    shows: "Tap a machine to check in.",
    isQuiet: true,
    waits: true,
  },
  "somebody else's checkout": {
    as: "admin",
    at: links.checkIn,
    presses: ["Check kwon_ji out of Corvane LX 1", "Check out"],
    request: "POST /api/checkins/checkout",
    shows: isGone("Check kwon_ji out of Corvane LX 1"),
    isQuiet: true,
  },
  "an approval": {
    as: "admin",
    at: links.checkIn,
    presses: ["Approve faye.d"],
    request: "POST /api/venue-access/admin",
    shows: "VISIT APPLICATIONS · 2",
    isQuiet: true,
  },
  "an application": {
    as: "newcomer",
    at: links.visit,
    // The same words stand in `typed` and in the pattern of `shows`, so the three have to change
    // together.
    first: () => type(/^e.g. Saturday/, "On Sunday"),
    typed: "On Sunday",
    presses: ["Send application"],
    request: "POST /api/venue-access/applications",
    shows: /either way \(you asked about On Sunday\)/,
    waits: true,
  },
  "a booking": {
    at: openFreeDay,
    // The slot is free because openFreeDay has cleared the bookings.
    first: () => press("Dojo 1 13:00, free"),
    presses: [/^Book Dojo 1/],
    request: "POST /api/venue-bookings",
    shows: "Dojo 1 13:00, your booking",
    tells: "Booked",
  },
  "a cancelled booking": {
    at: links.bookings,
    presses: [/^Cancel Corvane/, "Cancel booking"],
    request: "POST /api/venue-bookings",
    shows: isGone(/^Cancel Corvane/),
    tells: "Cancelled",
  },
  "a cancelled membership": {
    at: links.membership,
    presses: ["Cancel membership", "Cancel membership"],
    request: "POST /api/venue-access/cancel",
    shows: "Subscription cancelled.",
  },
  "a drink": {
    at: links.fridge,
    presses: [/^Buy Green tea/],
    request: "POST /api/fridge/tab",
    shows: "Settle £11.50 with Square",
  },
  "a drink that is put back": {
    at: links.fridge,
    presses: ["Remove"],
    request: "DELETE /api/fridge/tab",
    shows: /^£10.00 minimum to settle — add £(?!0.50)/,
    isQuiet: true,
  },
};

// The purchases can't join this call: their type leaves out `shows`, as a payment page changes
// nothing on the screen that could be looked for.
loseAnswers(writes);

/** Only makes a payment page, so a lost answer is told and the next press repeats it. */
const purchases: Record<string, Pick<Write, "as" | "at" | "first" | "presses" | "request">> = {
  "a day pass": {
    as: "brickfoot",
    at: links.membership,
    presses: [/^Week(day|end) pass/],
    request: "POST /api/venue-access/purchase",
  },
  "a membership": {
    as: "brickfoot",
    at: links.membership,
    presses: [/^3 months/],
    request: "POST /api/venue-access/purchase",
  },
  "a tab": {
    at: links.fridge,
    // A tab needs something to settle: the tea brings it to £11.50, above the £10.00 minimum that
    // the screen asks for.
    async first() {
      await press(/^Buy Green tea/);
      // Without this wait, the test could go on before the tab has its new total.
      await screen.findByText("Settle £11.50 with Square");
    },
    presses: [/^Settle|^Try checkout again|^Continue to Square/],
    request: "POST /api/fridge/settle",
  },
};

test.each(Object.entries(purchases))(
  "%s is paid on one page, whatever becomes of its answer",
  async (_, purchase) => {
    // Cases without an account run as mina, whose payments are then the ones counted below.
    const { as = "mina", at, first, presses, request } = purchase;
    await openApp(at(), as);
    await first?.();
    await settle();
    // Planned after `first` has run and settled, so that it meets the purchase itself and not the
    // preparation.
    service.next(request, { status: 502, afterwards: true });
    for (const name of presses) await pressLast(name);
    await settle();
    // Exactly one message: the failure is neither swallowed nor told twice.
    expect(screen.getAllByText("Planned failure 502")).toHaveLength(1);
    expect(openPage).not.toHaveBeenCalled();
    // The same patterns must fit the button after a failure too, which is why the tab's pattern
    // allows three labels.
    for (const name of presses) await pressLast(name);
    await settle();
    const payments = paymentsOf(service.world).of(account(as));
    // Two presses were made, but the second has to lead to the payment of the first and not add
    // another.
    expect(payments).toHaveLength(1);
    // Comparing the whole list proves one call with one argument. The `$` keeps an id of 1 from
    // matching a page that ends in /pay/12.
    expect(openPage.mock.calls).toEqual([[expect.stringMatching(`/pay/${payments[0]?.id}$`)]]);
  },
);

// Spreading merges by key, so a case named alike in both tables would silently replace the first
// one.
sendLater({ ...writes, ...purchases });
