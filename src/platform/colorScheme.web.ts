import type { setColorScheme as phoneScheme } from "./colorScheme";

/** The browser draws nothing of its own within the app, only what lies around it in a computer's window. */
export const setColorScheme: typeof phoneScheme = (scheme) =>
  document.documentElement.style.setProperty("--scheme", scheme === "auto" ? "light dark" : scheme);
