import { useEffect, useState, useSyncExternalStore } from "react";
import { AppState } from "react-native";
import { createUpdater } from "./updater";

/** Calling the installer makes Android pause and resume the app in passing. Nobody answers it that fast. */
const SHORTEST_VISIT_MS = 500;

export type AutoUpdate = ReturnType<typeof useAutoUpdate>;

/** The screen's own updater, for as long as the screen lives. */
export function useAutoUpdate({ checkOnMount = false } = {}) {
  const [updater] = useState(createUpdater);
  const state = useSyncExternalStore(updater.subscribe, updater.getState);

  useEffect(() => {
    if (checkOnMount) void updater.check({ silent: true });
  }, [checkOnMount, updater]);

  // The installer doesn't tell how it ended. Who comes back to this app has not installed another.
  const isInstalling = state.stage === "installing";
  useEffect(() => {
    if (!isInstalling) return;
    let leftAt = 0;
    const listener = AppState.addEventListener("change", (appState) => {
      if (appState === "background") leftAt = Date.now();
      if (appState === "active" && Date.now() - leftAt >= SHORTEST_VISIT_MS) updater.reset();
    });
    return () => listener.remove();
  }, [isInstalling, updater]);

  const { supported, currentVersion, check, download, install, reset } = updater;
  return { supported, currentVersion, state, check, download, install, reset };
}
