import { Appearance } from "react-native";

/** For what the phone draws within the app: its alerts, and the page on which photos are cropped. */
export const setColorScheme = (scheme: "light" | "dark" | "auto") =>
  Appearance.setColorScheme(scheme);
