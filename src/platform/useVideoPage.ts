import { useEffect, useRef, useState } from "react";
import { BackHandler } from "react-native";
import type { WebView, WebViewMessageEvent } from "react-native-webview";
import { watchAppFocus } from "./appFocus";
import { leaveFullscreen } from "./videoPage";

/**
 * For a page that plays a video, and tells when it fills the screen: Back leaves the full screen, and the video pauses
 * with the script when the app is left.
 */
export function useVideoPage(pause: string) {
  const page = useRef<WebView<object>>(null);
  const [isFullscreen, setFullscreen] = useState(false);
  // Or the sound would go on in an app that nobody sees.
  useEffect(
    () =>
      watchAppFocus((inFront) => {
        if (!inFront) page.current?.injectJavaScript(pause);
      }),
    [pause],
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
  return {
    ref: page,
    onMessage: ({ nativeEvent }: WebViewMessageEvent) =>
      setFullscreen(nativeEvent.data === "fullscreen"),
  };
}
