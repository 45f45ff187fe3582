/*
 * Answers for the phone's location from the preview's settings. Each call reads them anew, so a
 * change in local storage counts from the next call on.
 */
import { within } from "@/lib/wait";
import type { phoneLocation as ofPhone, Position } from "./location";
import { askInPreview, previewLocation } from "./previewLocation";

export type { Position };

const fixMs = 15_000;

function currentPosition() {
  const { position } = previewLocation();
  // Never settles, which leaves it to `within` to end the wait.
  if (!position) return new Promise<Position>(() => {});
  const { age = 0, ...coords } = position;
  // An `age` of 60,000 gives a position from a minute ago.
  return Promise.resolve({ timestamp: Date.now() - age, coords });
}

export const phoneLocation: typeof ofPhone = {
  isSwitchedOn: async () => !!previewLocation().services,
  isAllowed: async () => previewLocation().foreground === true,
  isApproximate: async () => previewLocation().foreground === "approximate",
  askPermission: () => askInPreview("foreground"),
  askToSwitchOn: async () => {},
  openSettings: async () => {},
  current: () => within(fixMs, currentPosition(), "Location unavailable"),
};
