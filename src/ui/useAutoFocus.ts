import { use, useEffect, useRef } from "react";
import type { TextInputInstance } from "react-native";
import { OverlayShown } from "./overlayShown";

/**
 * For a field that takes the focus as it appears. Android opens no keyboard for one that gets the focus before its
 * overlay does, so that one waits.
 */
export function useAutoFocus(autoFocus = false) {
  const ref = useRef<TextInputInstance>(null);
  const isShown = use(OverlayShown);
  useEffect(() => {
    if (autoFocus && isShown) ref.current?.focus();
  }, [autoFocus, isShown]);
  return { ref, autoFocus: autoFocus && isShown === undefined };
}
