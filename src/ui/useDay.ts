import { focusManager } from "@tanstack/react-query";
import { useSyncExternalStore } from "react";
import { dayKeyOf } from "@/lib/time/days";
import { minuteMs } from "@/lib/time/instants";
import { onTick } from "./ticker";

/** Timers rest while the app does, so its return counts as well. */
function onClock(look: () => void) {
  const stops = [onTick(minuteMs, look), focusManager.subscribe(look)];
  return () => {
    for (const stop of stops) stop();
  };
}

/**
 * Today, as YYYY-MM-DD, on a page that may stay open past midnight. By the phone's calendar, or by another one:
 * `useDay(ukTodayKey)`.
 */
export const useDay = (dayOf: (instant: number) => string = dayKeyOf) =>
  useSyncExternalStore(onClock, () => dayOf(Date.now()));
