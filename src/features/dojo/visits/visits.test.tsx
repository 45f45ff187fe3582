/*
 * Tests the venue's timeline and the automatic checkout in a small router with the real query
 * client and dialogs. Location and background tasks are mocked, and time is faked, so that
 * midnight and an hour's absence pass at once. The mocked modules share one set of running tasks,
 * and the task handlers are picked up as the imports define them. Each test starts on the same
 * evening with a reset service.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { Slot } from "expo-router";
import { act, renderRouter, screen } from "expo-router/testing-library";
import { defineTask } from "expo-task-manager";
import type { ReactElement } from "react";
import { AppState } from "react-native";
import { queryClient } from "@/api/queryClient";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { toServerTime } from "@/lib/time/instants";
import { DialogHost } from "@/ui/DialogHost";
import { ThemeProvider } from "@/ui/theme";
import { cabinets, whereabouts } from "../../../../demo/world/venue/venue";
import { visitsOf } from "../../../../demo/world/venue/visits";
import { account, press, sent, service, signInAs } from "../../../../test/openApp";
import { AutomaticCheckout } from "../automaticCheckout/AutomaticCheckout";
import { VenueTimeline } from "./VenueTimeline";
import "@/shell/checkin/tasks";

// Jest lifts this above the imports, so the task module already meets the mock when it calls
// defineTask on loading.
jest.mock("expo-task-manager", () => {
  const running = new Set();
  return {
    running,
    defineTask: jest.fn(),
    isAvailableAsync: async () => true,
    isTaskRegisteredAsync: async (task: string) => running.has(task),
    unregisterTaskAsync: async (task: string) => void running.delete(task),
  };
});
/**
 * The prefix "mock" is required: Jest lets a mock factory refer to outer variables only if they
 * are named so. It is read at each permission request, so a test can change it midway.
 */
let mockAccuracy = "fine";
jest.mock("expo-location", () => {
  // The same set as in the task manager's mock, so a task started through location counts as
  // registered there.
  const { running } = jest.requireMock("expo-task-manager");
  const allowed = async () => ({ granted: true, android: { accuracy: mockAccuracy } });
  const start = async (task: string) => void running.add(task);
  return {
    hasServicesEnabledAsync: async () => true,
    getForegroundPermissionsAsync: allowed,
    getBackgroundPermissionsAsync: allowed,
    requestForegroundPermissionsAsync: allowed,
    requestBackgroundPermissionsAsync: allowed,
    startLocationUpdatesAsync: start,
    startGeofencingAsync: start,
  };
});

const { running } = jest.requireMock<{ running: Set<string> }>("expo-task-manager");
/**
 * Each call of defineTask was made with a name and a handler, and such pairs make up a map. With
 * it a test can run a background task by name, as the system would.
 */
const tasks = new Map(jest.mocked(defineTask).mock.calls);

// Half an hour before midnight in London. For the whole file, so that the stand-in lives in the same time.
const evening = Date.UTC(2031, 6, 4, 22, 30);
const minute = 60_000;
jest.useFakeTimers({ now: evening });
// The clock is set back because the tests before have moved it on. The set of running tasks isn't
// emptied here.
beforeEach(() => {
  jest.setSystemTime(evening);
  service.reset();
  AppState.currentState = "active";
});

/**
 * Advances the fake clock and lets promises settle in between, inside `act`, so that the resulting
 * renders are done before the next check.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const shows = (words: string | RegExp) => expect(screen.getByText(words)).toBeOnTheScreen();

/**
 * Signs in before rendering, so the first requests already belong to the account. DialogHost is
 * needed for the question that comes before the permissions.
 */
async function open(part: ReactElement) {
  await signInAs("mina");
  const layout = () => (
    <QueryClientProvider client={queryClient}>
      <ThemeProvider>
        <Slot />
        <DialogHost />
      </ThemeProvider>
    </QueryClientProvider>
  );
  await renderRouter({ _layout: layout, index: () => part });
  await pass(100);
}

