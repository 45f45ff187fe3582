import { Alert, type AlertButton } from "react-native";

let isOpen = false;

/**
 * Shows the phone's native alert. False in the browser, which has none, and while another one is open: Android would
 * close that, as if its question had been answered with "Cancel".
 */
export function nativeAlert(
  title: string,
  message: string,
  buttons: AlertButton[] = [{ text: "OK" }],
  onDismiss?: () => void,
) {
  if (isOpen) return false;
  isOpen = true;
  const closing = (then?: () => void) => () => {
    isOpen = false;
    then?.();
  };
  Alert.alert(
    title,
    message,
    buttons.map((button) => ({ ...button, onPress: closing(button.onPress as () => void) })),
    { cancelable: true, onDismiss: closing(onDismiss) },
  );
  return true;
}
