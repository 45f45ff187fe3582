/*
 * Tests the hooks that work while the app is open: one reports the position of a visit at
 * intervals, the other follows up each reading of the check-in. Reports stay unanswered until a
 * test replies, so the app can leave, return or change visits in between. What a hook wants read
 * again is seen from the query keys it invalidates.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import * as Location from "expo-location";
import { createElement, type ReactNode } from "react";
import { AppState, type AppStateStatus } from "react-native";
import { useBackgroundCheckin, useCheckinProximity } from "./hooks";

jest.mock("expo-location", () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: async () => ({ granted: true }),
  getCurrentPositionAsync: jest.fn(),
}));

const fiveMinutes = 300_000;
const client = new QueryClient();
const invalidated = jest.spyOn(client, "invalidateQueries");
const wrapper = ({ children }: { children: ReactNode }) =>
  createElement(QueryClientProvider, { client }, children);

/** The reports under way, to be answered by the test. */
let reports: ((reply: object) => void)[];
/**
 * How old the next position from the phone is.
 */
let ageMs: number;
let enter: (state: AppStateStatus) => Promise<void>;
const readAgain = () => invalidated.mock.calls.map(([filter]) => filter?.queryKey);
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const reply = (index: number, body: object) =>
  act(async () => {
    reports[index]?.(body);
    // Passes no time, but lets the hook finish its work on the answer before the test goes on.
    await jest.advanceTimersByTimeAsync(0);
  });

beforeEach(async () => {
  jest.useFakeTimers();
  reports = [];
  ageMs = 0;
  invalidated.mockClear();
  AppState.currentState = "active";
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
    listeners.add(listener as (state: AppStateStatus) => void);
    return { remove: () => {} };
  });
  // Tells the listeners of a change of state, as the phone does when the app leaves or returns.
  enter = (state) =>
    act(async () => {
      for (const listener of listeners) listener(state);
      await jest.advanceTimersByTimeAsync(0);
    });
  jest
    .mocked(Location.getCurrentPositionAsync)
    .mockImplementation(
      async () =>
        ({ timestamp: Date.now() - ageMs, coords: { latitude: 1, longitude: 2 } }) as never,
    );
  // Each request stays open, and its place in `reports` is the order in which it was made.
  globalThis.fetch = () =>
    new Promise((resolve) => reports.push((body) => resolve(Response.json(body))));
});

const open = (checkinId: string) =>
  renderHook((id: string) => useCheckinProximity({ checkinId: id }), {
    initialProps: checkinId,
    wrapper,
  });

test("the open app reports every five minutes and learns that the visit has ended", async () => {
  await open("visit");
  await pass(0);
  // The same answer would stop the background tracking, but here it causes no new reading.
  await reply(0, { checked_in: true, reason: "different_checkin" });
  expect(invalidated).not.toHaveBeenCalled();
  await pass(fiveMinutes - 1);
  expect(reports).toHaveLength(1);
  await pass(1);
  await reply(1, { checked_in: false });
  expect(readAgain()).toEqual([
    ["checkin-status"],
    ["checkin-active"],
    ["checkin-timeline"],
    ["checkin-history"],
  ]);

  // A position 61 seconds old isn't sent. That round is skipped, and the next one five minutes
  // later reports again.
  ageMs = 61_000;
  await pass(fiveMinutes);
  ageMs = 0;
  expect(reports).toHaveLength(2);
  await pass(fiveMinutes);
  expect(reports).toHaveLength(3);
});

test("a phone that finds no position is asked again for the next report", async () => {
  // The first search never ends by itself. After 15 seconds there is still no report, and the next
  // round has to ask afresh.
  jest.mocked(Location.getCurrentPositionAsync).mockReturnValueOnce(new Promise(() => {}));
  await open("visit");
  await pass(15_000);
  expect(reports).toHaveLength(0);
  await pass(fiveMinutes);
  expect(reports).toHaveLength(1);
});

test("an answer counts only if the app stayed open, and its return reports at once", async () => {
  await open("visit");
  await pass(0);
  await enter("background");
  await enter("active");
  // The return finds the first report still open, so a second one waits for its answer.
  expect(reports).toHaveLength(1);
  // This answer would end the visit, but the app was away in the meantime, so it is ignored and a
  // fresh report follows.
  await reply(0, { checked_in: false });
  expect(invalidated).not.toHaveBeenCalled();
  expect(reports).toHaveLength(2);

  await enter("background");
  await reply(1, { checked_in: false });
  await pass(fiveMinutes);
  expect(invalidated).not.toHaveBeenCalled();
  expect(reports).toHaveLength(2);
});

test("another visit is reported at once, the old one no longer", async () => {
  const { rerender, unmount } = await open("visit");
  await pass(0);
  await rerender("next");
  await pass(0);
  expect(reports).toHaveLength(2);
  // Belongs to the visit that was replaced, so it must not cause a new reading for "next".
  await reply(0, { checked_in: false });
  expect(invalidated).not.toHaveBeenCalled();
  await unmount();
  await reply(1, { checked_in: true });
  // An answer that arrives after the unmount must not set a timer for another round.
  expect(jest.getTimerCount()).toBe(0);
});

test("each reading of the check-in is followed up, and so is the app's return", async () => {
  const input = { userId: "mina", checkin: null, ready: false, updatedAt: 1 };
  const { rerender } = await renderHook(useBackgroundCheckin, { initialProps: input, wrapper });
  await pass(0);
  expect(readAgain()).toEqual([]);
  await rerender({ ...input, ready: true });
  await pass(0);
  // The check-in itself is unchanged; the later `updatedAt` alone makes it a new reading.
  await rerender({ ...input, ready: true, updatedAt: 2 });
  await pass(0);
  const status = ["background-checkin", "mina"];
  expect(readAgain()).toEqual([status, status]);

  await enter("background");
  await enter("active");
  // Leaves out the two keys from before. The key without a user matches the status of each user,
  // as queries are matched by the start of their key.
  expect(readAgain().slice(2)).toEqual([["checkin-status"], ["background-checkin"]]);
});
