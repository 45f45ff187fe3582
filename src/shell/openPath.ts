import { type Href, router } from "expo-router";
import { isBehindMenu, isOpen } from "./routes";

const doubleTapMs = 600;
let lastPush = { path: "", at: 0 };

/**
 * A list still takes taps while the page of the first one is being drawn: a double tap would open it twice. Nor is a
 * page opened on top of itself.
 */
function pushOnce(path: string) {
  if (isOpen(path)) return;
  const isSecondTap = path === lastPush.path && performance.now() - lastPush.at < doubleTapMs;
  if (isSecondTap) return;
  lastPush = { path, at: performance.now() };
  router.push(path as Href);
}

/**
 * The path inside of the app that a text names, or none. Paths also come with notifications and messages: one that
 * began with a scheme or with two slashes would leave the app, or run a script in the browser.
 */
export function pathInApp(text: unknown) {
  if (typeof text !== "string" || /^\s*[a-z][a-z\d+.-]*:|\\/i.test(text)) return undefined;
  return `/${text.trim().replace(/^\/+/, "")}`;
}

/**
 * Opens a page of the app. The signed-in area is gone back to, never opened anew: a second one would lie on the
 * first, and everything in it would poll twice.
 */
export function openPath(text: unknown) {
  const path = pathInApp(text);
  if (!path) return;
  if (isBehindMenu(path)) router.dismissTo(path as Href);
  else pushOnce(path);
}

/** Back to the page before; from a page that a link has opened, home or to the given path. */
export function goBack(fallback = "/") {
  if (router.canGoBack()) router.back();
  else openPath(fallback);
}
