/*
 * Plays a landing in another time zone with mocked focus, zone and restart modules, while the
 * online manager is real. The steps build on each other: first a restart isn't allowed, then the
 * connection is missing.
 */
import { onlineManager } from "@tanstack/react-query";
import { watchAppFocus } from "@/platform/appFocus";
import { isZoneNew } from "@/platform/timeZone";
import { mayRestart, restart } from "./restart";
import { watchTimeZone } from "./watchTimeZone";

jest.mock("@/platform/appFocus");
jest.mock("@/platform/timeZone");
jest.mock("./restart", () => ({ mayRestart: jest.fn(), restart: jest.fn(async () => {}) }));

test("in another time zone the app starts anew, once it is online and has sent what was written on the way", async () => {
  jest.useFakeTimers();
  watchTimeZone();
  jest.mocked(isZoneNew).mockReturnValue(true);
  jest.mocked(watchAppFocus).mock.lastCall?.[0](true);
  // Four rounds of the 5-second retry, all in vain, as the mocked mayRestart returns undefined.
  jest.advanceTimersByTime(20_000);
  expect(restart).not.toHaveBeenCalled();
  jest.mocked(mayRestart).mockReturnValue(true);
  onlineManager.setOnline(false);
  jest.advanceTimersByTime(20_000);
  expect(restart).not.toHaveBeenCalled();
  // No timer is advanced here: the subscription itself restarts the app because a retry is
  // pending.
  onlineManager.setOnline(true);
  expect(restart).toHaveBeenCalledTimes(1);
  // Automatic checkout may have started JavaScript before the flight.
  watchTimeZone();
  expect(restart).toHaveBeenCalledTimes(2);
});
