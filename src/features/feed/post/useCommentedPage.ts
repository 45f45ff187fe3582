import { useEffect, useRef } from "react";
import { type ScrollViewInstance, TextInput } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardScrollPadding } from "@/lib/keyboard";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";

/** What stands above the page's scrolling part, and below the field: its button may be lower, and it may fail. */
const roomAroundField = 120;

/** The scrolling part of a page on which comments are written: the field stays above the keyboard. */
export function useCommentedPage(extraPadding: number) {
  const page = useRef<ScrollViewInstance>(null);
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();

  const showField = () => {
    // In the browser it does this itself, and never tells of its keyboard.
    const field = keyboard > 0 && TextInput.State.currentlyFocusedInput();
    if (field) {
      page.current?.scrollResponderScrollNativeHandleToKeyboard(field, roomAroundField, true);
    }
  };
  useEffect(showField, [keyboard]);

  return {
    page,
    paddingBottom: keyboardScrollPadding(keyboard, bottom, extraPadding),
    /** For a field that is entered while the keyboard is up already. */
    showField,
  };
}
