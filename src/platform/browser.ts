import { dismissBrowser, maybeCompleteAuthSession, openBrowserAsync } from "expo-web-browser";
import { Linking } from "react-native";

export const browser = {
  /** When the app itself was opened as the page that a sign-in elsewhere returns to. */
  completeLogin: () => void maybeCompleteAuthSession(),
  /** Opens a page inside the app, with a button that closes it. */
  openInApp: (url: string) => openBrowserAsync(url, { dismissButtonStyle: "close" }),
  close: () => void dismissBrowser(),
  canOpen: (url: string) => Linking.canOpenURL(url),
  /** Hands an address to the phone. */
  openOutside: (url: string) => Linking.openURL(url),
};
