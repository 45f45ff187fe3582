/*
 * Tests the bridge to the phone's health store against a fake store. Each case calls start with
 * the functions that should differ, gets a freshly loaded bridge, and checks what it makes of the
 * store's answers. Failures inside the store are expected to come back as false or an empty list,
 * not as rejections. Times are offsets in milliseconds from one fixed moment.
 */
import { healthStore, type TimeSpan } from "@/platform/healthStore";

jest.mock("@/platform/healthStore", () => ({ healthStore: {} }));

/** A phone on which everything works, and a bridge that hasn't been used yet. */
function start(store: { [Name in keyof typeof healthStore]?: unknown }) {
  // The fake store is one object shared by all tests. The defaults are written first and cover
  // each function, so nothing that an earlier test replaced stays behind.
  Object.assign(healthStore, {
    isPresent: async () => true,
    initialize: async () => true,
    granted: async () => [],
    request: jest.fn(async () => ["HeartRate"]),
    heartRates: async () => ({ records: [] }),
    workouts: async () => [],
    totalKilocalories: async () => 0,
    activeKilocalories: async () => undefined,
    ...store,
  });
  let healthKit: typeof import("./healthKit").healthKit | undefined;
  // An isolated registry loads the bridge anew, so what it remembers, such as a refused start,
  // doesn't leak from one case into the next.
  jest.isolateModules(() => {
    // The isolated registry would otherwise build its own empty store from the mock above. Unlike
    // jest.mock, doMock isn't hoisted, so it can hand over the object that was just filled.
    jest.doMock("@/platform/healthStore", () => ({ healthStore }));
    healthKit = require("./healthKit").healthKit;
  });
  return healthKit as NonNullable<typeof healthKit>;
}

const fails = async () => {
  throw new Error("No health for you");
};
const evening = 1_700_000_000_000;
const at = (ms: number) => new Date(evening + ms).toISOString();

test("a store that refuses to start is asked once, one that failed to start again", async () => {
  // A refusal is an answer and is remembered: three questions lead to one call.
  const initialize = jest.fn(async () => false);
  const refused = start({ initialize });
  expect([await refused.isAvailable(), await refused.isAvailable()]).toEqual([false, false]);
  expect(await refused.requestPermissions()).toBe(false);
  expect(initialize).toHaveBeenCalledTimes(1);

  // Only the first call throws. The bridge reports false but keeps no verdict, so the second
  // question starts the store successfully.
  const failed = start({ initialize: jest.fn(async () => true).mockImplementationOnce(fails) });
  expect([await failed.isAvailable(), await failed.isAvailable()]).toEqual([false, true]);
  expect(await start({ isPresent: async () => false }).isAvailable()).toBe(false);
});

test("the user is asked only for what is missing, and only the heart rate counts", async () => {
  // With the heart rate already granted, no request may appear. The cases after it make one:
  // granting only exercise sessions isn't enough, and a request that throws counts as a refusal.
  const granted = start({ granted: async () => ["HeartRate"] });
  expect(await granted.requestPermissions()).toBe(true);
  expect(healthStore.request).not.toHaveBeenCalled();
  expect(await start({}).requestPermissions()).toBe(true);
  expect(await start({ request: async () => ["ExerciseSession"] }).requestPermissions()).toBe(
    false,
  );
  expect(await start({ request: fails }).requestPermissions()).toBe(false);
});

test("samples come in order from at most ten pages, and none at all if one of them fails", async () => {
  // Page n holds one usable sample, n seconds before the evening; the null record, the rate of 0
  // and the unreadable time must be skipped. Every page names a next one, so only the bridge's own
  // limit ends the reading.
  const heartRates = jest.fn(async (_span: unknown, token = "0") => ({
    records: [
      null,
      {
        samples: [
          { time: at(-Number(token) * 1_000), beatsPerMinute: 72.5 },
          { time: at(-Number(token) * 1_000 - 500), beatsPerMinute: 0 },
          { time: "soon", beatsPerMinute: 90 },
        ],
      },
    ],
    pageToken: String(Number(token) + 1),
  }));
  const samples = await start({ heartRates }).getHeartRateSamples(evening - 60_000, evening);
  // Ten pages give ten samples. The pages run backwards in time, yet the result ascends from nine
  // seconds before the evening, and 72.5 beats are rounded to 73.
  expect(samples).toHaveLength(10);
  expect(samples.at(-1)).toEqual({ t: evening, bpm: 73 });
  expect(samples[0]?.t).toBe(evening - 9_000);

  // The first page succeeds and the second throws. The sample already read is dropped as well, so
  // a partial series can't pass for a whole one.
  const broken = {
    heartRates: jest
      .fn(heartRates)
      .mockImplementationOnce(heartRates)
      .mockImplementationOnce(fails),
  };
  expect(await start(broken).getHeartRateSamples(evening - 60_000, evening)).toEqual([]);
});

test("workouts come latest first, with the calories that are known", async () => {
  // The second workout ends as it starts and is left out. The third has neither an id nor a type,
  // so its start and end form the id and its type becomes 0.
  const healthKit = start({
    workouts: async () => [
      { startTime: at(0), endTime: at(5_000), exerciseType: 16, metadata: { id: "first" } },
      { startTime: at(9_000), endTime: at(9_000), metadata: { id: "no time" } },
      { startTime: at(10_000), endTime: at(12_000) },
    ],
    totalKilocalories: async ({ end }: { end: number }) => (end % 12_000 ? 0 : fails()),
    activeKilocalories: async ({ start }: { start: number }) => (start % 10_000 ? 0 : 312.4),
  });
  expect(await healthKit.getWorkoutsInRange(evening, evening + 60_000)).toEqual([
    {
      uuid: "1700000010000-1700000012000",
      start: 1_700_000_010_000,
      end: 1_700_000_012_000,
      activityType: 0,
      calories: 312.4,
    },
    {
      uuid: "first",
      start: 1_700_000_000_000,
      end: 1_700_000_005_000,
      activityType: 16,
      calories: 312.4,
    },
  ]);
});

test("what began before the span counts as far as it reaches into it", async () => {
  const hours = 3_600_000;
  /** Health Connect finds records by their start. */
  const found = <T extends { startTime: string }>(records: T[], span: TimeSpan) =>
    records.filter(({ startTime }) => startTime >= new Date(span.start).toISOString());
  // Starts three hours before the span and ends after it. As the fake finds records by their
  // start, the bridge must ask from further back to get it.
  const workout = { startTime: at(-3 * hours), endTime: at(hours), metadata: { id: "long" } };
  // Ends two hours before the span, so the wider search finds it too, but it must not be returned.
  const earlier = { startTime: at(-3 * hours), endTime: at(-2 * hours) };
  // One millisecond outside and exactly on each edge: the samples at 0 and 5,000 stay, so both
  // ends of the span are included.
  const samples = [-1, 0, 5_000, 5_001].map((ms) => ({ time: at(ms), beatsPerMinute: 150 }));
  const healthKit = start({
    workouts: async (span: TimeSpan) => found([earlier, workout], span),
    heartRates: async (span: TimeSpan) => ({ records: found([{ ...workout, samples }], span) }),
  });
  expect(await healthKit.getWorkoutsInRange(evening, evening + 5_000)).toMatchObject([
    { uuid: "long" },
  ]);
  expect(await healthKit.getHeartRateSamples(evening, evening + 5_000)).toEqual([
    { t: evening, bpm: 150 },
    { t: evening + 5_000, bpm: 150 },
  ]);
});
