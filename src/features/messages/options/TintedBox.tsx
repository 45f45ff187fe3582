/*
 * Draws a rounded square, filled with the tint that `markOf` gives for a colour in the current
 * theme, and centres its children in it. Without a `size`, the box is `touchSize` wide and high.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { type Color, markOf } from "@/ui/colors";
import { radius, touchSize } from "@/ui/scale";
import { useTheme } from "@/ui/theme";

export type TintedBoxProps = { color: Color; size?: number; children: ReactNode };

/** A box of a colour's faint layer, for what stands before a row. */
export function TintedBox({ color, size = touchSize, children }: TintedBoxProps) {
  const { theme } = useTheme();
  return (
    <View
      style={{
        width: size,
        height: size,
        alignItems: "center",
        justifyContent: "center",
        borderRadius: radius.m,
        backgroundColor: markOf(theme, color).tint,
      }}
    >
      {children}
    </View>
  );
}
