import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  hasServicesEnabledAsync,
  requestForegroundPermissionsAsync,
} from "expo-location";

export type Position = {
  /** Milliseconds since the epoch. */
  timestamp: number;
  coords: { latitude: number; longitude: number; accuracy?: number | null };
};

/** Where the phone is, while the app is open. */
export const phoneLocation = {
  isSwitchedOn: () => hasServicesEnabledAsync(),
  isAllowed: async () => (await getForegroundPermissionsAsync()).granted,
  askPermission: async () => (await requestForegroundPermissionsAsync()).granted,
  /** Good to a street block, without waking the satellite receiver and without a question to the user. */
  current: (): Promise<Position> =>
    getCurrentPositionAsync({ accuracy: Accuracy.Balanced, mayShowUserSettingsDialog: false }),
};
