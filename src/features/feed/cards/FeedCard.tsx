import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { radius, space } from "@/ui/scale";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type FeedCardProps = {
  /** For cards without a footer, which would bring its own space at the bottom. */
  bare?: boolean;
  children: ReactNode;
};

/** The frame of an item. A plain fill, since shadows would slow down scrolling. */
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
