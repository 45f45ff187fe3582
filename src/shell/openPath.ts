import { type Href, router } from "expo-router";
import { isBehindMenu, isLanding, isOpen } from "./routes";

const doubleTapMs = 600;
let lastPush = { path: "", at: 0 };

/** A list still takes taps while the next page is rendering, so a double tap would open it twice. */
export function pushOnce(path: string) {
  if (isOpen(path)) return;
  const isSecondTap = path === lastPush.path && performance.now() - lastPush.at < doubleTapMs;
  if (isSecondTap) return;
  lastPush = { path, at: performance.now() };
  router.push(path as Href);
}

/**
 * Turns any text into a path inside the app, or nothing. Paths also come from notifications and messages, and one that
 * starts with a scheme or two slashes would leave the app, or run a script in the browser.
 */
export function pathInApp(text: unknown) {
  if (typeof text !== "string") return undefined;
  const path = text.trim();
  // Browsers drop control characters and treat a backslash as a slash, which can add up to two slashes.
  if (/^[a-z][a-z\d+.-]*:|[\\\p{Cc}]/iu.test(path)) return undefined;
  return `/${path.replace(/^\/+/, "")}`;
}

/**
 * Opens a page of the app. For pages behind the menu it goes back to the one signed-in area: pushing would mount a
 * second one on top, and everything in it would poll twice.
 */
export function openPath(text: unknown) {
  const path = pathInApp(text);
  if (!path) return;
  if (isBehindMenu(path)) router.dismissTo(path as Href);
  else pushOnce(path);
}

/** Goes back to a page that lies somewhere below. If it doesn't, it takes the place of the present one. */
export const returnTo = (path: string) => router.dismissTo(path as Href);

/** Goes back. If a link opened this page there is nothing to go back to, and the fallback opens instead. */
export function goBack(fallback = "/") {
  if (isLanding()) returnTo(fallback);
  else if (router.canGoBack()) router.back();
  else openPath(fallback);
}
