import { useEffect, useRef, useState } from "react";
import { BackHandler } from "react-native";
import type { WebView, WebViewMessageEvent } from "react-native-webview";
import { watchAppFocus } from "./appFocus";
import { leaveFullscreen } from "./videoPage";
import { untilInFront } from "./whileInFront";

/**
 * For a page that plays a video, and tells when it fills the screen: Back leaves the full screen, and the video pauses
 * with the script when the app is left or another page opens.
 */
export function useVideoPage(pause: string, isInFront: boolean) {
  const page = useRef<WebView<object>>(null);
  const [isFullscreen, setFullscreen] = useState(false);
  const [losses, setLosses] = useState(0);
  // Or the sound would go on in an app that nobody sees.
  useEffect(
    () =>
      watchAppFocus((inFront) => {
        if (!inFront) page.current?.injectJavaScript(pause);
      }),
    [pause],
  );
  useEffect(() => {
    // A full screen would lie over the other page, too.
    if (!isInFront) page.current?.injectJavaScript(pause + leaveFullscreen);
  }, [pause, isInFront]);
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
    /** The `key`: Android ends such pages while the app is in the background, and leaves a black box. */
    losses,
    onRenderProcessGone: async () => {
      await untilInFront();
      setFullscreen(false);
      setLosses((count) => count + 1);
    },
    ref: page,
    onMessage: ({ nativeEvent }: WebViewMessageEvent) =>
      setFullscreen(nativeEvent.data === "fullscreen"),
  };
}
