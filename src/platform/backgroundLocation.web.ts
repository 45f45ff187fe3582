import type { backgroundLocation as phoneBackgroundLocation } from "./backgroundLocation";

const no = async () => false;
const nothing = async () => {};

/** A browser runs no page that is closed. */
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
