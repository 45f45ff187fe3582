/*
 * Draws a player's single, double and total pumbility as three pressable cards, with a caption on
 * what the shown one covers. The choice belongs to the caller: it comes in as `split`, decides the
 * highlight and the caption, and a press goes out through `onSelect` without changing anything
 * here.
 */
import { StyleSheet, useWindowDimensions } from "react-native";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { Split } from "../profilePage";

type SplitPickerProps = {
  split: Split;
  ratings: Record<Split, number | null>;
  onSelect: (split: Split) => void;
};

/**
 * The order is the order on screen. `as const` keeps the keys as literal types, so each can index
 * `ratings` and be handed to `onSelect` as a `Split`.
 */
const cells = [
  ["single", "SINGLES"],
  ["double", "DOUBLES"],
  ["total", "TOTAL"],
] as const;

export function SplitPicker({ split, ratings, onSelect }: SplitPickerProps) {
  const styles = useThemedStyles(makeStyles);
  // Below 350 each cell asks for at least 40% of the line. Three of them would need 120%, so the
  // third wraps.
  const isNarrow = useWindowDimensions().width < 350;
  const { single, double, total } = ratings;
  // Zero counts as a rating here, so 0 in one mode still draws all three cards. The return stands
  // below the hooks because React needs the same hooks in every render. The caption is stricter:
  // `Number(null)` is 0, so it needs both modes above 0.
  if (single === null && double === null && total === null) return null;
  return (
    <Column gap="s">
      <Row gap="s" wrap align="stretch">
        {cells.map(([key, label]) => (
          <Card
            key={key}
            small
            label={`Show ${label.toLowerCase()} pumbility`}
            selected={key === split}
            onPress={() => onSelect(key)}
            style={[styles.cell, isNarrow && styles.half, key === split && styles.chosen]}
          >
            <Txt kind="eyebrow" color="textDim">
              {label}
            </Txt>
            <Txt
              kind="heading"
              color={key === split || key === "total" ? "accent" : "text"}
              tabular
            >
              {fmtNum(ratings[key])}
            </Txt>
          </Card>
        ))}
      </Row>
      {Number(single) > 0 && Number(double) > 0 && (
        <Txt kind="caption" color="textDim" style={{ fontStyle: "italic" }}>
          {split === "total"
            ? "Total is the best 50 charts across both modes — not Singles plus Doubles. Tap a mode to see its own top 50."
            : `Showing ${split === "single" ? "Singles" : "Doubles"} only — its own top 50 within the mode.`}
        </Txt>
      )}
    </Column>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    // With large letters the last one takes a line of its own, and on a narrow phone in any case.
    cell: {
      flexGrow: 1,
      minWidth: 96,
      alignItems: "center",
      gap: space.xxs,
    },
    half: { minWidth: "40%" },
    chosen: { borderColor: theme.accent, backgroundColor: theme.accentTint },
  });
