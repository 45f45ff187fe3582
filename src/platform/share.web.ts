import type { share as phoneShare } from "./share";

const noFiles = () => Promise.reject(new Error("The browser shares no files"));

export const share: typeof phoneShare = {
  async text(title, message) {
    if (navigator.share) {
      await navigator.share({ title, text: message });
      return "shared";
    }
    await navigator.clipboard.writeText(message);
    return "copied";
  },
  // Browsers may support it, but there is no cache folder to share from.
  canSendFiles: async () => false,
  download: noFiles,
  jpeg: noFiles,
  png: noFiles,
};
