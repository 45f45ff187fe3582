/*
 * Tries the heart rate page, the backfill and the sync after an import against a demo service and
 * the web health store. What the watch recorded is written to a fake local storage; then a test
 * opens the app or calls the sync, and looks at the screen and at the uploads that were sent.
 * Planned answers and held requests fix the moment at which something fails, so they are set up
 * before the action they are meant for.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import type { HeartRateUpload } from "@/api/records/health";
import { piugameApi } from "@/api/registry";
import { syncHeartRateAfterPiugameSync } from "@/kit/heartRate/syncHeartRate";
import type { PreviewHealth } from "@/platform/healthStore.web";
import { watchOf } from "../../../demo/world/health";
import { pace } from "../../../demo/world/pace";
import type { StepChart } from "../../../demo/world/songs/songs";
import { day, minute } from "../../../demo/world/time";
import { account, openApp, press, sent, service, signInAs } from "../../../test/openApp";
import { resultText } from "./backfill";
import { formatSessionDate } from "./sessionDate";

// The preview's health store, filled through local storage.
jest.mock("@/platform/healthStore", () => jest.requireActual("@/platform/healthStore.web"));
/**
 * Lets a test change what the phone has recorded without going through the app. It is emptied
 * before each test, and until wear fills it the app finds no health store at all.
 */
const stored = new Map<string, string>();
globalThis.localStorage = {
  getItem: (key: string) => stored.get(key) ?? null,
  setItem: (key: string, value: string) => stored.set(key, value),
} as unknown as Storage;

const mina = () => service.world.players[0] as (typeof service.world.players)[number];
/**
 * Overrides come last, so an empty heartRate replaces the demo readings and leaves the rest. Each
 * call writes the whole record anew, which is why a plain wear() undoes an earlier refusal.
 */
const wear = (health: Partial<PreviewHealth> = {}) =>
  stored.set("preview.health", JSON.stringify({ ...watchOf(service.world, mina()), ...health }));
/**
 * Lists uploads as they were sent, including those still held or answered with an error.
 */
const uploads = () =>
  sent(/^POST .*heart-rate/).map(([, body]) => body as unknown as HeartRateUpload);

beforeEach(() => {
  stored.clear();
  pace.factor = 0;
});

// The two refusals have different sources: one is the access card's own state, the other the
// result of the backfill. Granting access has to remove both, which covers the call of
// forgetResult in that card.
test("access can be refused, and granted after all", async () => {
  wear({ grantOnRequest: false });
  await openApp("/cardio", "mina");
  await press("Allow Health Connect access");
  await screen.findByText(/^Health access not granted\. Allow/);
  await press("♥ Backfill history");
  await screen.findByText(/^Health access not granted — enable/);
  wear();
  await press("Allow Health Connect access");
  await screen.findByText(/^✓ Access is set up/);
  expect(screen.queryByText(/^Health access not granted/)).toBeNull();
});

test("each visit asks anew for the health store, and forgets a refusal", async () => {
  await openApp("/cardio", "mina");
  await screen.findByText("Health Connect isn't available on this device.");
  // Going to another page and back runs the focus effect again, which is what checks for the store
  // and drops the refusal.
  const visitAgain = async () => {
    await act(async () => router.navigate("/account"));
    await act(async () => router.navigate("/cardio"));
  };
  wear({ grantOnRequest: false });
  await visitAgain();
  await press("Allow Health Connect access");
  await screen.findByText(/^Health access not granted\. Allow/);
  await visitAgain();
  await waitFor(() => expect(screen.queryByText(/^Health access not granted\. Allow/)).toBeNull());
});

test("a backfill goes on when a day's upload fails and its page is closed", async () => {
  const { plays, songs, start } = service.world;
  const [chart] = songs.charts as [StepChart];
  // Enough for an upload before the last one, whatever the time of day.
  const evening = Array.from({ length: 100 }, (_, index) => {
    // Four minutes apart, 100 plays reach back 99 × 4 = 396 minutes, a little over six and a half
    // hours, from a point five days before the world's start.
    return { chart, score: 900_000, at: start - 5 * day - index * 4 * minute };
  });
  plays.add(mina(), evening);
  wear();
  await openApp("/cardio", "mina");
  // The first upload hangs until release is called and then fails. That leaves time to close the
  // page while the run is waiting for it.
  const release = service.hold("POST /api/health/heart-rate", { status: 500 });
  await press("♥ Backfill history");
  await screen.findByText(/^Day \d+\/\d+/);
  await waitFor(() => expect(uploads()).toHaveLength(1));
  await act(async () => router.navigate("/account"));
  release();
  // The plays of the failed one come with the next.
  await waitFor(() => expect(uploads().length).toBeGreaterThan(1));
  // The ids of the failed upload must open the next one, in the same order, with later plays added
  // behind them.
  const [failed, next] = uploads().map(({ plays }) => plays.map(({ play_id }) => play_id));
  expect(failed?.length).toBeGreaterThanOrEqual(100);
  expect(next?.slice(0, failed?.length)).toEqual(failed);
  // Leaving during the run kept its state, so the result can still be shown on this visit. In the
  // pattern below, \1 repeats the first number: 150 of 150 passes, 149 of 150 does not.
  await act(async () => router.navigate("/cardio"));
  await screen.findByText(/^Recovered heart rate for (\d+) of \1 past plays across \d+ days\.$/);
});

