/*
 * Offers the battle lengths as a row of equal cards, of which the one matching the value is
 * highlighted. A press hands its length to onChange; the highlight moves when the new value comes
 * back in.
 */
import { StyleSheet, View } from "react-native";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { winsNeeded } from "./newBattle";

/**
 * All odd, so that decided charts cannot split evenly over the full length.
 */
const lengths = [1, 3, 5];

/** How many charts a battle has, with as many marks, of which the wins that decide it are bright. */
export function BestOfChoice(props: { value: number; onChange: (bestOf: number) => void }) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Row gap="s" align="stretch">
      {lengths.map((bestOf) => {
        // A value outside the list leaves all cards unchosen.
        const isChosen = bestOf === props.value;
        // One mark per chart, counted from 0: if three charts need two wins, marks 0 and 1 are
        // bright and mark 2 stays plain. Marks light up on the chosen card alone. A single chart
        // is called "one card" because "first to" would say nothing there.
        return (
          <Press
            key={bestOf}
            selected={isChosen}
            onPress={() => props.onChange(bestOf)}
            style={[styles.choice, isChosen && styles.chosen]}
          >
            <Row gap="xs" justify="center">
              {Array.from({ length: bestOf }, (_, chart) => (
                <View
                  // biome-ignore lint/suspicious/noArrayIndexKey: the marks have nothing but their place
                  key={chart}
                  style={[styles.pip, isChosen && chart < winsNeeded(bestOf) && styles.needed]}
                />
              ))}
            </Row>
            <Txt kind="title" align="center">
              {bestOf}
            </Txt>
            <Txt kind="caption" color="textMuted" align="center">
              {bestOf === 1 ? "one card" : `first to ${winsNeeded(bestOf)}`}
            </Txt>
          </Press>
        );
      })}
    </Row>
  );
}

/**
 * chosen and needed come later in the style arrays and override just colors. The border is 1 wide
 * on each card, so choosing one does not shift the row.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    choice: {
      flex: 1,
      gap: space.xs,
      paddingVertical: space.m,
      paddingHorizontal: space.xs,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    chosen: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    pip: { width: 12, height: 4, borderRadius: radius.full, backgroundColor: theme.borderStrong },
    needed: { backgroundColor: theme.accent },
  });
