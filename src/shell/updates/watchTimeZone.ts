import { watchAppFocus } from "@/platform/appFocus";
import { isZoneNew } from "@/platform/timeZone";
import { mayRestart, restart } from "./restart";

/** After a flight all times would be hours off, and what is planned would be stored at the wrong hour. */
export const watchTimeZone = () =>
  watchAppFocus((inFront) => {
    // Development builds can't restart.
    if (inFront && isZoneNew() && mayRestart()) void restart().catch(() => undefined);
  });