// Catches both jobs halfway, the backfill in its upload and the sync at the profile, then changes
// the account under them.
test("a backfill ends with the session, and so does a sync", async () => {
  wear();
  await openApp("/cardio", "mina");
  service.hold("POST /api/health/heart-rate");
  await press("♥ Backfill history");
  await waitFor(() => expect(uploads()).toHaveLength(1));
  const release = service.hold("/api/health/hr-profile");
  const sync = syncHeartRateAfterPiugameSync(mina().id);
  // Waits for the second request for the profile, so that the sync has reached the held answer
  // before someone else signs in.
  await waitFor(() => expect(sent(/hr-profile/)).toHaveLength(2));
  await signInAs("newcomer");
  release();
  expect(await sync).toEqual({ state: "unavailable" });
  // A second of fake time gives leftover work the chance to send something. The count must still
  // be the one upload from before.
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  expect(uploads()).toHaveLength(1);
});

// Goes through the outcomes of a sync one after another: no account, no store, no permission, no
// readings, a failing service, and at last an upload. Each wear replaces what the step before it
// had set.
test("after an import, the latest plays and their workout get their heart rate", async () => {
  await signInAs("mina");
  expect(await syncHeartRateAfterPiugameSync(undefined)).toEqual({ state: "unavailable" });
  expect(await syncHeartRateAfterPiugameSync(mina().id)).toEqual({ state: "unavailable" });
  wear({ granted: false, grantOnRequest: false });
  expect(await syncHeartRateAfterPiugameSync(mina().id)).toEqual({ state: "denied" });
  wear({ heartRate: [] });
  expect(await syncHeartRateAfterPiugameSync(mina().id)).toEqual({ state: "no-data" });
  // The readings are still empty, yet the failed request decides the outcome. Its message of 300
  // letters must come back cut to 200.
  service.next("/api/piugame/recently-played", { status: 500, body: { error: "x".repeat(300) } });
  expect(await syncHeartRateAfterPiugameSync(mina().id)).toEqual({
    state: "error",
    message: "x".repeat(200),
  });

  wear();
  await piugameApi.syncRecentlyPlayed();
  // Without the profile, the highest heart rate that was read is the maximum.
  service.next("/api/health/hr-profile", { status: 500 });
  expect(await syncHeartRateAfterPiugameSync(mina().id)).toEqual({
    state: "uploaded",
    uploaded: 50,
  });
  const [{ session }] = uploads() as [HeartRateUpload];
  // Tonight's, unless she danced longer on the evening before.
  expect(session?.play_count).toBeGreaterThanOrEqual(16);
  await openApp("/cardio", "mina");
  await screen.findByText(formatSessionDate(session?.started_at_utc));
});

test("of a workout that goes on for long, only the time around the plays counts", async () => {
  await signInAs("mina");
  const at = service.world.plays.of(mina().id).at(-1)?.at as number;
  // One minute before the play to 60 after it makes 61 minutes, or 3,660 seconds, and that full
  // length is still expected. The reading of 60 at the end lies an hour from the play and must not
  // count: the plain mean of both would be 105, and the minimum 60.
  const [start, end] = [at - minute, at + 60 * minute];
  wear({
    heartRate: [
      { t: at, bpm: 150 },
      { t: end, bpm: 60 },
    ],
    workouts: [{ id: "long", start, end, type: 16 }],
  });
  expect(await syncHeartRateAfterPiugameSync(mina().id)).toMatchObject({ state: "uploaded" });
  expect(uploads()[0]?.session).toMatchObject({ duration_s: 3_660, hr_avg: 150, hr_min: 150 });
});

test("heart rates belong to whoever used them first, until another account asks for them", async () => {
  wear();
  const syncAs = async (name: string) => {
    await signInAs(name);
    return (await syncHeartRateAfterPiugameSync(account(name).id)).state;
  };
  // The third sync shows that juno's refused one took nothing away from mina.
  expect([await syncAs("mina"), await syncAs("juno"), await syncAs("mina")]).toEqual([
    "uploaded",
    "others",
    "uploaded",
  ]);
  await openApp("/cardio", "juno");
  await press("♥ Backfill history");
  await screen.findByText(/go to another account/);
  // Both uploads are mina's; neither the sync nor the backfill sent anything for juno.
  expect(uploads()).toHaveLength(2);
  await press("Allow Health Connect access");
  await screen.findByText(/^✓ Access is set up/);
  expect(screen.queryByText(/go to another account/)).toBeNull();
  // Checks only that the readings no longer belong to someone else, and leaves the actual outcome
  // open.
  expect(await syncHeartRateAfterPiugameSync(account("juno").id)).not.toEqual({ state: "others" });
});

test("what is missing of a session is a dash", async () => {
  const sessions = [
    null,
    { workout_uuid: "a", started_at_utc: "yesterday at six o'clock", hr_avg: "151" },
  ];
  service.next("/api/health/cardio-sessions", { status: 200, body: { sessions } });
  await openApp("/cardio", "mina");
  // A time that can't be read is shown as it was given, cut to 16 characters: "yesterday at six
  // o'clock" ends after "six".
  await screen.findByText("yesterday at six");
  screen.getByText("151");
  // Peak, calories and charts of the one real record. The null entry must not get a card, which
  // would add dashes of its own.
  expect(screen.getAllByText("—")).toHaveLength(3);
  expect(
    await screen.findByText("Health Connect isn't available on this device."),
  ).toBeOnTheScreen();
  await userEvent.press(screen.getByRole("button", { name: "♥ Backfill history" }));
  await screen.findByText("No HealthKit / Health Connect on this device.");
});

test("a backfill of one day says so", () => {
  const done = { state: "done", matched: 3, totalPlays: 40, days: 1 } as const;
  expect(resultText(done)).toBe("Recovered heart rate for 3 of 40 past plays across 1 day.");
});
