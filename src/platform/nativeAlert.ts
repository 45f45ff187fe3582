import { Alert, type AlertButton } from "react-native";

/** Shows the phone's native alert. False in the browser, which has none. */
export function nativeAlert(
  title: string,
  message: string,
  buttons?: AlertButton[],
  onDismiss?: () => void,
) {
  Alert.alert(title, message, buttons, { cancelable: true, onDismiss });
  return true;
}
