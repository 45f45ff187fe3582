/*
 * Runs the background check-in against a phone that exists in memory: the Expo mocks keep started
 * tasks in one map, and a replaced `fetch` records what is sent. Before each test, "mina" has
 * opted in and her visit is being tracked, with both the location task and the geofence running.
 * Tests then play the phone by calling the task handlers directly, move the fake clock, and look
 * at the map, the recorded reports and the stored status.
 */
import * as Location from "expo-location";
import { defineTask } from "expo-task-manager";
import { AppState } from "react-native";
import type { Checkin } from "@/api/records/venue";
import { clearToken, getToken, setToken } from "@/api/tokenStore";
import { secureStore } from "@/platform/secureStore";
import {
  disableBackgroundCheckin,
  enableBackgroundCheckin,
  getBackgroundCheckinStatus,
  stopBackgroundCheckin,
  syncBackgroundCheckin,
} from "./backgroundCheckin";
import { getCheckinClientSessionId } from "./clientId";
import "./tasks";

// Jest lifts this call above the imports, so the task handlers register with the mock. The map is
// made inside because a lifted factory can't use variables of the test file.
jest.mock("expo-task-manager", () => {
  const running = new Map();
  return {
    running,
    defineTask: jest.fn(),
    isAvailableAsync: async () => true,
    isTaskRegisteredAsync: async (task: string) => running.has(task),
    unregisterTaskAsync: async (task: string) => void running.delete(task),
  };
});
jest.mock("expo-location", () => {
  // Both mocks share one map, so unregistering a task removes what a location call started. Its
  // size is 2 while a visit is tracked in full and 0 after a stop.
  const { running } = jest.requireMock("expo-task-manager");
  // Keeps the second argument, which is the list of regions for a geofence, so that a test can
  // look up the radius. Starting a task again replaces its entry.
  const start = async (task: string, options: unknown) => void running.set(task, options);
  return {
    Accuracy: { Balanced: 3 },
    hasServicesEnabledAsync: jest.fn(),
    getForegroundPermissionsAsync: jest.fn(),
    getBackgroundPermissionsAsync: jest.fn(),
    requestForegroundPermissionsAsync: jest.fn(),
    requestBackgroundPermissionsAsync: jest.fn(),
    getCurrentPositionAsync: jest.fn(),
    startLocationUpdatesAsync: jest.fn(start),
    startGeofencingAsync: jest.fn(start),
  };
});

const phone = jest.mocked(Location);
const { running } = jest.requireMock<{ running: Map<string, unknown> }>("expo-task-manager");
/**
 * Read once, while the module loads: the `clearAllMocks` in `beforeEach` wipes the recorded calls,
 * and the handlers couldn't be found afterwards.
 */
const tasks = new Map(jest.mocked(defineTask).mock.calls);
/**
 * Hands an event to a task as the phone would and returns the handler's promise. A task name that
 * was never defined gives undefined instead of failing.
 */
const report = (task: string, data: unknown, error: unknown = null) =>
  tasks.get(`tavoro-checkin-${task}-v1`)?.({ data, error } as never);

/**
 * Months count from zero, so this is 6 May, 18:00 UTC, ten minutes after the check-in below.
 */
const start = Date.UTC(2031, 4, 6, 18);
const minute = 60_000;
/**
 * The empty session id skips the comparison with this phone's own id, and without a radius the
 * venue gets the minimum of 250.
 */
const checkin: Checkin = {
  id: "visit",
  client_session_id: "",
  checked_in_at: "2031-05-06 17:50:00",
  venue_latitude: 51.5,
  venue_longitude: -0.1,
};
/**
 * Stamped with the fake clock at the moment of the call, so a test has to move the clock before it
 * asks for a position.
 */
const position = () => ({
  timestamp: Date.now(),
  coords: { latitude: 51.5, longitude: -0.1, accuracy: 20 },
});

/** What the service was told, and what it answers. */
let sent: unknown[];
/**
 * Without a status the answer is a 200.
 */
let answer: { status?: number; body: unknown };
const allow = (granted: boolean) => ({ granted }) as Location.LocationPermissionResponse;
/**
 * Granted, but only coarsely, which has to be told apart from a full permission.
 */
const approximate = { ...allow(true), android: { accuracy: "coarse" as const } };
/**
 * Needs a stored session of this user as well as the running task, so it can be false while the
 * map still has entries.
 */
const isTracking = async (userId = "mina") => (await getBackgroundCheckinStatus(userId)).running;

