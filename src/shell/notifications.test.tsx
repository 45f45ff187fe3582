/*
 * Runs the whole app against a simulated service and checks the tray, its badges and the pages
 * that the news concern. Answers are queued or held back first, then the tests press what a user
 * would press and look at the screen or at the requests sent. A held answer keeps a read or write
 * pending, which shows what happens in between.
 */
import { act, screen, userEvent, within } from "@testing-library/react-native";
import { links } from "@/shell/links";
import { createAsk } from "../../demo/ask";
import { eventsOf } from "../../demo/world/events";
import { account, openApp, press, sent, service } from "../../test/openApp";

/**
 * Moves the fake clock on inside `act`, so that promises and redraws caused by the timers are done
 * before the next check.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test("odd entries hide nothing else, and a second press sends nothing", async () => {
  const body = {
    notifications: [null, { id: 2, title: "Two new followers" }],
    unread_count: 1,
  };
  service.next("/api/auth/notifications", { status: 200, body });
  // Whom mina has blocked: the inbox doesn't show that conversation.
  const blocked = { unread_count: 5, partner: { user_id: account("grumble").id } };
  service.next("/api/messages/conversations", {
    status: 200,
    body: { conversations: [null, { unread_count: 3 }, blocked] },
  });
  await openApp("/", "mina");
  // Only the entry without a partner counts, with its 3. The null adds nothing, and with the
  // blocked partner's 5 the badge would say 8.
  expect(await within(await screen.findByLabelText(/^Messages/)).findByText("3")).toBeOnTheScreen();
  await userEvent.press(screen.getByLabelText(/^Notifications/));
  expect(screen.getByText("Two new followers")).toBeOnTheScreen();

  // The first DELETE stays unanswered until both presses are done, so the second one meets a write
  // that is still running.
  const release = service.hold("/api/auth/notifications/2");
  const dismiss = screen.getByLabelText("Dismiss notification");
  await userEvent.press(dismiss);
  await userEvent.press(dismiss);
  release();
  expect(sent(/^DELETE/)).toHaveLength(1);
});

test("nothing is left unread, not even what isn't listed, although the tray can't be read again", async () => {
  const body = { notifications: [{ id: 2, title: "Two new followers" }], unread_count: 30 };
  service.next("/api/auth/notifications", { status: 200, body });
  await openApp("/", "mina");
  await press("Notifications, 30 new");
  // Held and never released: the read that follows the write gets no answer, so the badge can only
  // clear through the change to the cached tray. Lowering the count by the one listed entry would
  // leave 29 of the 30.
  service.hold("GET /api/auth/notifications");
  await press("Mark all read");
  expect(await screen.findByLabelText("Notifications")).toBeOnTheScreen();
  expect(screen.queryByText("Mark all read")).toBeNull();
});

test("of many notifications only those around the visible ones are drawn", async () => {
  const notifications = Array.from({ length: 100 }, (_, id) => ({ id, title: "Two pumps" }));
  service.next("/api/auth/notifications", { status: 200, body: { notifications } });
  await openApp("/", "mina");
  await press("Notifications");
  // Time for the others to follow bit by bit.
  for (let step = 0; step < 20; step++) await pass(50);
  // A loose limit: after 20 steps of 50 ms, one second in all, a list that draws everything bit by
  // bit would be well past it.
  expect(screen.getAllByText("Two pumps").length).toBeLessThan(50);
});

test("the page that a notification leads to shows what it tells of", async () => {
  // Until the release no tray is cached, and a first answer has nothing to be compared with, so it
  // doesn't refresh the open page. The new plan has to appear through the press on the
  // notification.
  const release = service.hold("/api/auth/notifications");
  await openApp("/training?tab=plan", "kwon_ji");
  await screen.findByText("Build my plan");
  const { id: user_id } = service.world.byName("kwon_ji") ?? {};
  const plan = { user_id, preset_key: "base", template_id: null, name: "Autumn" };
  await createAsk(service)("/api/training-plans/coach/assign", "bellhop", "POST", plan);
  release();
  await press(/^Notifications, /);
  await userEvent.press(await screen.findByText("You have a new training plan"));
  expect(await screen.findByText(/^YOUR PLAN/)).toBeOnTheScreen();
});

test("an open page follows the news, and is read once for them", async () => {
  const ask = createAsk(service);
  const event = eventsOf(service.world).find(({ title }) => title === "Picnic by the harbour");
  const path = `/api/events/${event?.id}`;
  await ask(`${path}/rsvp`, "mina", "POST", { status: "going" });
  await openApp(links.event(event?.id ?? ""), "mina");
  expect(await screen.findByText("✓ Going")).toBeOnTheScreen();
  const reads = () => service.requests.filter((each) => each.path === path).length;
  const form = new FormData();
  form.set("is_cancelled", "1");
  await ask(path, event?.host.username, "PUT", form);
  const before = reads();
  // Just longer than the 15 seconds of `badgeRefetchMs`, so the tray has been read again and its
  // new entry has refreshed the page.
  await pass(16_000);
  expect(screen.getByText("EVENT CANCELLED")).toBeOnTheScreen();
  // Time for several more reads of the tray. Its latest entry is known by now, so they must not
  // cause another read of the event.
  await pass(60_000);
  expect(reads()).toBe(before + 1);
});
