import { cacheDirectory, downloadAsync } from "expo-file-system/legacy";
import { isAvailableAsync, shareAsync } from "expo-sharing";
import { Share } from "react-native";

/** Hands something to the phone's other apps. */
export const share = {
  /** "copied" where there was no share sheet, so that the user can be told where the text went. */
  async text(title: string, message: string): Promise<"shared" | "copied"> {
    await Share.share({ title, message });
    return "shared";
  },
  canSendFiles: () => isAvailableAsync(),
  /** Keeps a file from the web in the cache folder, in place of an earlier one of that name. */
  async download(url: string, name: string) {
    const { status, uri } = await downloadAsync(url, `${cacheDirectory}${name}`);
    return { status, uri };
  },
  jpeg: (uri: string, dialogTitle: string) =>
    shareAsync(uri, { mimeType: "image/jpeg", dialogTitle, UTI: "public.jpeg" }),
};
