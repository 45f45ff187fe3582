import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from "expo-secure-store";

/** Small persistent texts, encrypted by the phone. */
export const secureStore = {
  get: (key: string) => getItemAsync(key),
  set: (key: string, value: string) => setItemAsync(key, value),
  /** Also readable while the phone is locked, for background tasks. Excluded from backups. */
  setForBackground: (key: string, value: string) =>
    setItemAsync(key, value, { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }),
  remove: (key: string) => deleteItemAsync(key),
};
