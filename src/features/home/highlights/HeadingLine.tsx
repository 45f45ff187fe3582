import { StyleSheet, View } from "react-native";
import { useTheme } from "@/ui/theme";
import type { Given } from "@/ui/themes";

/** A line that fills the rest of a heading's row. */
export function HeadingLine({ color }: { color?: Given }) {
  const { theme } = useTheme();
  return <View style={[styles.line, { backgroundColor: color ?? theme.border }]} />;
}

const styles = StyleSheet.create({ line: { flex: 1, height: 1 } });
