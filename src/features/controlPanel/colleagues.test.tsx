/*
 * Plays two people at work on the same thing: the admin has a screen open, a colleague settles the
 * matter through the service, and then the admin presses the button. Each case in the table gives
 * the section, the way to the button, the colleague's request, the presses and the message
 * expected. One shared test runs them all and checks that the admin's press sends no write of its
 * own. A last test covers the check before a write when that check itself fails.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { ukTodayKey } from "@/lib/time/venueClock";
import { openDialogs } from "@/ui/dialogs";
import { createAsk } from "../../../demo/ask";
import { applicationsOf } from "../../../demo/world/venue/applications";
import { allVouchers, giveVoucher } from "../../../demo/world/venue/belts";
import { bookingsOf } from "../../../demo/world/venue/bookings";
import { blankEntry } from "../../../demo/world/venue/bookkeeping";
import { booksOf } from "../../../demo/world/venue/books";
import { shopOf } from "../../../demo/world/venue/shop";
import { settle } from "../../../test/lostAnswers/loseAnswers";
import { account, openApp, press, sent, service, type } from "../../../test/openApp";

/**
 * Sends requests to the same service that the app under test talks to, but as another account.
 */
const ask = createAsk(service);

const access = "/api/venue-access/admin";
const books = "/api/accounting/london-corvane";
const bookings = "/api/venue-bookings/london-corvane/admin";
const vouchers = "/api/checkins/dojo/london-corvane/loyalty/grants";

/**
 * Searches for a member and takes the match whose label begins with that name.
 */
const pick = async (name: string) => {
  await type("Search by username…", name);
  await press(new RegExp(`^Choose @${name}`));
};

/**
 * The id of the first record that fits, or undefined if there is none.
 */
const idOf = <Each extends { id: unknown }>(all: readonly Each[], isIt: (each: Each) => boolean) =>
  all.find(isIt)?.id;

type Case = {
  section: string;
  /**
   * Brings the admin's screen to the point just before the deciding press. It runs ahead of the
   * colleague's request, so the screen shows the older state.
   */
  first?: () => Promise<unknown>;
  /** What a colleague sends while the screen stays as it is. */
  meanwhile: () => readonly [request: string, body?: object];
  /**
   * Pressed in this order once the colleague is done, including the confirmation where there is
   * one.
   */
  presses: (string | RegExp)[];
  /**
   * Must be found exactly once on the screen.
   */
  tells: string | RegExp;
};

/**
 * The general message of the deeds that ask first. Other cases name what the colleague did.
 */
const changed = "This has changed meanwhile. Please look at it again.";

