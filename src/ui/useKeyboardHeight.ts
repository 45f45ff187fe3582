import { useEffect, useState } from "react";
import { Dimensions, Keyboard } from "react-native";
import { keyboardHeightFromEvent } from "@/lib/keyboard";
import { showFocusedField } from "./scrollIntoView";

/** How much of the screen the keyboard covers; 0 while it is closed. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const shown = Keyboard.addListener("keyboardDidShow", (event) => {
      Keyboard.scheduleLayoutAnimation(event);
      // The window may already have shrunk for the keyboard; the screen never does.
      setHeight(keyboardHeightFromEvent(Dimensions.get("screen").height, event.endCoordinates));
    });
    const hidden = Keyboard.addListener("keyboardDidHide", (event) => {
      Keyboard.scheduleLayoutAnimation(event);
      setHeight(0);
    });
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  // In an effect, because the scroll view first needs its new padding.
  useEffect(() => {
    if (height) showFocusedField();
  }, [height]);
  return height;
}
