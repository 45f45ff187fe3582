/*
 * Builds plain option objects for location updates and for watched regions. It takes only types
 * from the location library, so importing this doesn't load the library.
 */
import type { Accuracy, LocationTaskOptions } from "expo-location";

export type Circle = { identifier: string; latitude: number; longitude: number; radius: number };

/**
 * Written as a number, because a type import leaves no enum to read at run time.
 */
const balanced: Accuracy.Balanced = 3;

/** Android shows the notice while the updates run. */
export const updateOptions = (
  intervalMs: number,
  notice: { title: string; body: string },
): LocationTaskOptions => ({
  accuracy: balanced,
  timeInterval: intervalMs,
  distanceInterval: 0,
  deferredUpdatesInterval: intervalMs,
  deferredUpdatesDistance: 0,
  pausesUpdatesAutomatically: false,
  showsBackgroundLocationIndicator: true,
  foregroundService: {
    notificationTitle: notice.title,
    notificationBody: notice.body,
    killServiceOnDestroy: false,
  },
});

/**
 * Both crossings are reported, into the circle and out of it.
 */
export const regionAround = (circle: Circle) => ({
  ...circle,
  notifyOnEnter: true,
  notifyOnExit: true,
});
