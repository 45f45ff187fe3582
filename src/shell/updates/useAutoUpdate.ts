import { useEffect, useState } from "react";
import { AppState } from "react-native";
import { useStore } from "@/lib/store";
import { createUpdater } from "./updater";

/** Opening the installer briefly pauses and resumes the app. No user responds that fast. */
const SHORTEST_VISIT_MS = 500;

export type AutoUpdate = ReturnType<typeof useAutoUpdate>;

export function useAutoUpdate({ checkOnMount = false } = {}) {
  const [updater] = useState(createUpdater);
  const state = useStore(updater.state);

  useEffect(() => {
    if (checkOnMount) void updater.check({ silent: true });
  }, [checkOnMount, updater]);

  // The installer reports no result, but a user who is back in this version hasn't installed the new one.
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

  return { ...updater, state };
}
