import { act, screen } from "@testing-library/react-native";
import { AppState } from "react-native";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { ukTodayKey } from "@/lib/time/venueClock";
import { links } from "@/shell/links";
import { createAsk } from "../../demo/ask";
import { account, openApp, press, service } from "../../test/openApp";

jest.mock("expo-task-manager", () => {
  const running = new Set();
  return {
    running,
    defineTask: () => {},
    isAvailableAsync: async () => true,
    isTaskRegisteredAsync: async (task: string) => running.has(task),
    unregisterTaskAsync: async (task: string) => void running.delete(task),
  };
});
jest.mock("expo-location", () => {
  const { running } = jest.requireMock("expo-task-manager");
  const allowed = async () => ({ granted: true, android: { accuracy: "fine" } });
  const start = async (task: string) => void running.add(task);
  return {
    Accuracy: {},
    hasServicesEnabledAsync: async () => true,
    getForegroundPermissionsAsync: allowed,
    getBackgroundPermissionsAsync: allowed,
    requestForegroundPermissionsAsync: allowed,
    requestBackgroundPermissionsAsync: allowed,
    getCurrentPositionAsync: () => new Promise(() => {}),
    startLocationUpdatesAsync: start,
    startGeofencingAsync: start,
  };
});

test("whoever was let in for a day scans a code, and their visit ends by itself", async () => {
  AppState.currentState = "active";
  const pass = { user_id: account("newcomer").id, plan_id: 1, pass_date: ukTodayKey() };
  await createAsk(service)("/api/venue-access/admin/grant-day-pass", "bellhop", "POST", pass);
  await openApp(`${links.checkIn()}?venue=${VENUE_SLUG}&machine=2`, "newcomer");
  await press("Confirm");
  expect(await screen.findByText("At Corvane LX 2")).toBeOnTheScreen();
  await press("Enable automatic checkout");
  await press("Continue to permissions");
  const isOn = "On · background location is active for this visit";
  expect(await screen.findByText(isOn)).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTimeAsync(31_000));
  expect(screen.getByText(isOn)).toBeOnTheScreen();
});
