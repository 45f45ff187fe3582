import { StyleSheet, View } from "react-native";
import { type Color, colorOf, thin } from "./colors";
import { radius, space } from "./scale";
import { spoken } from "./spoken";
import { Txt } from "./Txt";
import { useTheme, useThemedStyles } from "./theme";
import type { Theme } from "./themes";

type StatTileProps = {
  label: string;
  value: string;
  /** What the figure is a part of, or comes with. */
  sub?: string;
  color?: Color;
  /** The border takes the value's colour too. */
  framed?: boolean;
  /** For cards with a muted background. */
  raised?: boolean;
  /** How many stand in a row of the `StatGrid`. */
  perRow?: 2 | 3 | 4;
};

/** One figure with its name in a box of its own. For figures in a plain row there is `Stat`. */
export function StatTile(props: StatTileProps) {
  const { label, value, sub, color, framed, raised, perRow = 2 } = props;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <View
      {...spoken([label, value, sub].filter(Boolean).join(", "))}
      style={[
        styles.tile,
        // Less than its share, as the gaps take some.
        { flexBasis: `${Math.floor(84 / perRow)}%` },
        raised && styles.raised,
        framed && color && { borderColor: thin(colorOf(theme, color), 0.45) },
      ]}
    >
      <Txt kind="caption" color="textDim" numberOfLines={3} style={styles.label}>
        {label}
      </Txt>
      {/* Phones make a long figure smaller, browsers make its box wider. */}
      <Txt
        kind="heading"
        weight="800"
        color={color}
        tabular
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.6}
      >
        {value}
      </Txt>
      {sub && (
        <Txt kind="caption" color="textMuted" tabular numberOfLines={3}>
          {sub}
        </Txt>
      )}
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    tile: {
      flexGrow: 1,
      minWidth: "auto",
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
