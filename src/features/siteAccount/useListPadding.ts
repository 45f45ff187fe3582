import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardScrollPadding } from "@/lib/keyboard";
import { space } from "@/ui/scale";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";

/** Ends a list at the keyboard, and lets its last rows scroll clear of the system's bar. */
export function useListPadding() {
  const { bottom } = useSafeAreaInsets();
  return {
    style: { marginBottom: useKeyboardHeight() },
    contentContainerStyle: {
      paddingHorizontal: space.l,
      paddingBottom: keyboardScrollPadding(0, bottom, 40),
    },
  };
}
