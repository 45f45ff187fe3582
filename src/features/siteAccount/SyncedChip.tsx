/*
 * Pairs a label for the last sync with a button that starts a new one. The parent owns the
 * refresh: it passes refreshing in and gets onRefresh back. While a refresh runs, the button is
 * marked busy, fades, and swaps its icon for a spinner.
 */
import { useMemo } from "react";
import { ActivityIndicator, StyleSheet } from "react-native";
import { colorOf } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { syncedLabel } from "./syncedLabel";

type SyncedChipProps = {
  /** When the service last read the score site. */
  at: string | null | undefined;
  refreshing: boolean;
  /**
   * Starts the refresh; its progress comes back through refreshing.
   */
  onRefresh: () => void;
};

export function SyncedChip({ at, refreshing, onRefresh }: SyncedChipProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  // Worked out again when at changes, not as time passes while the chip stays mounted.
  const label = useMemo(() => syncedLabel(at), [at]);
  const accent = colorOf(theme, "accent");
  // Serves as both the visible text and the accessible label, so the two can't drift apart. The
  // screen's tests also wait for these words.
  const action = refreshing ? "Signing in…" : "Refresh from PIUGAME";
  return (
    <Row gap="s" wrap justify="space-between">
      <Txt kind="small" color="textDim">
        {label}
      </Txt>
      <Press
        label={action}
        busy={refreshing}
        hitSlop={space.xs}
        onPress={onRefresh}
        style={[styles.pill, refreshing && styles.off]}
      >
        {refreshing ? (
          <ActivityIndicator size="small" color={accent} />
        ) : (
          <IconSymbol name="arrow.triangle.2.circlepath" size={16} color={accent} />
        )}
        <Txt kind="small" weight="700" color="accent">
          {action}
        </Txt>
      </Press>
    </Row>
  );
}

/**
 * The pill is at least 36 high; hitSlop extends its touch area without moving the layout.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    pill: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.xs,
      minHeight: 36,
      paddingHorizontal: space.m,
      borderRadius: radius.full,
      backgroundColor: theme.accentTint,
    },
    off: { opacity: 0.45 },
  });
