/*
 * Draws one player's line on a match card: seed, name and score from left to right. It works only
 * from the Side it is given, so the caller settles the names and who has won.
 */
import { StyleSheet } from "react-native";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { Side } from "./sides";

/** One of the two players on a match's card. */
export function SideLine({ side }: { side: Side }) {
  const styles = useThemedStyles(makeStyles);
  // Name and score share this colour, while the seed stays dim. Without a result neither flag is
  // set and both sides use plain text.
  const ink = side.won ? "accent" : side.lost ? "textMuted" : "text";
  return (
    <Row gap="s" style={[styles.line, side.won && styles.won]}>
      <Txt kind="caption" color="textDim" align="center" tabular style={styles.seed}>
        {side.seed}
      </Txt>
      <Txt
        kind="heading"
        weight={side.won ? "800" : "600"}
        color={ink}
        numberOfLines={1}
        style={styles.name}
      >
        {side.name}
      </Txt>
      <Txt kind="heading" weight="800" color={ink} tabular>
        {side.score}
      </Txt>
    </Row>
  );
}

/**
 * The seed's minimum width keeps the names aligned when one side has none. The name takes the
 * spare room, which pushes the score to the right edge.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    line: { minHeight: 38, paddingLeft: space.s, paddingRight: space.m },
    won: { backgroundColor: theme.accentTint },
    seed: { minWidth: 16 },
    name: { flexGrow: 1, flexShrink: 1 },
  });
