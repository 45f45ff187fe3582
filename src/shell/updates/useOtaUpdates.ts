/*
 * Looks for new code once at the start and again on each return to the foreground. Finding and
 * downloading don't depend on the length of the absence, but restarting does.
 */
import { useEffect } from "react";
import { AppState, Platform } from "react-native";
import { codeUpdates } from "@/platform/codeUpdates";
import { shouldApplyImmediately, shouldCheckForUpdates } from "./codeUpdateRules";
import { mayRestart, restart } from "./restart";

/** Checks for new code at start-up and whenever the app comes to the foreground. */
export function useOtaUpdates() {
  useEffect(() => {
    const { isEnabled } = codeUpdates;
    const build = { isEnabled, isDev: __DEV__, platform: Platform.OS };
    return shouldCheckForUpdates(build) ? watchCodeUpdates() : undefined;
  }, []);
}

export function watchCodeUpdates() {
  let backgroundedAt: number | undefined;
  let isReloading = false;

  async function update(apply: boolean) {
    if (isReloading || !(await codeUpdates.isAvailable())) return;
    // The order matters: the code is fetched even if it may not be applied now, and mayRestart is
    // asked last, as things may have changed during the download.
    if (!(await codeUpdates.fetch()) || !apply || !mayRestart()) return;
    isReloading = true;
    await restart();
  }
  // If it fails, the next return to the foreground tries again.
  const tryUpdate = (apply: boolean) => void update(apply).catch(() => undefined);

  tryUpdate(true);
  const listener = AppState.addEventListener("change", (state) => {
    // Keeps the first time if the state is reported twice, until a return clears it.
    if (state === "background") backgroundedAt ??= Date.now();
    if (state !== "active") return;
    const apply = shouldApplyImmediately(backgroundedAt, Date.now());
    backgroundedAt = undefined;
    tryUpdate(apply);
  });
  return () => listener.remove();
}
