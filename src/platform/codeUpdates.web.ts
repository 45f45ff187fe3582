import type { codeUpdates as phoneUpdates } from "./codeUpdates";

/** A reload always gets the newest code. */
export const codeUpdates: typeof phoneUpdates = {
  isEnabled: false,
  isAvailable: async () => false,
  fetch: async () => false,
  reload: async () => location.reload(),
};
