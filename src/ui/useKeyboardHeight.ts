import { useEffect, useState } from "react";
import { Dimensions, Keyboard } from "react-native";
import { keyboardHeightFromEvent } from "@/lib/keyboard";
import { showFocusedField } from "./scrollIntoView";

/** How much of the app's window the keyboard covers; 0 while it is closed. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const shown = Keyboard.addListener("keyboardDidShow", (event) => {
      Keyboard.scheduleLayoutAnimation(event);
      // Not against the screen, of which the other half may belong to another app.
      setHeight(keyboardHeightFromEvent(Dimensions.get("window").height, event.endCoordinates));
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
