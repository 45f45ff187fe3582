import { useEffect, useRef, useState } from "react";
import type { TextInputContentSizeChangeEvent } from "react-native";
import { reportsLessRoom } from "@/platform/inputSize";
import {
  COMPOSER_MAX_HEIGHT,
  COMPOSER_MIN_HEIGHT,
  composerHeightFor,
  shouldRemeasure,
} from "./composerHeight";

/** How long an input may take to report its content size after it was made lower: two frames. */
const reportMs = 34;

/** Lets a multi-line input grow and shrink with its text. */
export function useComposerHeight(min = COMPOSER_MIN_HEIGHT, max = COMPOSER_MAX_HEIGHT) {
  // In the browser, an input only measures its text again when it gets a new callback, so these must not be memoised.
  "use no memo";
  const [height, setHeight] = useState(min);
  const needed = useRef(min);
  const restoring = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(restoring.current), []);

  const fit = (content: number) => {
    clearTimeout(restoring.current);
    needed.current = content;
    setHeight(composerHeightFor(content, min, max));
  };

  return {
    height,
    onContentSizeChange: (event: TextInputContentSizeChangeEvent) =>
      fit(event.nativeEvent.contentSize.height),
    onChangeText(previous: string | undefined, next: string | undefined) {
      if (reportsLessRoom || !shouldRemeasure(previous, next)) return;
      clearTimeout(restoring.current);
      setHeight(min);
      // The input only reports changes, and a shorter text may need as many lines as before.
      restoring.current = setTimeout(() => fit(needed.current), reportMs);
    },
    reset: () => fit(min),
  };
}
