import { StyleSheet } from "react-native";
import { WebView } from "react-native-webview";
import { SERVICE_ORIGIN } from "@/settings";
import { videoPage } from "./videoPage";

// Named as a browser, so that the player comes as it does there.
const userAgent =
  "Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/132.0.0.0 Mobile Safari/537.36";

/** Fills its parent with the web player at that address. */
export function VideoFrame({ src }: { src: string }) {
  return (
    <WebView
      // Without an address of its own the page would send no referrer, and the player wants one.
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
