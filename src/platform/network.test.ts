/*
 * Feeds network states to `watchNetwork` on a chosen Android version and compares what it reports.
 * The focus module is mocked, so the test decides when the app comes to the front.
 */
import NetInfo, { type NetInfoState } from "@react-native-community/netinfo";
import { Platform } from "react-native";
import { isAppInFront, watchAppFocus } from "./appFocus";
import { watchNetwork } from "./network";

jest.mock("./appFocus", () => ({
  isAppInFront: jest.fn(),
  watchAppFocus: jest.fn(() => () => {}),
}));

const online = { type: "wifi", isConnected: true, isInternetReachable: true };
const offline = { type: "none", isConnected: false, isInternetReachable: false };
const vpn = { type: "vpn", isConnected: true, isInternetReachable: false };

/** What is told of a phone with this version of Android while its network changes. */
function follow(version: number, ...states: object[]) {
  jest.spyOn(Platform, "Version", "get").mockReturnValue(version);
  // Never settles, so that only the states passed in are reported.
  jest.mocked(NetInfo.fetch).mockReturnValue(new Promise(() => {}));
  const told: (boolean | null | undefined)[] = [];
  watchNetwork((report) => told.push(report.isInternetReachable));
  // The listener that this very call of `watchNetwork` has added.
  const change = jest.mocked(NetInfo.addEventListener).mock.lastCall?.[0];
  for (const state of states) change?.(state as NetInfoState);
  return told;
}

test("until Android 9, nobody knows whether a VPN has a connection", () => {
  expect(follow(28, vpn, offline)).toEqual([null, false]);
  expect(follow(29, vpn)).toEqual([false]);
});

test("since Android 15, a connection that is back counts once the app is in front", async () => {
  jest.useFakeTimers();
  jest.mocked(isAppInFront).mockReturnValue(false);
  expect(follow(34, offline, online)).toEqual([false, true]);
  // The copy matters: a waiting report is dropped if its state is no longer the latest, and that
  // is compared by identity. With the same object twice, both waits would end in a report.
  const told = follow(35, offline, { ...online }, offline, online);
  expect(told).toEqual([false, false]);
  for (const [watcher] of jest.mocked(watchAppFocus).mock.calls) watcher(true);
  // `untilConnected` waits this long after the return.
  await jest.advanceTimersByTimeAsync(1_000);
  expect(told).toEqual([false, false, true]);
});
