import { useEffect, useRef } from "react";
import {
  type ScrollViewInstance,
  TextInput,
  useWindowDimensions,
  type ViewInstance,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardScrollPadding } from "@/lib/keyboard";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";

/** The height of what stands above the scroll view, and of what follows the field: its button and its failure. */
const roomAroundField = 120;

const showIn = (page: ScrollViewInstance | null, view: ViewInstance) =>
  page?.scrollResponderScrollNativeHandleToKeyboard(view, roomAroundField, true);

/** The scroll view of a page on which comments are written. It keeps the field above the keyboard. */
export function useCommentedPage(extraPadding: number) {
  const page = useRef<ScrollViewInstance>(null);
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const keyboard = useKeyboardHeight();

  const showField = () => {
    // Browsers do this themselves, and don't report their keyboard.
    const field = keyboard > 0 && TextInput.State.currentlyFocusedInput();
    if (field) showIn(page.current, field);
  };
  useEffect(showField, [keyboard]);

  return {
    page,
    paddingBottom: keyboardScrollPadding(keyboard, bottom, extraPadding),
    /** For a field that gets the focus while the keyboard is already up. */
    showField,
    showFailure: (line: ViewInstance) =>
      line.measureInWindow((_x, y, _width, lineHeight) => {
        if (y + lineHeight > height - keyboard) showIn(page.current, line);
      }),
  };
}
