/*
 * Runs the venue access section inside the whole app against a demo service, whose state the tests
 * can read and change past the screen. They cover two administrators editing at once, writes whose
 * answers get lost, and what a form remembers between visits. `service.next` plans the answer to a
 * coming request and `service.hold` keeps requests waiting until the function it returns is
 * called. With `afterwards` a write takes effect although its answer is a failure.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import type { VenueAccess, VenuePlans } from "@/api/records/venueAccess";
import { utcDayKey } from "@/lib/time/days";
import { dayMs } from "@/lib/time/instants";
import { ukTodayKey } from "@/lib/time/venueClock";
import { openPath } from "@/shell/openPath";
import { createAsk } from "../../../../demo/ask";
import { accessOf } from "../../../../demo/world/venue/access";
import { openApp, press, sent, service, type } from "../../../../test/openApp";

/**
 * Sends a request straight to the service in the name of the given user, which is how a colleague
 * or a member acts without a second app.
 */
const ask = createAsk(service);

/**
 * Waits for the overview's heading, so that the section is there before a tab is pressed.
 */
async function openTab(name: string) {
  await openApp("/control-panel?section=venue-access", "bellhop");
  await screen.findByText("Month summary");
  await press(name, "tab");
}

// One administrator removes an option and changes a price, while another changes the price of a
// third option. Saving has to keep all three changes.
test("members see and pay what two administrators have made of a membership", async () => {
  await openTab("Pricing");
  await press("Edit Corvane membership");
  await press("Remove checkout option 2");
  const [price] = screen.getAllByPlaceholderText("5.00");
  await userEvent.clear(price as never);
  // The comma is meant as a decimal sign here: "110,50" has to arrive as 11,050 pence.
  await userEvent.type(price as never, "110,50");
  const plan = accessOf(service.world).plans.find(({ id }) => id === 3);
  const [monthly, quarterly, week] = plan?.monthly_cadences ?? [];
  // The colleague's list still contains the option that was removed on screen, so sending either
  // list whole would undo the other's work.
  const monthly_cadences = [monthly, quarterly, { ...week, price_amount: 5_000 }];
  await ask("/api/venue-access/admin/plans/3", "frontdesk", "PUT", { monthly_cadences });
  // The change begins with a read, and the lists hang after it.
  service.next("GET /api/venue-access/admin/plans/", {});
  // Held after the planned read, so the success message and the reopened form below can't depend
  // on a fresh list.
  const releases = ["plans", "overview"].map((list) =>
    service.hold(`GET /api/venue-access/admin/${list}/`),
  );
  await press("Save plan");
  expect(await screen.findByText("Pricing plan updated.")).toBeOnTheScreen();
  await press("Edit Corvane membership");
  // The lists are still held, so this price comes from what the save left in the cache.
  expect(screen.getAllByPlaceholderText("5.00")[0]).toHaveDisplayValue("110.50");
  for (const release of releases) release();
  const { answer } = await ask<VenuePlans>("/api/venue-access/plans/london-corvane", "santi");
  // `toMatchObject` compares the length of arrays, so two entries also prove that the quarterly
  // option is gone. The plan's own price equals that of its first option, as `planBody` sets it.
  expect(answer.plans?.find(({ id }) => id === 3)).toMatchObject({
    price_amount: 11_050,
    monthly_cadences: [
      { key: "monthly", price_amount: 11_050, square_plan_variation_id: "MONTHLY" },
      { key: "week", label: "Weekly pass", duration_days: 7, price_amount: 5_000 },
    ],
  });
});

test("a checkout option’s price that a colleague has changed, too, stays until that was told", async () => {
  await openTab("Pricing");
  await press("Edit Corvane membership");
  const [price] = await screen.findAllByPlaceholderText("5.00");
  // Typed behind the price that is already there, which is enough to make this field differ from
  // the stored one.
  await userEvent.type(price as never, "1");
  const plan = accessOf(service.world).plans.find(({ id }) => id === 3);
  const [monthly, ...others] = plan?.monthly_cadences ?? [];
  const monthly_cadences = [{ ...monthly, price_amount: 9_900 }, ...others];
  await ask("/api/venue-access/admin/plans/3", "frontdesk", "PUT", { monthly_cadences });
  // Brings the colleague's price into the app, so that both sides have now changed the same field.
  await press("Refresh");
  await press("Save plan");
  expect(await screen.findByText(/^The same has been changed/)).toBeOnTheScreen();
  // `plan` is the service's own record, so this shows that the first press only told of the
  // conflict and overwrote nothing.
  expect(plan?.monthly_cadences?.[0]?.price_amount).toBe(9_900);
  const finish = service.hold("PUT /api/venue-access/admin/plans/3");
  // The second press, after the conflict was told, does send the change. It is held so that the
  // form can be looked at while saving.
  await press("Save plan");
  // Or a new option would be added once more by the next save.
  expect(screen.getByLabelText("Name").props.editable).toBe(false);
  await act(async () => finish());
  expect(await screen.findByText("Pricing plan updated.")).toBeOnTheScreen();
  expect(plan?.monthly_cadences?.[0]?.price_amount).not.toBe(9_900);
});

