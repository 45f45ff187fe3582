import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  hasServicesEnabledAsync,
  requestForegroundPermissionsAsync,
} from "expo-location";
import { within } from "@/lib/wait";

export type Position = {
  /** Milliseconds since the epoch. */
  timestamp: number;
  coords: { latitude: number; longitude: number; accuracy?: number | null };
};

const fixMs = 15_000;

/** Where the phone is, while the app is open. */
export const phoneLocation = {
  isSwitchedOn: () => hasServicesEnabledAsync(),
  isAllowed: async () => (await getForegroundPermissionsAsync()).granted,
  askPermission: async () => (await requestForegroundPermissionsAsync()).granted,
  /**
   * Good to a street block, without waking the satellite receiver and without a question to the user. Indoors a phone
   * may never find one, and whoever waits for it has more to do.
   */
  current: (): Promise<Position> =>
    within(
      fixMs,
      getCurrentPositionAsync({ accuracy: Accuracy.Balanced, mayShowUserSettingsDialog: false }),
      "Location unavailable",
    ),
};
