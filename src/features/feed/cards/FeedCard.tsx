import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { radius, space } from "@/ui/scale";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type FeedCardProps = {
  /** Without the buttons, which bring their own room at the bottom. */
  bare?: boolean;
  children: ReactNode;
};

/** The ground of an item of the feed. Rows scroll, so it is a plain fill. */
export function FeedCard({ bare, children }: FeedCardProps) {
  const styles = useThemedStyles(makeCardStyles);
  return <View style={[styles.card, bare && styles.bare]}>{children}</View>;
}

export const makeCardStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      gap: space.s,
      paddingTop: space.m,
      paddingHorizontal: space.m,
      borderRadius: radius.l,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.card,
    },
    bare: { paddingBottom: space.m },
    pressed: { backgroundColor: theme.accentTint },
  });
