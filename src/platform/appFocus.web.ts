/**
 * Takes the tab's visibility for the app's focus: a visible page counts as in front even without
 * keyboard focus. Whoever watches has to call the returned function to stop.
 */
export const isAppInFront = () => document.visibilityState === "visible";

export function watchAppFocus(onChange: (inFront: boolean) => void) {
  const tell = () => onChange(isAppInFront());
  document.addEventListener("visibilitychange", tell);
  return () => document.removeEventListener("visibilitychange", tell);
}
