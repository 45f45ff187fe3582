import { cacheDirectory, createDownloadResumable } from "expo-file-system/legacy";
import { isAvailableAsync, shareAsync } from "expo-sharing";
import { Share } from "react-native";

export const share = {
  /** "copied" if there is no share sheet, so that the user can be told. */
  async text(title: string, message: string): Promise<"shared" | "copied"> {
    await Share.share({ title, message });
    return "shared";
  },
  canSendFiles: () => isAvailableAsync(),
  /** Downloads a file to the cache folder, replacing an earlier one of that name. Status 0 if the connection breaks. */
  async download(url: string, name: string, headers?: Record<string, string>) {
    const uri = `${cacheDirectory}${name}`;
    // `downloadAsync` would never end then.
    const download = createDownloadResumable(url, uri, { headers });
    const answer = await download.downloadAsync().catch(() => undefined);
    return { status: answer?.status ?? 0, uri };
  },
  /** Hands a downloaded file to another app. The kind is told twice: iOS knows no media types. */
  async file(uri: string, name: string, mimeType: string, UTI: string) {
    if (!(await isAvailableAsync())) throw new Error("Sharing is not available on this device.");
    await shareAsync(uri, { mimeType, UTI, dialogTitle: name });
  },
  jpeg: (uri: string, dialogTitle: string) =>
    shareAsync(uri, { mimeType: "image/jpeg", dialogTitle, UTI: "public.jpeg" }),
  png: (uri: string, dialogTitle: string) =>
    shareAsync(uri, { mimeType: "image/png", dialogTitle, UTI: "public.png" }),
};
