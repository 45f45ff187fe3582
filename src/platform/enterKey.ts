import type { TextInputProps } from "react-native";

/** Makes the Enter key send, in a multiline field. */
export const sendByEnter = (send: () => void): TextInputProps => ({
  submitBehavior: "submit",
  returnKeyType: "send",
  onSubmitEditing: send,
});
