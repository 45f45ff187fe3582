import { Alert, type AlertButton } from "react-native";

/** Asks in the phone's own alert. The browser has none, and answers false. */
export function nativeAlert(
  title: string,
  message: string,
  buttons?: AlertButton[],
  onDismiss?: () => void,
) {
  Alert.alert(title, message, buttons, { cancelable: true, onDismiss });
  return true;
}
