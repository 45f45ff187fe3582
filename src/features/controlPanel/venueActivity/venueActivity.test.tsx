/*
 * Drives the venue activity panel through the whole app against the demo service, from the address
 * to the text on the screen. service.next plans the answer to a coming request that matches its
 * path, so each test calls it just before the step that is to receive it. The tests sign in as
 * bellhop and start from the same section.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import type { DojoActivityAnalytics } from "@/api/records/venueActivity";
import { createAsk } from "../../../../demo/ask";
import { cabinets } from "../../../../demo/world/venue/venue";
import { account, openApp, press, sent, service, type } from "../../../../test/openApp";

const open = () => openApp("/control-panel?section=venue-activity", "bellhop");

test("a range that can’t be loaded leaves the way to another one", async () => {
  // A retry would ask again after the one planned failure and could get a good answer, and the
  // error would then never be shown.
  queryClient.setDefaultOptions({ queries: { retry: false } });
  await open();
  await screen.findByText("Range pulse");
  service.next("/api/checkins/dojo/", { status: 500 });
  await press("12 months", "tab");
  expect(await screen.findByText("Planned failure 500")).toBeOnTheScreen();
  await press("7 days", "tab");
  expect(await screen.findByText("Range pulse")).toBeOnTheScreen();
});

test("one odd day takes neither the panel nor the line of the others", async () => {
  const path = "/api/checkins/dojo/london-corvane/analytics?from=2026-12-22&to=2026-12-24";
  const { answer } = await createAsk(service)<DojoActivityAnalytics>(path, "bellhop");
  // The first day has no date and is dropped along with its 3 visitors, the second has no figures
  // and counts as 0, and the third has its number as text. That leaves 0 + 12, so "Total 15" would
  // mean that the undated day was counted.
  const by_day = [{ visitors: 3 }, { day: "2026-12-23" }, { day: "2026-12-24", visitors: "12" }];
  service.next("/api/checkins/dojo/", { status: 200, body: { ...answer, range: {}, by_day } });
  await open();
  expect(await screen.findByText("Total 12")).toBeOnTheScreen();
});

test("who checks in is on the floor after the next refresh", async () => {
  await open();
  // The demo world decides how many are in, so the test reads the number first and later expects
  // one more.
  const before = await screen.findByText(/ checked in now$/);
  const count = Number.parseInt(before.props.children, 10);
  const { status } = await createAsk(service)("/api/checkins/checkin", "mina", "POST", {
    venue_id: 4,
    machine_id: cabinets[0].id,
    client_session_id: "phone",
  });
  expect(status).toBeLessThan(300);
  await press("Refresh");
  expect(await screen.findByText(`${count + 1} checked in now`)).toBeOnTheScreen();
});

test("a member’s detail stays open while a search hides the row", async () => {
  await open();
  await press("Members", "tab");
  await press(/@mina/);
  expect(await screen.findByText("Mode mix", { exact: false })).toBeOnTheScreen();
  // The search leaves no row, yet the link in the opened detail must still work, so the detail
  // can't depend on the filtered list.
  await type("Search member name", "@nobody");
  expect(await screen.findByText("No matching members in this range.")).toBeOnTheScreen();
  await press("Open profile", "link");
  expect(screen).toHavePathname(`/profile/${account("mina").id}`);
});

test("alerts show what is stored, also after a failure or a lost answer", async () => {
  const prefs = "PUT /api/venue-access/notifications/";
  await open();
  service.next(prefs, { status: 500 });
  await userEvent.press(await screen.findByRole("switch", { name: "Payments" }));
  expect(await screen.findByText("Planned failure 500")).toBeOnTheScreen();

  // Here the write takes hold although its answer is a 502. The switches must therefore end up on,
  // and the message of the earlier failure must be gone.
  service.next(prefs, { status: 502, afterwards: true });
  await press("Enable all");
  expect(await screen.findByRole("switch", { name: /^Payments/, checked: true })).toBeOnTheScreen();
  expect(screen.queryByText(/^Planned failure/)).toBeNull();
  expect(screen.getByRole("switch", { name: /^Check-ins/ })).toBeChecked();

  await press("Mute all");
  expect(
    await screen.findByRole("switch", { name: /^Payments/, checked: false }),
  ).toBeOnTheScreen();
  // Muting sends two writes, the check-in settings first and the subscription after them.
  // slice(-2) leaves out the PUTs of the earlier steps.
  expect(sent(/^PUT/).slice(-2)).toEqual([
    [
      "PUT /api/checkins/notifications/london-corvane",
      { notify_checkins: false, notify_checkouts: false },
    ],
    [`${prefs}london-corvane`, { subscribed: false }],
  ]);
});
