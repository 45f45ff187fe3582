import {
  checkForUpdateAsync,
  createdAt,
  fetchUpdateAsync,
  isEnabled,
  reloadAsync,
  runtimeVersion,
  updateId,
} from "expo-updates";

/** Over-the-air updates of the app's code. */
export const codeUpdates = {
  /** Off in builds without a certificate to verify updates. */
  isEnabled,
  async isAvailable() {
    const { manifest } = await checkForUpdateAsync();
    // The library looks only when it starts the code: what is for another package would be fetched for ever.
    return !!manifest && "runtimeVersion" in manifest && manifest.runtimeVersion === runtimeVersion;
  },
  /**
   * Downloads the newest code. True if the next start runs it: of what it has, the library takes the latest, by the time
   * at which it first came. The same code offered with a new time would have the app restart for ever, and so would the
   * code that runs, if its time is one that the library can't read: it has noted the phone's own instead.
   */
  async fetch() {
    const { manifest } = await fetchUpdateAsync();
    return (
      !!manifest &&
      "createdAt" in manifest &&
      manifest.id.toLowerCase() !== updateId &&
      Date.parse(manifest.createdAt) > Number(createdAt)
    );
  },
  /** Restarts the app with the downloaded code. Until it runs, the screen has the colour with which the app starts. */
  reload: () =>
    reloadAsync({
      reloadScreenOptions: { backgroundColor: "#050806", spinner: { enabled: false } },
    }),
};
