import { StyleSheet, View } from "react-native";
import { useTheme } from "./theme";

/** Parts what a card tells from what it tells next. */
export function Rule() {
  const { theme } = useTheme();
  return <View style={{ height: StyleSheet.hairlineWidth, backgroundColor: theme.border }} />;
}
