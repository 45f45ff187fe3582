import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { radius, space } from "@/ui/scale";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/** The ground of an item of the feed. Rows scroll, so it is a plain fill. */
export function FeedCard({ children }: { children: ReactNode }) {
  const styles = useThemedStyles(makeCardStyles);
  return <View style={styles.card}>{children}</View>;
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
    pressed: { backgroundColor: theme.accentTint },
  });