beforeEach(async () => {
  jest.useFakeTimers({ now: start });
  AppState.currentState = "active";
  phone.hasServicesEnabledAsync.mockResolvedValue(true);
  phone.getForegroundPermissionsAsync.mockResolvedValue(allow(true));
  phone.getBackgroundPermissionsAsync.mockResolvedValue(allow(true));
  phone.requestForegroundPermissionsAsync.mockResolvedValue(allow(true));
  phone.requestBackgroundPermissionsAsync.mockResolvedValue(allow(true));
  phone.getCurrentPositionAsync.mockImplementation(async () => position() as never);
  sent = [];
  answer = { body: { checked_in: true } };
  globalThis.fetch = async (_, init) => {
    sent.push(JSON.parse(String(init?.body)));
    return Response.json(answer.body, { status: answer.status });
  };
  // The modules and their storage outlast a single test. Without this stop, a session left by the
  // test before would count as the same visit and keep its `lastSentAt`, which could hold back the
  // first report.
  await stopBackgroundCheckin();
  // Has to come before the opt-in, which fails without a token.
  await setToken("t");
  await enableBackgroundCheckin("mina");
  await syncBackgroundCheckin("mina", checkin);
  // Forgets the calls made by the setup but keeps the mocked answers, so that the tests count
  // their own calls from zero.
  jest.clearAllMocks();
});

test("an open visit is reported at most once a minute until the user opts out", async () => {
  expect(running.get("tavoro-checkin-geofence-v1")).toEqual([
    expect.objectContaining({ identifier: "visit", latitude: 51.5, radius: 250 }),
  ]);
  // The session starts with a `lastSentAt` of 0, so the first position is far beyond the minimum
  // gap and goes out at once.
  await report("location", { locations: [position()] });
  expect(sent).toEqual([
    {
      latitude: 51.5,
      longitude: -0.1,
      accuracy: 20,
      observed_at: "2031-05-06T18:00:00.000Z",
      checkin_id: "visit",
      client_session_id: await getCheckinClientSessionId(),
    },
  ]);
  // 59,999 ms after the reported position is still too early; at exactly 60,000 ms the next one is
  // sent.
  jest.setSystemTime(start + minute - 1);
  await report("location", { locations: [position()] });
  expect(sent).toHaveLength(1);
  jest.setSystemTime(start + minute);
  await report("location", { locations: [position()] });
  expect(sent).toHaveLength(2);

  await disableBackgroundCheckin("mina");
  expect(running.size).toBe(0);
  expect(await getBackgroundCheckinStatus("mina")).toMatchObject({
    enabled: false,
    running: false,
  });
});

test("an opt-out doesn't wait for a phone that looks for its position", async () => {
  // A position that never arrives keeps the handler of the crossing busy.
  phone.getCurrentPositionAsync.mockReturnValueOnce(new Promise(() => {}));
  const crossing = report("geofence", { region: { identifier: "visit" } });
  // Passes no time, but lets the handler get as far as waiting for the position.
  await jest.advanceTimersByTimeAsync(0);
  // The clock stands still during this call, so it would never return if the opt-out waited its
  // turn behind the crossing.
  await disableBackgroundCheckin("mina");
  expect(running.size).toBe(0);
  // Lets the search for a position run out. The crossing then has to end without a report, as the
  // visit is no longer tracked.
  await jest.advanceTimersByTimeAsync(15_000);
  await crossing;
  expect(sent).toEqual([]);
});

// Each row spoils one thing about a sync that would otherwise go on. An empty change keeps the
// check-in whole, so there the user is the reason, while null stands for no check-in at all. The
// last row has its own time zone: with the Z that is added to it, it ends in "+01:00Z" and can't
// be read.
test.each<[string, string | undefined, Partial<Checkin> | null]>([
  ["the visit is over", "mina", null],
  ["nobody is signed in", undefined, {}],
  ["another user, who has not opted in, is signed in", "noor", {}],
  ["the visit was opened from another phone", "mina", { client_session_id: "other" }],
  ["the venue's place is text", "mina", { venue_latitude: "51.5" }],
  ["the visit has no readable start", "mina", { checked_in_at: "2031-05-06T17:50:00+01:00" }],
])("a sync stops the tracking when %s", async (_, userId, change) => {
  await syncBackgroundCheckin(userId, change && { ...checkin, ...change });
  expect(running.size).toBe(0);
  expect(await isTracking()).toBe(false);
});

test("a sync stops the tracking when location is switched off or no longer allowed", async () => {
  phone.hasServicesEnabledAsync.mockResolvedValue(false);
  await syncBackgroundCheckin("mina", checkin);
  expect(running.size).toBe(0);

  phone.hasServicesEnabledAsync.mockResolvedValue(true);
  // Starts the tracking again, so that the withdrawn permission below also meets one that is
  // running.
  await syncBackgroundCheckin("mina", checkin);
  expect(await isTracking()).toBe(true);
  phone.getBackgroundPermissionsAsync.mockResolvedValue(allow(false));
  await syncBackgroundCheckin("mina", checkin);
  expect(running.size).toBe(0);
});

