import { useEffect, useRef, useState } from "react";
import { BackHandler, StyleSheet } from "react-native";
import { WebView } from "react-native-webview";
import { SERVICE_ORIGIN } from "@/settings";
import { watchAppFocus } from "./appFocus";
import { leaveFullscreen, pauseVideo, videoPage } from "./videoPage";

// As in Chrome, so that the player doesn't treat the app differently.
const userAgent =
  "Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/132.0.0.0 Mobile Safari/537.36";

export function VideoFrame({ src }: { src: string }) {
  const page = useRef<WebView<object>>(null);
  const [isFullscreen, setFullscreen] = useState(false);
  // Or the sound would go on in an app that nobody sees.
  useEffect(
    () =>
      watchAppFocus((inFront) => {
        if (!inFront) page.current?.injectJavaScript(pauseVideo);
      }),
    [],
  );
  useEffect(() => {
    if (!isFullscreen) return;
    const listener = BackHandler.addEventListener("hardwareBackPress", () => {
      page.current?.injectJavaScript(leaveFullscreen);
      // Whatever the page does, the next press leads back.
      setFullscreen(false);
      return true;
    });
    return () => listener.remove();
  }, [isFullscreen]);
  return (
    <WebView
      ref={page}
      onMessage={({ nativeEvent }) => setFullscreen(nativeEvent.data === "fullscreen")}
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
