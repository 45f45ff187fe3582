import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from "expo-secure-store";

/** Small texts that outlive the app's run, encrypted by the phone. */
export const secureStore = {
  get: (key: string) => getItemAsync(key),
  set: (key: string, value: string) => setItemAsync(key, value),
  /** Also readable while the phone is locked, for work in the background; never leaves this phone. */
  setForBackground: (key: string, value: string) =>
    setItemAsync(key, value, { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }),
  remove: (key: string) => deleteItemAsync(key),
};
