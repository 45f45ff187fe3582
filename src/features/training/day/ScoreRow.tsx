/*
 * Draws one part of the score as a label, a bar with a hint under it, and a percentage. The bar,
 * its colour and the percentage come from the same value, and the row also carries one spoken text
 * that joins its words.
 */
import { StyleSheet } from "react-native";
import { scoreColor, scoreToPct } from "@/kit/plan/vocabulary";
import { colorOf } from "@/ui/colors";
import { ProgressBar } from "@/ui/ProgressBar";
import { Column, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/**
 * A missing value fills the bar like 0, but the colour and the percentage are worked out from the
 * value as given.
 */
type ScoreRowProps = { label: string; value: number | null | undefined; hint: string };

/** One part of a day's score, from 0 to 1. */
export function ScoreRow({ label, value, hint }: ScoreRowProps) {
  const { theme } = useTheme();
  const percent = scoreToPct(value);
  return (
    <Row gap="m" align="flex-start" {...spoken([label, percent, hint].filter(Boolean).join(", "))}>
      <Txt kind="small" weight="700" style={styles.label}>
        {label}
      </Txt>
      <Column fill gap="xs" style={styles.middle}>
        <ProgressBar
          value={value ?? 0}
          height={6}
          color={colorOf(theme, scoreColor(value, "textDim"))}
        />
        {!!hint && (
          <Txt kind="caption" color="textDim" numberOfLines={2}>
            {hint}
          </Txt>
        )}
      </Column>
      <Txt kind="small" weight="700" tabular align="right" style={styles.value}>
        {percent}
      </Txt>
    </Row>
  );
}

/**
 * The minimum widths keep the bars of stacked rows in line, as long as the words fit within them.
 */
const styles = StyleSheet.create({
  // Wide enough for its words in large letters.
  label: { minWidth: 64 },
  value: { minWidth: 46 },
  // The bar stands at the height of the words beside it.
  middle: { paddingTop: 6 },
});
