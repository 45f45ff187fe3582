/*
 * Draws a small box with a label, a value and an optional line below, and a wrapping row to hold
 * such boxes. The boxes size themselves through flex rules, so the row needs no count of its
 * children and no measuring. Colours come from the theme unless a tile brings its own for the
 * value.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { Color } from "@/ui/colors";
import { thin } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type StatTileProps = {
  label: string;
  value: string;
  sub?: string;
  /**
   * Tints the value alone; the border follows only with `framed`. Without a colour, `framed`
   * changes nothing and the theme's border stays.
   */
  color?: Color;
  /** The border takes the value's colour too. */
  framed?: boolean;
  /** For cards with a muted background. */
  raised?: boolean;
};

/** Two fit side by side in `StatTiles`; a single one takes the whole row. */
export function StatTile({ label, value, sub, color, framed, raised }: StatTileProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <View
      style={[
        styles.tile,
        raised && styles.raised,
        framed && color && { borderColor: thin(color, 0.45) },
      ]}
    >
      <Txt kind="caption" color="textDim" numberOfLines={1} style={styles.label}>
        {label}
      </Txt>
      <Txt kind="heading" weight="800" color={color} tabular numberOfLines={1}>
        {value}
      </Txt>
      {sub && (
        <Txt kind="caption" color="textMuted" tabular numberOfLines={1}>
          {sub}
        </Txt>
      )}
    </View>
  );
}

/**
 * Stretching gives tiles in one line the same height, even when only one of them has a `sub`.
 */
export const StatTiles = ({ children }: { children: ReactNode }) => (
  <Row wrap gap="s" align="stretch">
    {children}
  </Row>
);

/**
 * A basis of 40% puts two tiles in a line, as three would need 120%, and growing lets them share
 * what is left or lets a lone one fill the line. The zero `minWidth` lets a tile become narrower
 * than its text, which is then cut to one line.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    tile: {
      flexGrow: 1,
      flexBasis: "40%",
      minWidth: 0,
      paddingHorizontal: space.m,
      paddingVertical: space.s,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    raised: { backgroundColor: theme.card },
    label: { textTransform: "uppercase" },
  });
