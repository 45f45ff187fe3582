import { type Href, router } from "expo-router";
import { drawerScreens, tabScreens } from "./drawerScreens";

/** Routes that have pages both in the signed-in area ("/live") and above it ("/live/7"). */
const wholeFolders = ["dojo", "events", "shop", "tools", "training-plan", "world-max"];

function isInDrawer(path: string) {
  const [first = "", ...more] = path
    .replace(/[?#].*/, "")
    .split("/")
    .filter(Boolean);
  const known: readonly string[] = [...drawerScreens, ...tabScreens, ""];
  return known.includes(first) && (more.length === 0 || wholeFolders.includes(first));
}

const doubleTapMs = 600;
let lastPush = { path: "", at: 0 };

/** A list still takes taps while the page of the first one is being drawn: a double tap would open it twice. */
function pushOnce(path: Href) {
  const isSecondTap = path === lastPush.path && performance.now() - lastPush.at < doubleTapMs;
  if (isSecondTap) return;
  lastPush = { path: String(path), at: performance.now() };
  router.push(path);
}

/**
 * Opens a page of the app. The signed-in area is gone back to, never opened anew: a second one would lie on the
 * first, and everything in it would poll twice.
 */
export function openPath(path: string) {
  // Paths come from outside too, and two slashes would begin another site's address.
  const inside = path.replace(/^\/{2,}/, "/") as Href;
  if (isInDrawer(path)) router.dismissTo(inside);
  else pushOnce(inside);
}

/** Opens the page of whoever has that name. */
export const openProfile = (username: string) =>
  openPath(`/profile/${encodeURIComponent(`@${username}`)}`);

/** Back to the page before; from a page that a link has opened, home or to the given path. */
export function goBack(fallback = "/") {
  if (router.canGoBack()) router.back();
  else openPath(fallback);
}
