import {
  checkForUpdateAsync,
  fetchUpdateAsync,
  isEnabled,
  reloadAsync,
  runtimeVersion,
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
  /** Downloads the newest code. True if it differs from the running one. */
  fetch: async () => (await fetchUpdateAsync()).isNew,
  /** Restarts the app with the downloaded code. Until it runs, the screen has the colour with which the app starts. */
  reload: () =>
    reloadAsync({
      reloadScreenOptions: { backgroundColor: "#050806", spinner: { enabled: false } },
    }),
};
