export function watchAppFocus(onChange: (inFront: boolean) => void) {
  const tell = () => onChange(document.visibilityState === "visible");
  document.addEventListener("visibilitychange", tell);
  return () => document.removeEventListener("visibilitychange", tell);
}
