import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardScrollPadding } from "@/lib/keyboard";
import { space } from "@/ui/scale";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";

/** Lets the last rows of a list scroll clear of the keyboard and the system's bar. */
export function useListPadding() {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  return {
    paddingHorizontal: space.l,
    paddingBottom: keyboardScrollPadding(keyboard, bottom, 40),
  };
}
