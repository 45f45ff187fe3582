/*
 * Draws a pill of one icon and one line of text, muted by default and with both ground and content
 * in the accent colour on isAccent. RankPill builds on it for ranks above zero; null, undefined or
 * 0 makes it false, which React draws as nothing, so callers can pass a rank unchecked.
 */
import { StyleSheet, View } from "react-native";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type FactChipProps = { icon: IconName; label: string; isAccent?: boolean };

/** A word or a figure of a day, with what it is about as an icon. */
export function FactChip({ icon, label, isAccent }: FactChipProps) {
  const { theme } = useTheme();
  return (
    <View
      style={[styles.chip, { backgroundColor: isAccent ? theme.accentTint : theme.surfaceMuted }]}
    >
      <IconSymbol name={icon} size={11} color={isAccent ? "accent" : "textDim"} />
      <Txt
        kind="caption"
        color={isAccent ? "accent" : "textMuted"}
        tabular
        numberOfLines={1}
        style={styles.label}
      >
        {label}
      </Txt>
    </View>
  );
}

/** A score's place among all players' of its chart. */
export const RankPill = ({ rank }: { rank: number | null | undefined }) =>
  (rank ?? 0) > 0 && <FactChip icon="globe" label={`#${rank}`} />;

/**
 * The cap at the parent's width and the shrinking label work together: a long label is cut within
 * the pill instead of pushing it past its row.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    maxWidth: "100%",
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.full,
  },
  label: { flexShrink: 1 },
});
