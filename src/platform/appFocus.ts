/*
 * Tells whether the app is in front, at this moment or at each change.
 */
import { AppState } from "react-native";

/**
 * Also true while the state is `inactive`, which the watcher below reports as false.
 */
export const isAppInFront = () => AppState.currentState !== "background";

export function watchAppFocus(onChange: (inFront: boolean) => void) {
  const listener = AppState.addEventListener("change", (state) => onChange(state === "active"));
  return () => listener.remove();
}
