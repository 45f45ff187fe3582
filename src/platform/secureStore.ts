import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  type SecureStoreOptions,
  setItemAsync,
} from "expo-secure-store";

/**
 * After an update of Android, some phones can't use the key any more with which everything is encrypted, and the library
 * makes no new one. What can't be written then gets a second key, and another name: under the same one, the library would
 * take texts of its older versions for the second key's, and delete what it can't read.
 */
const second = { keychainService: "second" };
const secondName = (key: string) => `${key}.second`;

async function write(key: string, value: string, options?: SecureStoreOptions) {
  try {
    await setItemAsync(key, value, options);
  } catch {
    await setItemAsync(secondName(key), value, { ...options, ...second });
    // Or the old text would be back as soon as the first key works again.
    return deleteItemAsync(key);
  }
  // A full phone can't delete anything. The new text is read first all the same.
  await deleteItemAsync(secondName(key), second).catch(() => undefined);
}

/** Small persistent texts, encrypted by the phone. */
export const secureStore = {
  /** Rejects if there is only a text that can't be read. */
  async get(key: string) {
    const first = getItemAsync(key);
    const found = await first.catch(() => null);
    return found ?? (await getItemAsync(secondName(key), second)) ?? first;
  },
  set: (key: string, value: string) => write(key, value),
  /** Also readable while the phone is locked, for background tasks. Excluded from backups. */
  setForBackground: (key: string, value: string) =>
    write(key, value, { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }),
  async remove(key: string) {
    await Promise.all([deleteItemAsync(key), deleteItemAsync(secondName(key), second)]);
  },
};
