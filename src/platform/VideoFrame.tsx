import { Keyboard, StyleSheet } from "react-native";
import { WebView } from "react-native-webview";
import { SERVICE_ORIGIN } from "@/settings";
import { useVideoPage } from "./useVideoPage";
import { pauseVideo, videoPage } from "./videoPage";

// As in Chrome, so that the player doesn't treat the app differently.
const userAgent =
  "Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/132.0.0.0 Mobile Safari/537.36";

type VideoFrameProps = {
  src: string;
  /** Whether its page is. */
  isInFront: boolean;
};

export function VideoFrame({ src, isInFront }: VideoFrameProps) {
  const { losses, ...page } = useVideoPage(pauseVideo, isInFront);
  return (
    <WebView
      key={losses}
      {...page}
      // The player requires a referrer, and a page without a base URL sends none.
      source={{ html: videoPage(src), baseUrl: SERVICE_ORIGIN }}
      originWhitelist={["https://*", "http://*"]}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      // Nothing starts by itself on a covered page, nor once more after a long while.
      mediaPlaybackRequiresUserAction={!isInFront || losses > 0}
      javaScriptEnabled
      domStorageEnabled
      userAgent={userAgent}
      // A web view gets touches beside React Native: the card around it would open as well. While somebody writes, they
      // are the page's, which closes the keyboard.
      onStartShouldSetResponder={() => !Keyboard.isVisible()}
      style={styles.frame}
    />
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: "#000" } });
