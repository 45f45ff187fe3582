/*
 * Checks the settings store against a fake clock: how it loads, merges early changes and delays
 * its writes. Real timers come back after each test. A test puts a text into `prefs`, opens a
 * store, starts its loading with `look`, then moves the clock and compares both the store's state
 * and the written text.
 */
import { createStoredSettings } from "./storedSettings";
import { prefs } from "./tokenStore";

const key = "test.settings";
const defaults = { sort: "title", size: 5, dense: false };
const stored = async () => JSON.parse((await prefs.get(key)) ?? "null");

/**
 * Builds a store with its own state, as a fresh start of the app would. Nothing is read until
 * `look` is called, because watching is what triggers the load.
 */
function open() {
  const store = createStoredSettings({ key, defaults, read: (text) => JSON.parse(text) });
  return { ...store, look: () => store.watch(() => undefined) };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("a burst of changes is written once, after the last", async () => {
  await prefs.set(key, "{not json");
  // Spied on after the text was put there, so that this first `set` isn't counted.
  const write = jest.spyOn(prefs, "set");
  const store = open();
  store.look();
  await jest.advanceTimersByTimeAsync(0);
  expect(store.get()).toEqual({ settings: defaults, hydrated: true });
  store.update({ size: 6 });
  await jest.advanceTimersByTimeAsync(200);
  store.update({ dense: true });
  // The change at 200 ms restarted the 300 ms delay, so the write is due at 500 ms. This stops at
  // 499.
  await jest.advanceTimersByTimeAsync(299);
  expect(write).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(write).toHaveBeenCalledTimes(1);
  expect(await stored()).toEqual({ sort: "title", size: 6, dense: true });
});

test("a start waits 4 s for the store; an early change is kept and drops nothing that was stored", async () => {
  await prefs.set(key, JSON.stringify({ sort: "level", size: 4, dense: true }));
  let answer = (_: string | null) => {};
  // Read before `get` is replaced, to be handed over later as the late answer.
  const text = await prefs.get(key);
  jest.spyOn(prefs, "get").mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const store = open();
  store.look();
  expect(store.update({ size: 6 })).toEqual({ ...defaults, size: 6 });
  await jest.advanceTimersByTimeAsync(1000);
  expect(store.get().hydrated).toBe(false);
  await jest.advanceTimersByTimeAsync(3000);
  expect(store.get()).toEqual({ settings: { ...defaults, size: 6 }, hydrated: true });
  // The save that was due after 300 ms still waits for the held read, so the stored size is
  // untouched.
  expect((await stored()).size).toBe(4);
  answer(text);
  await jest.advanceTimersByTimeAsync(0);
  const merged = { sort: "level", size: 6, dense: true };
  expect(store.get()).toEqual({ settings: merged, hydrated: true });
  expect(await stored()).toEqual(merged);
});