test("from the background a sync starts nothing and prolongs nothing", async () => {
  AppState.currentState = "background";
  // Outside the active state a sync returns before it stores anything or starts a task.
  await syncBackgroundCheckin("mina", { ...checkin, id: "next" });
  expect(phone.startGeofencingAsync).not.toHaveBeenCalled();
  // Stops the tracking of "next" alone. Had the sync above stored that visit, this would end it;
  // as it goes on, the session is still the one of "visit".
  await stopBackgroundCheckin("next");
  expect(await isTracking()).toBe(true);
});

test("the same visit goes on as it was, another one starts anew", async () => {
  await report("location", { locations: [position()] });
  jest.setSystemTime(start + 30_000);
  // The same moment written in another way. The id decides whether it is the same visit, so
  // `lastSentAt` is kept and a position 30 seconds after the last report is held back.
  await syncBackgroundCheckin("mina", { ...checkin, checked_in_at: "2031-05-06T17:50:00Z" });
  await report("location", { locations: [position()] });
  expect(phone.startLocationUpdatesAsync).not.toHaveBeenCalled();
  expect(sent).toHaveLength(1);

  // Another id sets `lastSentAt` back to 0, so a position from the same second is now reported.
  // The radius of 400 is above the minimum and stays as it is.
  await syncBackgroundCheckin("mina", { ...checkin, id: "next", proximity_radius_m: 400 });
  await report("location", { locations: [position()] });
  expect(phone.startLocationUpdatesAsync).toHaveBeenCalledTimes(1);
  expect(running.get("tavoro-checkin-geofence-v1")).toMatchObject([{ radius: 400 }]);
  expect(sent).toMatchObject([{ checkin_id: "visit" }, { checkin_id: "next" }]);
});

test("a start that fails leaves nothing behind and doesn't hold up what follows", async () => {
  phone.startGeofencingAsync.mockRejectedValueOnce(new Error("No"));
  const failed = syncBackgroundCheckin("mina", { ...checkin, id: "next" });
  // Called before the first sync has settled, so it has to wait in the queue and must still run
  // after the failure.
  const following = syncBackgroundCheckin("mina", checkin);
  await expect(failed).rejects.toThrow("No");
  await following;
  // Location updates start before the geofence, so the failed sync had already started them once.
  // Its cleanup removed them, and the following sync had to start them again.
  expect(phone.startLocationUpdatesAsync).toHaveBeenCalledTimes(2);
  expect(await isTracking()).toBe(true);
});

// The last column says whether tracking survives. It ends without a `checked_in`, or when one of
// the two ending reasons comes without `tracked`; a true `tracked` outweighs the reason. The
// numbers 1 count as true. Of the failures, 401 and 403 end it, while a 500 may pass.
test.each([
  [200, { checked_in: false }, false],
  [200, { checked_in: true, tracked: false, reason: "different_client_session" }, false],
  [200, { checked_in: true, tracked: true, reason: "different_checkin" }, true],
  [200, { checked_in: 1, tracked: 1, reason: "different_checkin" }, true],
  [401, {}, false],
  [403, {}, false],
  [500, {}, true],
])("after the answer %i %j the tracking goes on: %s", async (status, body, goesOn) => {
  answer = { status, body };
  await report("location", { locations: [position()] });
  expect(sent).toHaveLength(1);
  expect(await isTracking()).toBe(goesOn);
  expect(running.size).toBe(goesOn ? 2 : 0);
});

test("a report that failed is made up for by the next", async () => {
  answer = { status: 500, body: {} };
  await report("location", { locations: [position()] });
  // One second later would be far too early after a success. A failed report leaves `lastSentAt`
  // at 0, so the minimum gap doesn't apply.
  jest.setSystemTime(start + 1000);
  await report("location", { locations: [position()] });
  expect(sent).toHaveLength(2);
});

test("entering or leaving the venue is reported with a fresh position", async () => {
  // A crossing of a region other than the tracked visit is ignored, and so is an error of the
  // geofence, which leaves the tracking on.
  await report("geofence", { region: { identifier: "earlier" } });
  await report("geofence", null, new Error("Too many"));
  expect(sent).toEqual([]);

  // This crossing gets no position within 15 seconds and is dropped without a report. The next
  // one, which gets its position, is sent.
  phone.getCurrentPositionAsync.mockReturnValueOnce(new Promise(() => {}));
  const late = report("geofence", { region: { identifier: "visit" } });
  await jest.advanceTimersByTimeAsync(15_000);
  await late;
  expect(sent).toEqual([]);

  await report("geofence", { region: { identifier: "visit" } });
  expect(sent).toHaveLength(1);
  expect(await isTracking()).toBe(true);
});

