import { onlineManager } from "@tanstack/react-query";
import { watchAppFocus } from "@/platform/appFocus";
import { isZoneNew } from "@/platform/timeZone";
import { mayRestart, restart } from "./restart";

const patienceMs = 5_000;
let next: ReturnType<typeof setTimeout> | undefined;

function follow() {
  clearTimeout(next);
  next = undefined;
  if (!isZoneNew()) return;
  // Started without a connection, the app would stay at the sign-in page. Development builds can't restart.
  if (mayRestart() && onlineManager.isOnline()) void restart().catch(() => undefined);
  // What was written on the plane goes out first.
  else next = setTimeout(follow, patienceMs);
}

/** After a flight all times would be hours off, and what is planned would be stored at the wrong hour. */
export function watchTimeZone() {
  // Automatic checkout may have started JavaScript long before the first screen.
  follow();
  watchAppFocus(follow);
  // Since Android 15, the phone may count as offline for a moment after the return.
  onlineManager.subscribe(() => {
    if (next) follow();
  });
}
