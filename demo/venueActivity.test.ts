/*
 * Compares the venue's activity figures with what they are drawn from: the check-in page, the
 * plays in the world and the payments. Requests go through the API, while plays and payments are
 * put straight into the service's world, so a test sees whether the next read takes them in. The
 * world is reset before each test, which also clears the visits and alerts that the former one
 * left.
 */
import type { VenueTimelineDay } from "@/api/records/venue";
import type { AccessAlerts, DojoActivityAnalytics } from "@/api/records/venueActivity";
import { sum } from "@/lib/numbers";
import { addDays } from "@/lib/time/days";
import { ukTodayKey } from "@/lib/time/venueClock";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import { trayOf } from "./world/tray";
import { paymentsOf } from "./world/venue/payments";
import { cabinetNames, cabinets } from "./world/venue/venue";

const service = createService();
const ask = createAsk(service);
beforeEach(service.reset);

const [first] = cabinets;
const today = ukTodayKey();
/**
 * Both ends of the range count, so 7 days run from six days ago up to today.
 */
const read = async (days: number) => {
  const path = `/api/checkins/dojo/london-corvane/analytics?from=${addDays(today, 1 - days)}&to=${today}`;
  return (await ask<DojoActivityAnalytics>(path, "bellhop")).answer;
};
const checkIn = (name: string) =>
  ask("/api/checkins/checkin", name, "POST", { machine_id: first.id });

test("a day's people, visits and time are those of the check-in page", async () => {
  // The time of open visits grows between two reads.
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now());
  // A year is read, yet only the last 40 days are compared, as each takes a request of its own.
  // Days without a visit must be in the list too, with zero sessions.
  const { by_day, summary, members, by_mode } = await read(365);
  expect(by_day.some(({ sessions }) => !sessions)).toBe(true);
  for (const { day, visitors, sessions, total_minutes } of by_day.slice(-40)) {
    const path = `/api/checkins/timeline/london-corvane?date=${day}`;
    const { answer } = await ask<VenueTimelineDay>(path, "mina");
    expect({ day, ...answer.summary }).toEqual({ day, visitors, sessions, total_minutes });
  }
  clock.mockRestore();
  const { inferred_plays } = summary;
  // The same plays are split by day, by member and by mode, so each split must add up to the
  // total, with no play lost or counted twice.
  for (const rows of [by_day, members]) {
    expect(sum(rows.map((row) => row.inferred_plays))).toBe(inferred_plays);
  }
  expect(sum(by_mode.map(({ plays }) => plays))).toBe(inferred_plays);
});

test("every play at the venue's cabinets lies within a visit", async () => {
  const { summary, range } = await read(365);
  const played = service.world.plays.all.filter(
    ({ at, machine }) => ukTodayKey(at) >= range.from && cabinetNames.includes(machine),
  );
  // Inferred plays are those that fall within a visit. A play at a cabinet outside any visit would
  // be in the list above but not in this figure.
  expect(summary.inferred_plays).toBe(played.length);
});

test("a check-in and what is played then show at the next read", async () => {
  const before = await read(7);
  // The check-in has to come first, so that the play falls within the visit and is counted.
  await checkIn("mina");
  const { world } = service;
  const [chart] = world.songs.charts;
  if (chart) world.plays.add(world.byName("mina") as Account, { chart, score: 900_000 });
  const after = await read(7);
  expect(after.summary).toMatchObject({
    active_now: before.summary.active_now + 1,
    inferred_plays: before.summary.inferred_plays + 1,
  });
  expect(after.live.machines[0]?.active_count).toBe(3);
  expect(after.events.at(-1)).toMatchObject({ username: "mina", event_type: "checkin" });
});

test("each administrator hears of what they have switched on", async () => {
  const path = "/api/venue-access/notifications/london-corvane";
  const change = async (changes: AccessAlerts) =>
    (await ask<AccessAlerts>(path, "bellhop", "PUT", changes)).answer;
  // Keeps the alerts whose link ends in one of the three staff sections, since a tray can hold
  // other messages as well.
  const heard = (name: string) =>
    trayOf(service.world, service.world.byName(name) as Account).filter(({ link = "" }) =>
      /section=(accounting|venue-activity|venue-access)$/.test(link),
    );
  // Makes a sale straight in the world, with nothing to happen once it is paid. The number of
  // payments so far goes into the title, so no two sales share one.
  const pay = async () => {
    const payments = paymentsOf(service.world);
    const payer = service.world.byName("santi") as Account;
    const sale = { payer, pence: 450, paidPath: "", leftPath: "", onPaid() {} };
    await payments.pay(payments.open({ ...sale, title: `Tea ${payments.all.length}` }), 0);
  };
  expect(await change({ notify_payments: true })).toMatchObject({ subscribed: true });
  await pay();
  await checkIn("mina");
  // The check-in makes no alert, as only payments are switched on, and frontdesk hears nothing of
  // what bellhop has chosen.
  expect(heard("bellhop")).toMatchObject([{ title: "@santi has paid £4.50" }]);
  expect(heard("frontdesk")).toEqual([]);
  await change({ notify_payments: false, notify_subscription_events: true });
  await ask("/api/venue-access/cancel-subscription", "mina", "POST", {});
  // The newest alert comes first. The payment's alert stays in the tray after its switch is turned
  // off, and the empty object stands for it.
  expect(heard("bellhop")).toMatchObject([{ title: "@mina has cancelled their membership" }, {}]);

  const muted = await change({ subscribed: false });
  // Turning off subscribed turns off the other three switches with it.
  expect(Object.values(muted)).toEqual([false, false, false, false]);
  await pay();
  expect(heard("bellhop")).toHaveLength(2);
  expect((await ask(path, "mina")).status).toBe(403);
});
