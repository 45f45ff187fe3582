/*
 * Draws a card that works as a single checkbox, with a title and a text on what a challenge does.
 * It holds no state: `on` comes from the parent, which has to pass the new value back in before
 * the tick changes. The whole card takes the press, and the small square only shows the state.
 */
import { StyleSheet, View } from "react-native";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type ChallengeBoxProps = {
  on: boolean;
  chart: string;
  /**
   * Gets the wanted state, not the one before the press.
   */
  onChange: (on: boolean) => void;
  disabled: boolean;
};

/** Turns a pick into a challenge. */
export function ChallengeBox({ on, chart, onChange, disabled }: ChallengeBoxProps) {
  const styles = useThemedStyles(makeStyles);
  const title = "Make it a challenge";
  // Used both as the visible text and as the hint, so the two can't drift apart.
  const copy = `Everyone's Tavoro-synced plays on ${chart} rank on a leaderboard until the week ends.`;
  return (
    <Card
      small
      role="checkbox"
      label={title}
      hint={copy}
      checked={on}
      disabled={disabled}
      onPress={() => onChange(!on)}
      style={[styles.row, on && styles.rowOn]}
    >
      <View style={[styles.box, on && styles.boxOn]}>
        {on && <IconSymbol name="checkmark" size={16} color="textOnAccent" />}
      </View>
      <Column fill gap="xxs">
        <Txt kind="label">{title}</Txt>
        <Txt kind="small" color="textMuted">
          {copy}
        </Txt>
      </Column>
    </Card>
  );
}

/**
 * The colours depend on the theme, so this is a function for useThemedStyles and not a fixed
 * sheet. The box has its border in both states, so a tick doesn't change its size.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      gap: space.m,
    },
    rowOn: { borderColor: theme.accent },
    box: {
      width: 22,
      height: 22,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.s / 2,
      borderWidth: 1,
      borderColor: theme.borderStrong,
    },
    boxOn: { backgroundColor: theme.accent, borderColor: theme.accent },
  });
