import type { backgroundLocation as phoneBackgroundLocation } from "./backgroundLocation";

const no = async () => false;
const nothing = async () => {};

/** Browsers have no background tasks. */
export const backgroundLocation: typeof phoneBackgroundLocation = {
  isSupported: no,
  isAllowed: no,
  askPermission: no,
  defineTask: () => {},
  isRunning: no,
  stop: nothing,
  startUpdates: nothing,
  startGeofence: nothing,
};
