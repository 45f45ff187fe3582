/*
 * Tests when watchCodeUpdates only downloads new code and when it also restarts into it. The
 * update service is a mock, the clock is fake, and the phone's state changes are played by calling
 * the listener that the watcher has registered. The restart module is the real one, so its work is
 * seen in saveDrafts and reload.
 */
import { AppState, type AppStateStatus } from "react-native";
import { queryClient } from "@/api/queryClient";
import { isAppInFront } from "@/platform/appFocus";
import { codeUpdates } from "@/platform/codeUpdates";
import { saveDrafts } from "../keptDrafts";
import { watchCodeUpdates } from "./useOtaUpdates";

jest.mock("@/platform/codeUpdates", () => ({
  codeUpdates: { isEnabled: true, isAvailable: jest.fn(), fetch: jest.fn(), reload: jest.fn() },
}));

jest.mock("@/platform/appFocus", () => ({
  isAppInFront: jest.fn(),
  watchAppFocus: jest.fn(),
}));

jest.mock("../keptDrafts", () => ({ saveDrafts: jest.fn() }));

const service = jest.mocked(codeUpdates);
const minute = 60_000;

/**
 * Set when the watcher subscribes, so a test can call it only after watchCodeUpdates.
 */
let tell: (state: AppStateStatus) => void;
/**
 * Moves the clock by nothing, but lets the pending promises of an update run.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
    tell = listener as typeof tell;
    return { remove: () => {} };
  });
  jest.mocked(isAppInFront).mockReturnValue(true);
  service.isAvailable.mockReset().mockResolvedValue(false);
  service.fetch.mockReset().mockResolvedValue(true);
  service.reload.mockReset().mockResolvedValue();
});

test("new code is applied at the start, and then no more", async () => {
  service.isAvailable.mockResolvedValue(true);
  watchCodeUpdates();
  await settle();
  expect(service.reload).toHaveBeenCalledTimes(1);
  // Somebody may be typing by then.
  expect(saveDrafts).toHaveBeenCalledTimes(1);
  // The mocked reload leaves this code running, so the watcher still hears the return. It must not
  // even ask the service again.
  tell("active");
  await settle();
  expect(service.isAvailable).toHaveBeenCalledTimes(1);
});

test("after a short absence it is only downloaded, after a long one applied", async () => {
  // The check at the start fails, which leaves the watcher free to try again on each return.
  service.isAvailable.mockRejectedValueOnce(new Error("No network"));
  watchCodeUpdates();
  await settle();
  service.isAvailable.mockResolvedValue(true);

  tell("background");
  jest.advanceTimersByTime(5 * minute);
  tell("active");
  await settle();
  expect(service.fetch).toHaveBeenCalledTimes(1);
  expect(service.reload).not.toHaveBeenCalled();

  tell("background");
  jest.advanceTimersByTime(10 * minute);
  // A second report must not restart the count: the absence is 20 minutes from the first one, not
  // 10.
  tell("background");
  jest.advanceTimersByTime(10 * minute);
  tell("active");
  await settle();
  expect(service.reload).toHaveBeenCalledTimes(1);
});

test.each([
  ["somebody is in the camera", () => jest.mocked(isAppInFront).mockReturnValue(false)],
  ["something is being sent", () => jest.spyOn(queryClient, "isMutating").mockReturnValueOnce(1)],
])("new code waits for the next start while %s", async (_, begin) => {
  service.isAvailable.mockResolvedValue(true);
  // Runs after beforeEach, so it overrides the defaults there. The download still happens, and
  // only the restart is held back.
  begin();
  watchCodeUpdates();
  await settle();
  expect(service.fetch).toHaveBeenCalledTimes(1);
  expect(service.reload).not.toHaveBeenCalled();
});
