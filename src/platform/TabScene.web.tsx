import { useIsFocused } from "expo-router";
import type { ReactNode } from "react";
import { View, type ViewStyle } from "react-native";

/** Browsers would go on laying out and painting the covered pages, below the open one. */
const covered = { contentVisibility: "hidden" } as ViewStyle;

export function TabScene({ children }: { children: ReactNode }) {
  return <View style={[{ flex: 1 }, !useIsFocused() && covered]}>{children}</View>;
}
