/*
 * Tests that automatic checkout starts with a visit and keeps running, from the press on a cabinet
 * to the geofence. The two Expo modules are replaced by mocks that share one map, `running`, from
 * task name to what the task was started with. Tests look at the text on the screen or into that
 * map, and move the clock by hand to let the polls run. The app's state is set by hand too, since
 * going to the background is part of what is tested.
 */
import { act, screen } from "@testing-library/react-native";
import * as Location from "expo-location";
import { AccessibilityInfo, AppState } from "react-native";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { ukTodayKey } from "@/lib/time/venueClock";
import { links } from "@/shell/links";
import { createAsk } from "../../demo/ask";
import { visitsOf } from "../../demo/world/venue/visits";
import { account, openApp, press, service } from "../../test/openApp";

jest.mock("expo-task-manager", () => {
  const running = new Map();
  return {
    running,
    defineTask: () => {},
    isAvailableAsync: async () => true,
    isTaskRegisteredAsync: async (task: string) => running.has(task),
    unregisterTaskAsync: async (task: string) => void running.delete(task),
  };
});
jest.mock("expo-location", () => {
  // Jest lifts mock factories above the rest of the module, so the map is fetched from the other
  // mock instead of a variable out here.
  const { running } = jest.requireMock("expo-task-manager");
  const allowed = async () => ({ granted: true, android: { accuracy: "fine" } });
  // Location updates take options as their second argument and geofencing takes its regions, so
  // the map holds either, depending on the task.
  const start = async (task: string, options: unknown) => void running.set(task, options);
  return {
    Accuracy: {},
    hasServicesEnabledAsync: jest.fn(async () => true),
    getForegroundPermissionsAsync: allowed,
    getBackgroundPermissionsAsync: allowed,
    requestForegroundPermissionsAsync: allowed,
    requestBackgroundPermissionsAsync: allowed,
    // Never settles, so whatever waits for a position gets no further in these tests.
    getCurrentPositionAsync: () => new Promise(() => {}),
    startLocationUpdatesAsync: start,
    startGeofencingAsync: start,
  };
});

const { running } = jest.requireMock<{ running: Map<string, unknown> }>("expo-task-manager");
const isOn = "On · background location is active for this visit";

async function enable() {
  await press("Enable automatic checkout");
  await press("Continue to permissions");
}

// The last test leaves the app in the background, and the map lives as long as the module.
beforeEach(() => {
  AppState.currentState = "active";
  running.clear();
});

test("whoever was let in for a day scans a code, and their visit ends by itself", async () => {
  // Such a guest may lack the dojo in their menu. The visit is then only read because automatic
  // checkout is on.
  const pass = { user_id: account("newcomer").id, plan_id: 1, pass_date: ukTodayKey() };
  await createAsk(service)("/api/venue-access/admin/grant-day-pass", "bellhop", "POST", pass);
  await openApp(`${links.checkIn()}?venue=${VENUE_SLUG}&machine=2`, "newcomer");
  await press("Confirm");
  expect(await screen.findByText("At Corvane LX 2")).toBeOnTheScreen();
  await enable();
  expect(await screen.findByText(isOn)).toBeOnTheScreen();
  // Being on right after the start is not enough: it has to outlast the reads that follow.
  await act(() => jest.advanceTimersByTimeAsync(31_000));
  expect(screen.getByText(isOn)).toBeOnTheScreen();
});

test("a start that fails because location is off is told, until it is on", async () => {
  jest.mocked(Location.hasServicesEnabledAsync).mockResolvedValue(false);
  await openApp(links.checkIn(), "otterly");
  await press(/^Corvane LX 1/);
  await press("Confirm");
  await screen.findByText("At Corvane LX 1");
  await enable();
  const problem = /^Automatic checkout could not start/;
  expect(await screen.findByText(problem)).toBeOnTheScreen();
  // Nothing is pressed after this, so the start has to be tried again by itself.
  jest.mocked(Location.hasServicesEnabledAsync).mockResolvedValue(true);
  await act(() => jest.advanceTimersByTimeAsync(31_000));
  expect(screen.getByText(isOn)).toBeOnTheScreen();
  expect(screen.queryByText(problem)).toBeNull();
});

test("a visit ends by itself, also if the phone is put away once the question has closed", async () => {
  await openApp(links.checkIn(), "mina");
  await enable();
  await screen.findByText("On · starts when you check in");
  const checkIn = async (cabinet: string) => {
    // The announcement in the round before has put the app in the background.
    AppState.currentState = "active";
    await press(new RegExp(`^${cabinet}`));
    await press("Confirm");
    await screen.findByText(`At ${cabinet}`);
    await act(() => jest.advanceTimersByTimeAsync(31_000));
    const { id } = visitsOf(service.world).openOf(account("mina")) ?? {};
    // The list must hold exactly one region, and its id must be that of the visit now open. A
    // geofence left from the visit before does not pass.
    expect(running.get("tavoro-checkin-geofence-v1")).toMatchObject([{ identifier: String(id) }]);
  };
  const said = jest.mocked(AccessibilityInfo.announceForAccessibility);
  // Counted from the announcement, the app goes to the background after 500 ms, and the next
  // status read answers after 1,000 ms. Whoever waits for that answer before starting the geofence
  // finds the app no longer in front.
  said.mockImplementation(() => {
    service.next("GET /api/checkins/my-status", { delayMs: 1_000 });
    setTimeout(() => {
      AppState.currentState = "background";
    }, 500);
  });
  await checkIn("Corvane LX 1");
  // The press gets an error for an answer, and still the visit has to show and get its own
  // geofence.
  service.next("POST /api/checkins/checkin", { status: 502, afterwards: true });
  await checkIn("Corvane LX 2");

  // A read that takes too long holds up nobody. The next one starts it, if the phone is still in front.
  said.mockReset();
  service.hold("GET /api/checkins/my-status");
  await checkIn("Corvane LX 1");
});
