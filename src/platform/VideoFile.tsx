import { StyleSheet } from "react-native";
import { WebView } from "react-native-webview";
import { useVideoPage } from "./useVideoPage";
import { pauseFile, tellFullscreen, videoFilePage } from "./videoFilePage";

type VideoFileProps = { uri: string; poster?: string };

/** Fills its place with a video file and the platform's own controls. */
export const VideoFile = ({ uri, poster }: VideoFileProps) => (
  <WebView
    {...useVideoPage(pauseFile)}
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

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: "#000" } });
