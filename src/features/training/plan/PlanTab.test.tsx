import { focusManager, onlineManager } from "@tanstack/react-query";
import { act, userEvent } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import type { PlanDayEntry, TrainingPlanOverview } from "@/api/records/trainingPlans";
import { openApp, press, sent, service } from "../../../../test/openApp";

const path = "/api/training-plans/overview";

const planned = (day: string, type: PlanDayEntry["type"], text: string): PlanDayEntry => ({
  day,
  type,
  text,
  status: "upcoming",
  skipped: false,
});

const thursday = planned("2026-03-05", "long", "Ninety minutes");

/**
 * Holds just the fields that matter here, hence the cast. The suggested type, easy, differs from
 * today's threshold, and without that difference there would be no swap button.
 */
const overview = {
  has_plan: true,
  plan: { id: 7, name: "Winter build", weeks: 8, week_index: 2 },
  settings: { timezone: "UTC" },
  readiness: {
    status: "Loaded",
    ratio: 1.4,
    streak: 3,
    suggestion: { type: "easy", message: "Take it easy." },
  },
  today: planned("2026-03-04", "threshold", "An hour at S18"),
  week: [planned("2026-03-04", "threshold", "An hour at S18"), thursday],
} as unknown as TrainingPlanOverview;

const evening = new Date("2026-03-04T20:00Z");

// For the whole file, so that the stand-in lives in the same time.
jest.useFakeTimers({ now: evening });
afterEach(() => {
  // Undefined lifts the forced state, so that the manager goes by its own reading of focus again.
  focusManager.setFocused(undefined);
  onlineManager.setOnline(true);
  jest.setSystemTime(evening);
});

async function openPlan() {
  // Queued before the app opens, because opening the tab already asks for the overview.
  service.next(path, { status: 200, body: overview });
  await openApp("/training?tab=plan", "mina");
  await screen.findByText("TODAY · WED 4 MAR");
}

test("a plan come back to after midnight shows the new day, also without a connection", async () => {
  await openPlan();
  // The connection goes first, so that coming back can't fetch anything: the session of the 5th
  // has to be found in the week that was already loaded.
  await act(async () => onlineManager.setOnline(false));
  await act(async () => focusManager.setFocused(false));
  jest.setSystemTime(new Date("2026-03-05T00:05Z"));
  await act(async () => focusManager.setFocused(true));
  await act(async () => jest.advanceTimersByTimeAsync(1_000));
  expect(screen.getByText("TODAY · THU 5 MAR")).toBeOnTheScreen();
  expect(screen.getByText("Ninety minutes")).toBeOnTheScreen();
  expect(screen.queryByText("An hour at S18")).toBeNull();
  // It was meant for yesterday.
  expect(screen.queryByText("Swap to easy")).toBeNull();

  // Now the service itself calls the 5th today, so the suggestion applies to it, and its long
  // session differs from easy.
  service.next(path, { status: 200, body: { ...overview, today: thursday } });
  await act(async () => onlineManager.setOnline(true));
  await screen.findByText("Swap to easy");
});

test("a service that keeps to the old day is not asked for ever", async () => {
  await openPlan();
  jest.setSystemTime(new Date("2026-03-05T00:00Z"));
  const reads = () => sent(/overview$/).length;
  const wait = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));
  // Each of these answers still calls the 4th today.
  for (let count = 0; count < 20; count++) service.next(path, { status: 200, body: overview });
  await wait(8);
  // More than 5 reads in eight minutes show that it does keep trying for a while. The same count
  // an hour later shows that it has given up.
  const asked = reads();
  expect(asked).toBeGreaterThan(5);
  await wait(60);
  expect(reads()).toBe(asked);
  expect(screen.getByText("TODAY · THU 5 MAR")).toBeOnTheScreen();
});

test.each([
  ["Build the set list", "/training-plan/day/2026-03-04"],
  ["Book a cabinet", "/dojo/bookings/2026-03-04"],
])('a press on "%s" opens %s', async (words, page) => {
  await openPlan();
  await userEvent.press(screen.getByText(words));
  expect(screen).toHavePathname(page);
});

test("a swap shows at once, and isn't offered again when the next read fails", async () => {
  await openPlan();
  // The first swap is refused, after which the button has to be there for a second try.
  service.next("/api/training-plans/7/day/2026-03-04/swap", { status: 409 });
  // Read anew, since the plan may have been changed elsewhere.
  service.next(path, { status: 200, body: overview });
  await press("Swap to easy");
  await screen.findByText("Could not swap the session");
  await press("OK");

  service.next("/api/training-plans/7/day/2026-03-04/swap", { status: 200, body: {} });
  // The swap works but the read after it fails, so the text about the swap can only come from a
  // change to the cached overview.
  service.next(path, { status: 403 });
  await press("Swap to easy");
  await screen.findByText("Swapped from Threshold");
  expect(screen.queryByRole("button", { name: /^Swap/ })).toBeNull();
  expect(sent(/swap$/)).toEqual([
    ["POST /api/training-plans/7/day/2026-03-04/swap", { type: "easy" }],
    ["POST /api/training-plans/7/day/2026-03-04/swap", { type: "easy" }],
  ]);
});

test.each([200, 504])(
  "a plan ends once that is confirmed, also when the answer is a %s",
  async (status) => {
    await openPlan();
    service.next("/api/training-plans/7/end", { status, body: {} });
    // A 504 leaves open whether the plan has ended. That takes one more read: the first looks
    // whether the plan is gone, the second is the refresh after a success.
    if (status !== 200) service.next(path, { status: 200, body: { has_plan: false } });
    service.next(path, { status: 200, body: { has_plan: false } });
    await press("End plan");
    await screen.findByText("End this plan?");
    // The dialog alone must not send anything.
    expect(sent(/end$/)).toEqual([]);
    // The page's button and the dialog's have the same name; the dialog's is the last.
    await userEvent.press(screen.getAllByRole("button", { name: "End plan" }).at(-1) as never);
    await screen.findByText("Train like a runner");
    expect(screen.queryByText("Could not end the plan")).toBeNull();
    expect(sent(/end$/)).toEqual([["POST /api/training-plans/7/end", { status: "abandoned" }]]);
  },
);

test("progress left open overnight is read again, once", async () => {
  await openApp("/training-plan/progress", "mina");
  await screen.findByText("SO FAR");
  const reads = () => sent(/^GET .*\/progress/).length;
  const before = reads();
  jest.setSystemTime(new Date("2026-03-05T00:05Z"));
  // Leaves time for more than one read, so that the exact count would also catch a page that keeps
  // asking.
  await act(async () => jest.advanceTimersByTimeAsync(150_000));
  expect(reads()).toBe(before + 1);
});
