import type { TextInputProps } from "react-native";

/** Makes the Enter key send what stands in a field of several lines. */
export const sendByEnter = (send: () => void): TextInputProps => ({
  submitBehavior: "submit",
  returnKeyType: "send",
  onSubmitEditing: send,
});
