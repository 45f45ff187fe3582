import { StyleSheet, View } from "react-native";
import { useTheme } from "./theme";

/** A line between two parts of a card. */
export function Rule() {
  const { theme } = useTheme();
  return <View style={{ height: StyleSheet.hairlineWidth, backgroundColor: theme.border }} />;
}
