/**
 * After a long press the finger is still down, often on a menu that has just opened. In the browser, lifting it would
 * click there, and holding it on would open the browser's own menu.
 */
export function ignoreRelease() {
  if (process.env.EXPO_OS !== "web") return;
  const held = new AbortController();
  const { signal } = held;
  for (const event of ["touchend", "contextmenu"]) {
    const refuse = (it: Event) => it.preventDefault();
    document.addEventListener(event, refuse, { signal, capture: true, passive: false });
  }
  for (const end of ["touchend", "touchcancel", "mouseup"]) {
    document.addEventListener(end, () => held.abort(), { signal });
  }
}
