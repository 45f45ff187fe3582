import { Keyboard, type TextInputInstance } from "react-native";

/**
 * Has somebody write in a field after a press elsewhere. Android's back key closes the keyboard and leaves the focus in
 * the field, which wouldn't take it a second time.
 */
export function focusField(field: TextInputInstance | null | undefined) {
  if (process.env.EXPO_OS !== "web" && !Keyboard.isVisible()) field?.blur();
  field?.focus();
}
