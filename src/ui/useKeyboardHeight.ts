import { useEffect, useState } from "react";
import { Keyboard, type KeyboardMetrics, useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeightFromEvent } from "@/lib/keyboard";
import { showFocusedField } from "./scrollIntoView";

/** How much of the app's window the keyboard covers; 0 while it is closed. */
export function useKeyboardHeight() {
  const [frame, setFrame] = useState<KeyboardMetrics>();
  useEffect(() => {
    const shown = Keyboard.addListener("keyboardDidShow", (event) => {
      Keyboard.scheduleLayoutAnimation(event);
      setFrame(event.endCoordinates);
    });
    const hidden = Keyboard.addListener("keyboardDidHide", (event) => {
      Keyboard.scheduleLayoutAnimation(event);
      setFrame(undefined);
    });
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  // Against the window, not the screen, of which the other half may belong to another app. When the phone is turned,
  // Android tells of the keyboard first.
  const { height: window } = useWindowDimensions();
  // Android leaves the bar below the keys out.
  const { bottom } = useSafeAreaInsets();
  const height = frame
    ? keyboardHeightFromEvent(window, { ...frame, height: frame.height + bottom })
    : 0;
  // In an effect, because the scroll view first needs its new size.
  useEffect(() => {
    if (height) showFocusedField();
  }, [height]);
  return height;
}