const cases: Record<string, Case> = {
  "an application": {
    section: "venue-access",
    first: () => press(/^Applications/, "tab"),
    meanwhile() {
      // Looked up in the service's world when the case runs, as the id isn't known beforehand.
      const id = idOf(applicationsOf(service.world).all, ({ by }) => by.username === "faye.d");
      return [`POST ${access}/applications/${id}/decide`, { approve: false }];
    },
    presses: ["Approve @faye.d"],
    tells: "@frontdesk has already declined @faye.d.",
  },
  "an approval": {
    section: "venue-access",
    // The member is already chosen when the colleague approves the same one, so the form still
    // offers the button.
    async first() {
      await press("Approved users", "tab");
      await pick("juno");
    },
    meanwhile: () => [`POST ${access}/approved-users`, { user_id: account("juno").id }],
    presses: ["Approve user"],
    tells: "@juno is approved already.",
  },
  "a discount": {
    section: "venue-access",
    async first() {
      await press("Discounts", "tab");
      await pick("santi");
    },
    // The colleague's discount is 50%, which the message must name, whatever the admin's form
    // holds.
    meanwhile: () => [
      `POST ${access}/discounts`,
      { user_id: account("santi").id, discount_percent: 50, applies_to: "all" },
    ],
    presses: ["Grant discount"],
    tells: "@santi was given 50% off meanwhile.",
  },
  "a membership that was given": {
    section: "venue-access",
    async first() {
      await press("Grant access", "tab");
      await press("Subscription", "tab");
      await pick("santi");
    },
    // The admin is about to grant a membership to somebody who has just been given one.
    meanwhile: () => [
      `POST ${access}/grant-subscription`,
      { user_id: account("santi").id, plan_id: 3, period_months: 12 },
    ],
    presses: ["Grant subscription"],
    tells: "@santi has a membership by now.",
  },
  "a membership that was prolonged": {
    section: "venue-access",
    first: () => press("Subscribers", "tab"),
    // The subscription changes while its row stays on the screen, so the confirmed revocation
    // would hit something other than what was shown.
    meanwhile: () => [
      `POST ${access}/grant-subscription`,
      { user_id: account("dax").id, plan_id: 3, period_months: 12 },
    ],
    presses: ["Revoke: @dax", "Confirm"],
    tells: changed,
  },
  "a rate": {
    section: "customers",
    first: () => press(/stompbox/),
    // The colleague picks another rate than the admin, so the press would overwrite a choice the
    // admin hasn't seen.
    meanwhile: () => [
      `PUT ${access}/customers/london-corvane/${account("stompbox").id}/tier`,
      { tier: "founder" },
    ],
    presses: ["Early"],
    tells: "Somebody else has changed this rate meanwhile.",
  },
  "an order": {
    section: "shop",
    first: () => press("Orders", "tab"),
    meanwhile() {
      // The first paid order, which is also expected to be the one behind the first button found.
      const id = idOf(shopOf(service.world).allOrders(), ({ status }) => status === "paid");
      return [`PUT /api/shop/admin/orders/${id}`, { status: "fulfilled", tracking_ref: "TV 1" }];
    },
    presses: [/^Mark posted/],
    tells: "This order has been marked already.",
  },
  "a voucher": {
    section: "vouchers",
    async first() {
      // Given straight in the service's world after the screen was opened, so the list has to be
      // refreshed before the search can find it.
      giveVoucher(service.world, account("mossy"), { kind: "guest_month" });
      await press("Refresh");
      await type("Search code or member…", "mossy");
    },
    meanwhile() {
      const id = idOf(allVouchers(service.world), ({ member }) => member === account("mossy"));
      return [`POST ${vouchers}/${id}/redeem`];
    },
    presses: [/^Redeem \w{6}$/, "Redeem"],
    tells: /^\w{6} has already been redeemed\.$/,
  },
  "a voucher by hand": {
    section: "vouchers",
    async first() {
      await pick("mossy");
      await press(/^Reward/);
      await press("Gift month");
    },
    // The same reward for the same member as in the admin's form, so a second voucher would be a
    // double.
    meanwhile: () => [`POST ${vouchers}`, { user_id: account("mossy").id, kind: "guest_month" }],
    presses: ["Issue voucher"],
    tells: /^mossy was given this reward meanwhile\./,
  },
  "a no-show": {
    section: "bookings",
    meanwhile() {
      // The status is asked of statusOf rather than read from the record.
      const { all, statusOf } = bookingsOf(service.world);
      const id = idOf(
        all,
        (each) => each.member === account("mina") && statusOf(each) === "no_show",
      );
      // The colleague excuses what the admin is about to mark as attended. The booking is no
      // longer a no-show then, which is what isOther looks for.
      return [`POST ${bookings}/${id}/resolve`, { outcome: "excused" }];
    },
    presses: [/^Attended: mina/, "Confirm"],
    tells: changed,
  },
  "a list of no-shows": {
    section: "bookings",
    // Only one member is cleared, yet that is enough: the admin's question was about the whole
    // list.
    meanwhile: () => [`POST ${bookings}/no-shows/clear`, { user_id: account("mina").id }],
    presses: ["Clear all", "Confirm"],
    tells: changed,
  },
  "a member’s payment": {
    section: "accounting",
    async first() {
      await press(/^Members/, "tab");
      await press("Record payment of mossy");
    },
    // The amount is in pence, so 6_000 is the £60.00 of the message. It is dated today to fall
    // into the month that the admin is recording.
    meanwhile: () => [
      `POST ${books}/entries`,
      {
        ...blankEntry,
        direction: "income",
        category: "membership",
        amount_pence: 6_000,
        occurred_on: ukTodayKey(),
        member_id: idOf(
          booksOf(service.world).members,
          ({ display_name }) => display_name === "mossy",
        ),
        description: "By bank",
      },
    ],
    presses: ["Record entry"],
    tells: /^mossy has paid £60.00 for this month by now\./,
  },
  "an entry": {
    section: "accounting",
    first: () => press(/^Ledger/, "tab"),
    meanwhile() {
      // The last entry of that name is taken. It is sent back whole with just the amount altered,
      // so that the void would strike an entry other than the one on the screen.
      const { entries } = booksOf(service.world);
      const entry = entries.findLast(({ description }) => description === "Electricity");
      return [`PUT ${books}/entries/${entry?.id}`, { ...entry, amount_pence: 99_900 }];
    },
    presses: [/^Void Electricity/, "Confirm"],
    tells: /^This entry has changed meanwhile/,
  },
};

test.each(Object.entries(cases))(
  "%s that a colleague has seen to stays as it is, and the panel says so",
  async (_, { section, first, meanwhile, presses, tells }) => {
    await openApp(`/control-panel?section=${section}`, "admin");
    await first?.();
    // The screen has to finish its reads first. Otherwise it might already show what the colleague
    // does next.
    await settle();
    // Called only now, so that ids come from the world as the first steps left it.
    const [request, body] = meanwhile();
    const [method, path = ""] = request.split(" ");
    // If the colleague's request were refused, nothing would have changed and the case would prove
    // nothing.
    expect((await ask(path, "frontdesk", method, body)).status).toBeLessThan(300);
    for (const name of presses) {
      // Several buttons or tabs may fit the name, and the first is pressed.
      const [found] = await screen.findAllByRole(/^(button|tab)$/, { name });
      await userEvent.press(found as never);
    }
    await settle();
    expect(screen.getAllByText(tells)).toHaveLength(1);
    // No question may be left open behind the message.
    expect(openDialogs.get()).toEqual([]);
    // The one write is the colleague's, so the admin's press sent none. Heartbeats are left out of
    // the count.
    expect(sent(/^(POST|PUT|DELETE) (?!.*heartbeat)/)).toHaveLength(1);
  },
);

test("nothing is sent while nobody can tell whether a colleague was quicker", async () => {
  await openApp("/control-panel?section=shop", "admin");
  await press("Orders", "tab");
  // Found before the failure is set up, so that the list's own first read isn't the one that
  // fails.
  const [button] = await screen.findAllByRole("button", { name: /^Mark posted/ });
  // The next read of the orders is the check made after the press. As it fails, it can't be known
  // whether the order is still open.
  service.next("GET /api/shop/admin/orders", { status: 503 });
  await userEvent.press(button as never);
  expect(await screen.findByText(/^Nothing was done, as /)).toBeOnTheScreen();
  // The failed check must stop the write, not let it through.
  expect(sent(/^PUT/)).toEqual([]);
});
