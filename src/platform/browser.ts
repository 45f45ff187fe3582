import { dismissBrowser, maybeCompleteAuthSession, openBrowserAsync } from "expo-web-browser";
import { Linking } from "react-native";
import { untilInFront } from "./whileInFront";

/** Pages wait for the app to be in front: behind another one, Android opens nothing, and says that it has. */
export const browser = {
  /** Closes the browser window if this page is the redirect of a sign-in. */
  completeLogin: () => void maybeCompleteAuthSession(),
  async openInApp(url: string) {
    await untilInFront();
    await openBrowserAsync(url, { dismissButtonStyle: "close" });
  },
  close: () => void dismissBrowser(),
  canOpen: (url: string) => Linking.canOpenURL(url),
  /** Opens the URL in whichever app handles it. */
  async openOutside(url: string) {
    await untilInFront();
    await Linking.openURL(url);
  },
};
