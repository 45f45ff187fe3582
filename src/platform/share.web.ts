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
  // It says that it could, but there is no folder to keep one in.
  canSendFiles: async () => false,
  download: noFiles,
  jpeg: noFiles,
};