test("reports leave a session alone that the phone can't read, and a stop ends it", async () => {
  // Taken before the spy replaces it, as the mock passes the other keys on to the real function
  // and would otherwise call itself.
  const { get } = secureStore;
  const sessionKey = "tavoro.checkin.background.session";
  const reading = jest
    .spyOn(secureStore, "get")
    .mockImplementation(async (key) =>
      key === sessionKey ? Promise.reject(new Error("Unreadable")) : get(key),
    );
  await report("location", { locations: [position()] });
  await report("geofence", { region: { identifier: "visit" } });
  expect(sent).toEqual([]);
  // A session that can't be read is not the same as none: with none, an event would stop both
  // tasks.
  expect(running.size).toBe(2);
  // The sync can't tell whether this is the same visit, so it overwrites the session and starts
  // the updates anew.
  await syncBackgroundCheckin("mina", checkin);
  expect(phone.startLocationUpdatesAsync).toHaveBeenCalledTimes(1);

  await stopBackgroundCheckin();
  // The real `get` has to be back before the check below, which reads the same key.
  reading.mockRestore();
  expect(running.size).toBe(0);
  expect(await secureStore.get(sessionKey)).toBeNull();
});

// Each row changes something behind the back of the running tasks, with no sync to notice it.
// After exactly 24 hours the session counts as expired, as the end itself is no longer part of its
// life. The cut-short opt-out has removed the stored choice but left the session and the tasks.
test.each<[string, () => unknown]>([
  ["a day without a sync", () => jest.setSystemTime(start + 24 * 60 * minute)],
  ["the sign-out", clearToken],
  [
    "an opt-out that was cut short",
    () => secureStore.remove("tavoro.checkin.background.enabled.mina"),
  ],
  [
    "the permission was withdrawn",
    () => phone.getBackgroundPermissionsAsync.mockResolvedValue(allow(false)),
  ],
  [
    "only an approximate location is allowed",
    () => phone.getForegroundPermissionsAsync.mockResolvedValue(approximate),
  ],
])("after %s the next event ends the tracking unreported", async (_, happen) => {
  await happen();
  for (const [task, data] of [
    ["location", { locations: [position()] }],
    ["geofence", { region: { identifier: "visit" } }],
  ] as const) {
    await report(task, data);
    expect(running.size).toBe(0);
    // Puts a leftover task back, so that the geofence event, which now finds no session, also has
    // something to end.
    running.set("tavoro-checkin-geofence-v1", []);
  }
  expect(sent).toEqual([]);
});

test("a location task that failed ends the tracking", async () => {
  // Unlike an error of the geofence, one of the location task stops everything.
  await report("location", null, new Error("Gone"));
  expect(running.size).toBe(0);
});

test("tracking belongs to one user", async () => {
  // Mina's visit is still tracked on this phone, yet the status for noor must not show it as
  // running.
  await enableBackgroundCheckin("noor");
  expect(await getBackgroundCheckinStatus("noor")).toEqual({
    enabled: true,
    supported: true,
    permissionGranted: true,
    approximate: false,
    running: false,
  });
});

test("opting in needs both permissions and a sign-in", async () => {
  // Each attempt below gets one step further than the one before. The answers given once are used
  // up by their attempt, after which the permissions from `beforeEach` apply again.
  await disableBackgroundCheckin("mina");
  phone.requestForegroundPermissionsAsync.mockResolvedValueOnce(allow(false));
  await expect(enableBackgroundCheckin("mina")).rejects.toThrow("Allow location access");
  expect(phone.requestBackgroundPermissionsAsync).not.toHaveBeenCalled();
  // An approximate location counts as a refusal, even though the phone says it is granted.
  phone.requestForegroundPermissionsAsync.mockResolvedValueOnce(approximate);
  await expect(enableBackgroundCheckin("mina")).rejects.toThrow("Allow location access");
  phone.requestBackgroundPermissionsAsync.mockResolvedValueOnce(allow(false));
  await expect(enableBackgroundCheckin("mina")).rejects.toThrow("In Settings");
  await clearToken();
  await expect(enableBackgroundCheckin("mina")).rejects.toThrow("Sign in again");
  // The choice is stored as the last step of opting in, so none of the failed attempts leaves it
  // behind.
  expect(await getBackgroundCheckinStatus("mina")).toMatchObject({ enabled: false });
  expect(await getToken()).toBeNull();
});
