/*
 * Keeps the tools bar above the page of the current route, on the theme's background.
 */
import { Slot } from "expo-router";
import { View } from "react-native";
import { useTheme } from "@/ui/theme";
import { ToolsBar } from "./ToolsBar";

/** The frame of all tools. */
export function ToolsLayout() {
  const { theme } = useTheme();
  return (
    <View style={{ flex: 1, backgroundColor: theme.bg }}>
      <ToolsBar />
      <Slot />
    </View>
  );
}