test("a pass whose answer was lost is granted once", async () => {
  const grant = "POST /api/venue-access/admin/grant-day-pass";
  await openTab("Grant access");
  await type("Search by username…", "santi");
  await press(/Choose @santi/);
  await type("YYYY-MM-DD", utcDayKey(Date.now()));
  // The pass is granted, but the app sees a 502 and has to find the pass in the lists.
  service.next(grant, { status: 502, afterwards: true });
  await press("Grant day pass");
  expect(await screen.findByText("Day pass granted to @santi.")).toBeOnTheScreen();
  expect(screen.getByRole("button", { name: "Grant day pass" })).toBeDisabled();
  // One request only: the app looked for the pass instead of sending the grant again.
  expect(sent(/grant-day-pass/)).toHaveLength(1);
  const { answer } = await ask<VenueAccess>("/api/venue-access/my-access/london-corvane", "santi");
  expect(answer.day_passes).toHaveLength(1);
});

test("a membership that was prolonged is no failure, though its answer was lost", async () => {
  await openTab("Grant access");
  await press("Subscription", "tab");
  await type("Search by username…", "stompbox");
  await press(/Choose @stompbox/);
  await press(/^Duration/);
  await press("6 months");
  // The member's running membership gets a later end instead of a second row.
  // `lookForSubscription` has to recognise that end as six months on.
  service.next("POST /api/venue-access/admin/grant", { status: 502, afterwards: true });
  await press("Grant subscription");
  expect(await screen.findByText("Subscription granted to @stompbox.")).toBeOnTheScreen();
});

test("what was changed or revoked is no failure, though its answer was lost", async () => {
  await openTab("Discounts");
  // Takes only the method, as the path is a prefix that covers each admin write in this test.
  const loseAnswer = (request: string) =>
    service.next(`${request} /api/venue-access/admin/`, { status: 502, afterwards: true });
  loseAnswer("DELETE");
  await press("Revoke: @otterly • 10% off");
  expect(await screen.findByText("Discount revoked.")).toBeOnTheScreen();

  await press("Pricing", "tab");
  await press("Edit Weekday pass");
  const price = await screen.findByPlaceholderText("5.00");
  await userEvent.clear(price);
  await userEvent.type(price, "13");
  loseAnswer("PUT");
  await press("Save plan");
  expect(await screen.findByText("Pricing plan updated.")).toBeOnTheScreen();

  await press("Overview", "tab");
  await press("Subscribers", "tab");
  // What dax has bought once doesn't go on by itself.
  for (const ending of [/^Renews/, /^Ends/, /^Payment overdue since/]) {
    // `queryAllByText` gives an empty array when nothing matches, so each kind of ending must be
    // shown at least once.
    expect(screen.queryAllByText(ending)).not.toEqual([]);
  }
  loseAnswer("POST");
  await press("Revoke: @dax");
  await press("Confirm");
  expect(await screen.findByText("Venue access revoked.")).toBeOnTheScreen();
});

test("a pass from before doesn't pass for one that was never granted", async () => {
  await openTab("Grant access");
  await type("Search by username…", "otterly");
  await press(/Choose @otterly/);
  await type("YYYY-MM-DD", utcDayKey(Date.now()));
  // Without `afterwards` nothing is granted. The member's earlier pass was known before the press,
  // so it mustn't be taken for the new one, and the failure has to be shown.
  service.next("POST /api/venue-access/admin/grant-day-pass", { status: 502 });
  await press("Grant day pass");
  expect(await screen.findByText("Planned failure 502")).toBeOnTheScreen();
});

test("what was revoked is off while the list is still being read", async () => {
  await openTab("Discounts");
  const name = "Revoke: @otterly • 10% off";
  await screen.findByRole("button", { name });
  // Held only once the button is there, or the first read of the list would hang, too. The row
  // must then vanish without a second read.
  const release = service.hold("GET /api/venue-access/admin/discounts");
  await press(name);
  expect(await screen.findByText("Discount revoked.")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name })).toBeNull();
  release();
});

test("the size of a discount stays for the next person, but only while the section is open", async () => {
  // Leaves for another section and returns within the same running app, so the section mounts anew
  // while the drafts live on.
  const comeBack = async () => {
    await act(async () => openPath("/control-panel?section=vouchers"));
    await screen.findByText("Issue a voucher");
    await act(async () => openPath("/control-panel?section=venue-access"));
    await press("Discounts", "tab");
  };
  const isHalf = () => screen.queryByRole("tab", { name: "50%", selected: true }) !== null;
  await openTab("Discounts");
  await type("Search by username…", "santi");
  await press(/Choose @santi/);
  await press("50%", "tab");
  await comeBack();
  // A person is still chosen, so `useFreshGifts` keeps the whole draft, size included.
  expect(isHalf()).toBe(true);
  await press("Grant discount");
  expect(await screen.findByText("Granted 50% to @santi.")).toBeOnTheScreen();
  expect(isHalf()).toBe(true);
  await comeBack();
  // After the grant no person, note or day is left, so coming back clears the size as well.
  expect(isHalf()).toBe(false);
});

test("a day that was picked for a pass doesn’t stand there once it is over", async () => {
  const day = () => screen.findByPlaceholderText("YYYY-MM-DD");
  await openTab("Grant access");
  await userEvent.type(await day(), ukTodayKey());
  await screen.unmount();
  await openTab("Grant access");
  // The draft outlives the unmounted app, and a day that is still today is kept.
  expect(await day()).toHaveDisplayValue(ukTodayKey());
  await screen.unmount();
  // Needs Jest's fake timers. A week later the typed day is before today, so `useFreshGifts`
  // blanks it on the next visit.
  jest.setSystemTime(Date.now() + 7 * dayMs);
  await openTab("Grant access");
  expect(await day()).toHaveDisplayValue("");
});
