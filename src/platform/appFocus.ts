import { AppState } from "react-native";

/** Tells whenever the app comes to the foreground or leaves it. */
export function watchAppFocus(onChange: (inFront: boolean) => void) {
  const listener = AppState.addEventListener("change", (state) => onChange(state === "active"));
  return () => listener.remove();
}
