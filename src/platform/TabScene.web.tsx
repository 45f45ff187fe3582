import { useIsFocused } from "expo-router";
import { createContext, type ReactNode } from "react";
import { View, type ViewStyle } from "react-native";

/** Browsers would go on laying out and painting the covered pages, below the open one. */
const covered = { contentVisibility: "hidden" } as ViewStyle;

/** Whether a page keeps its sizes while it is covered. Another tab leaves them, a page above the tabs doesn't. */
export const KeepsSizes = createContext(false);

export const TabScenes = ({ children }: { children: ReactNode }) => (
  <KeepsSizes value={useIsFocused()}>{children}</KeepsSizes>
);

export const TabScene = ({ children }: { children: ReactNode }) => (
  <View style={[{ flex: 1 }, !useIsFocused() && covered]}>{children}</View>
);