test("the timeline stays on its day past midnight, until another one is chosen", async () => {
  // The last ten characters of each request line are its day, such as "2031-07-04".
  const asked = () => sent(/timeline/).map(([line]) => line.slice(-10));
  await open(<VenueTimeline venueSlug={VENUE_SLUG} />);
  shows("Today · Fri 4 Jul");
  expect(screen.queryByRole("button", { name: "Today" })).toBeNull();
  expect(screen.getByRole("button", { name: "Next day" })).toBeDisabled();
  await pass(30_000);
  expect(asked()).toEqual(["2031-07-04", "2031-07-04"]);

  // The clock now stands at about half a minute past midnight in London. The title loses its
  // "Today", but the day is kept.
  await pass(30 * minute);
  shows("Fri 4 Jul");
  await press("Today");
  await pass(100);
  shows("Today · Sat 5 Jul");
  // The fifth isn't the day on which the view was opened, so it isn't polled: two minutes, four
  // intervals' worth, bring no further request.
  const before = asked().length;
  await pass(2 * minute);
  expect(asked()).toHaveLength(before);
});

test("a day that could not be loaded isn't a quiet one", async () => {
  // Three failures cover the repeated attempts, for which the ten seconds below leave time. The
  // press on "Try again" then meets a working service.
  for (let tries = 0; tries < 3; tries++) service.next("/api/checkins/timeline", { status: 500 });
  await open(<VenueTimeline venueSlug={VENUE_SLUG} />);
  await pass(10_000);
  shows("Activity could not be loaded");
  expect(screen.queryByText(/quiet day/)).toBeNull();
  await press("Try again");
  await pass(100);
  expect(screen.getAllByText("HERE NOW")).not.toHaveLength(0);
});

test("sums may come as text", async () => {
  const summary = { visitors: "12", sessions: "14", total_minutes: "95" };
  // This answer names no `today` either, so the view falls back on its own London day. The 95
  // minutes become "1h 35m".
  service.next("/api/checkins/timeline", { status: 200, body: { summary, events: [] } });
  await open(<VenueTimeline venueSlug={VENUE_SLUG} />);
  for (const figure of ["12", "14", "1h 35m"]) shows(figure);
});

test("a phone that only tells roughly where it is learns why that isn't enough", async () => {
  const turnOn = async (accuracy: string) => {
    mockAccuracy = accuracy;
    await press("Enable automatic checkout");
    await press("Continue to permissions");
    await pass(100);
  };
  await open(<AutomaticCheckout userId={account("mina").id} />);
  await turnOn("coarse");
  shows(/Allow precise location/);
  await turnOn("fine");
  shows("On · starts when you check in");
  // The permission changes outside the app, as in the phone's settings. Invalidating the query
  // makes the page check again.
  mockAccuracy = "coarse";
  void queryClient.invalidateQueries({ queryKey: ["background-checkin"] });
  await pass(100);
  shows(/Allow precise location/);
  mockAccuracy = "fine";
  // Switched off again, since the next test begins from "Off".
  await press("Turn off");
});

test("whoever has been away for an hour is checked out by their phone", async () => {
  const visits = visitsOf(service.world);
  const visit = visits.checkIn(account("mina"), cabinets[0]);
  const checkin = {
    id: String(visit.id),
    checked_in_at: toServerTime(visit.at),
    ...whereabouts,
  };
  await open(<AutomaticCheckout userId={account("mina").id} checkin={checkin} />);
  shows("Off · check out manually");
  await press("Enable automatic checkout");
  await press("Continue to permissions");
  await pass(100);
  shows("On · background location is active for this visit");

  // Runs the location task with a single position, moved north by so many degrees and stamped with
  // the fake time. 0.02 degrees are a little over two kilometres.
  const report = (north: number) =>
    act(async () => {
      const coords = {
        latitude: whereabouts.venue_latitude + north,
        longitude: whereabouts.venue_longitude,
      };
      const locations = [{ timestamp: Date.now(), coords }];
      await tasks.get("tavoro-checkin-location-v1")?.({
        data: { locations },
        error: null,
      } as never);
    });
  // The return after 50 minutes must start the count afresh; otherwise the next report from afar,
  // at 60 minutes, would already end the visit. Counted from that report, 59 minutes leave it open
  // and 60 close it.
  await report(0.02);
  await pass(50 * minute);
  await report(0);
  await pass(10 * minute);
  await report(0.02);
  await pass(59 * minute);
  await report(0.02);
  expect(visits.openOf(account("mina"))).toBe(visit);
  await pass(minute);
  await report(0.02);
  expect(visits.openOf(account("mina"))).toBeUndefined();
  // After the checkout no background task may be left running.
  expect(running.size).toBe(0);
});
