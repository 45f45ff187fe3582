import { checkForUpdateAsync, fetchUpdateAsync, isEnabled, reloadAsync } from "expo-updates";

/** Newer code for the installed app, as its update service publishes it. */
export const codeUpdates = {
  /** Off in a build that knows no certificate to check the code by. */
  isEnabled,
  isAvailable: async () => (await checkForUpdateAsync()).isAvailable,
  /** Downloads the newest code, and tells whether it differs from the running one. */
  fetch: async () => (await fetchUpdateAsync()).isNew,
  /** Restarts the app on the newest code that was downloaded. */
  reload: () => reloadAsync(),
};
