import {
  Accuracy,
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  hasServicesEnabledAsync,
  type LocationPermissionResponse,
  requestForegroundPermissionsAsync,
} from "expo-location";
import { Linking } from "react-native";
import { within } from "@/lib/wait";

export type Position = {
  /** Milliseconds since the epoch. */
  timestamp: number;
  coords: { latitude: number; longitude: number; accuracy?: number | null };
};

const fixMs = 15_000;

/** Android counts "approximate" as granted. That is off by kilometres: too much to tell who is at a venue. */
const isApproximate = ({ android }: LocationPermissionResponse) => android?.accuracy === "coarse";
const isPrecise = (permission: LocationPermissionResponse) =>
  permission.granted && !isApproximate(permission);

/** Where the phone is, while the app is open. */
export const phoneLocation = {
  isSwitchedOn: () => hasServicesEnabledAsync(),
  isAllowed: async () => isPrecise(await getForegroundPermissionsAsync()),
  /** Allowed, but only roughly: that isn't enough for `isAllowed`. */
  isApproximate: async () => isApproximate(await getForegroundPermissionsAsync()),
  askPermission: async () => isPrecise(await requestForegroundPermissionsAsync()),
  /** Android's own question, unless phones can tell roughly where they are. After a no, `current` may still know. */
  askToSwitchOn: () => enableNetworkProviderAsync().catch(() => undefined),
  /** The app's own page, where a permission that was refused can still be given. */
  openSettings: () => Linking.openSettings(),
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
