import { Alert, type AlertButton } from "react-native";
import { isAppInFront } from "./appFocus";

let isOpen = false;

/**
 * Shows the phone's native alert. False in the browser, which has none, while another one is open, which Android would
 * close as if its question had been answered with "Cancel", and in the background, where it would never show.
 */
export function nativeAlert(
  title: string,
  message: string,
  buttons: AlertButton[] = [{ text: "OK" }],
  onDismiss?: () => void,
) {
  if (isOpen || !isAppInFront()) return false;
  isOpen = true;
  const closing = (then?: () => void) => () => {
    isOpen = false;
    then?.();
  };
  Alert.alert(
    title,
    message,
    buttons.map((button) => ({ ...button, onPress: closing(button.onPress as () => void) })),
    // A notice may come while somebody types, and the next letter would land beside it.
    { cancelable: buttons.length > 1, onDismiss: closing(onDismiss) },
  );
  return true;
}
