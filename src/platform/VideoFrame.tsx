import { StyleSheet } from "react-native";
import { WebView } from "react-native-webview";
import { SERVICE_ORIGIN } from "@/settings";
import { useVideoPage } from "./useVideoPage";
import { pauseVideo, videoPage } from "./videoPage";

// As in Chrome, so that the player doesn't treat the app differently.
const userAgent =
  "Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/132.0.0.0 Mobile Safari/537.36";

export function VideoFrame({ src }: { src: string }) {
  return (
    <WebView
      {...useVideoPage(pauseVideo)}
      // The player requires a referrer, and a page without a base URL sends none.
      source={{ html: videoPage(src), baseUrl: SERVICE_ORIGIN }}
      originWhitelist={["https://*", "http://*"]}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      javaScriptEnabled
      domStorageEnabled
      userAgent={userAgent}
      style={styles.frame}
    />
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: "#000" } });
