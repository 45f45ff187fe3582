import { ToastAndroid } from "react-native";

/** Shows a few words over the page for a moment. For what is told out of sight. */
export const toast = (text: string) => ToastAndroid.show(text, ToastAndroid.LONG);
