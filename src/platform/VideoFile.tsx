/*
 * Plays a video file in a web view, on an HTML page built around its address. The injected script
 * reports the full screen as a message, which the props from `useVideoPage` take in, and the same
 * hook gets the script that pauses the file.
 */
import { StyleSheet } from "react-native";
import { WebView } from "react-native-webview";
import { useVideoPage } from "./useVideoPage";
import { pauseFile, tellFullscreen, videoFilePage } from "./videoFilePage";

type VideoFileProps = {
  uri: string;
  poster?: string;
  /** Whether its page is. */
  isInFront: boolean;
};

/** Fills its place with a video file and the platform's own controls. */
export function VideoFile({ uri, poster, isInFront }: VideoFileProps) {
  // `losses` serves as the key: when it changes, React drops the web view and mounts a new one,
  // which loads the page afresh.
  const { losses, ...page } = useVideoPage(pauseFile, isInFront);
  return (
    <WebView
      key={losses}
      {...page}
      source={{ html: videoFilePage(uri, poster), baseUrl: uri }}
      originWhitelist={["*"]}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction
      injectedJavaScript={tellFullscreen}
      scrollEnabled={false}
      style={styles.frame}
    />
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: "#000" } });
