import { StyleSheet } from "react-native";
import { type Color, colorOf, thin } from "./colors";
import { Press } from "./Press";
import { Row } from "./Row";
import { radius, space } from "./scale";
import { Txt } from "./Txt";
import { useTheme, useThemedStyles } from "./theme";
import type { Theme } from "./themes";

type StatTileProps = {
  label: string;
  value: string;
  /** More than one for a value of several words. */
  valueLines?: number;
  /** Smaller, right after the value. */
  unit?: string;
  /** What the figure is a part of, or comes with. */
  sub?: string;
  color?: Color;
  /** The border takes the value's colour too. */
  framed?: boolean;
  /** For cards with a muted background. */
  raised?: boolean;
  /** How many stand in a row of the `StatGrid`. */
  perRow?: 2 | 3 | 4;
  /** Explains the figure. The tile is a button then, and looks like a card. */
  onHelp?: () => void;
};

/** One figure with its name in a box of its own. For figures in a plain row there is `Stat`. */
export function StatTile(props: StatTileProps) {
  const { label, value, valueLines = 1, unit = "", sub, color, framed } = props;
  const { raised, perRow = 2, onHelp } = props;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <Press
      label={[label, value + unit, sub].filter(Boolean).join(", ")}
      hint={onHelp && "Explains this figure"}
      dim={0.85}
      onPress={onHelp}
      style={[
        styles.tile,
        // Less than its share, as the gaps take some.
        { flexBasis: `${Math.floor(84 / perRow)}%` },
        (raised || onHelp) && styles.raised,
        onHelp && styles.narrow,
        framed && color && { borderColor: thin(colorOf(theme, color), 0.45) },
      ]}
    >
      <Row gap="xs" align="flex-start" style={onHelp && styles.head}>
        <Txt
          kind="caption"
          color="textDim"
          numberOfLines={3}
          // Beside the mark, phones would break a word that is wider than a third of the screen.
          maxFontSizeMultiplier={onHelp && perRow > 2 ? 1 : undefined}
          style={styles.label}
        >
          {label}
        </Txt>
        {onHelp && (
          <Txt kind="caption" color="textDim">
            ?
          </Txt>
        )}
      </Row>
      {/* Phones make a long figure smaller, browsers make its box wider. */}
      <Txt
        kind={onHelp ? "title" : "heading"}
        weight="800"
        color={color}
        tabular
        numberOfLines={valueLines}
        adjustsFontSizeToFit
        minimumFontScale={0.6}
      >
        {value}
        {unit && (
          <Txt kind="small" weight="800">
            {unit}
          </Txt>
        )}
      </Txt>
      {sub && (
        <Txt kind="caption" color="textMuted" tabular numberOfLines={3}>
          {sub}
        </Txt>
      )}
    </Press>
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
    narrow: { paddingHorizontal: space.s },
    // Where only some labels of a row take two lines, the figures stay side by side.
    head: { flexGrow: 1 },
    label: { flex: 1, textTransform: "uppercase" },
  });
