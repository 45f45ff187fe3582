import type { codeUpdates as phoneUpdates } from "./codeUpdates";

/** A page brings its newest code along each time it loads. */
export const codeUpdates: typeof phoneUpdates = {
  isEnabled: false,
  isAvailable: async () => false,
  fetch: async () => false,
  reload: async () => location.reload(),
};
