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
  async download(url, _name, headers) {
    const answer = await fetch(url, { headers });
    return { status: answer.status, uri: URL.createObjectURL(await answer.blob()) };
  },
  async file(uri, name) {
    const link = document.createElement("a");
    link.href = uri;
    link.download = name;
    link.click();
    // The browser still reads it when the click is over.
    setTimeout(() => URL.revokeObjectURL(uri), 60_000);
  },
  jpeg: noFiles,
  png: noFiles,
};
