import { dismissBrowser, maybeCompleteAuthSession, openBrowserAsync } from "expo-web-browser";
import { Linking } from "react-native";

export const browser = {
  /** Closes the browser window if this page is the redirect of a sign-in. */
  completeLogin: () => void maybeCompleteAuthSession(),
  openInApp: (url: string) => openBrowserAsync(url, { dismissButtonStyle: "close" }),
  close: () => void dismissBrowser(),
  canOpen: (url: string) => Linking.canOpenURL(url),
  /** Opens the URL in whichever app handles it. */
  openOutside: (url: string) => Linking.openURL(url),
};
