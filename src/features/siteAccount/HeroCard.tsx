/*
 * Draws a tinted card with a small heading, the value now in use and a muted line below it. The
 * caller supplies all three texts; colors come from the theme through makeStyles.
 */
import { StyleSheet } from "react-native";
import { Card } from "@/ui/Card";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/**
 * A null, undefined or empty active is shown as "None set".
 */
type HeroCardProps = { eyebrow: string; active: string | null | undefined; line: string };

/** What the player's account uses now. */
export function HeroCard({ eyebrow, active, line }: HeroCardProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Card style={styles.card}>
      <Txt kind="eyebrow" color="accent">
        {eyebrow}
      </Txt>
      <Txt kind="title">{active || "None set"}</Txt>
      <Txt kind="small" color="textMuted">
        {line}
      </Txt>
    </Card>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: { gap: space.xs, backgroundColor: theme.accentTint, borderColor: theme.accentDeep },
  });
