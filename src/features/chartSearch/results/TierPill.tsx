/*
 * Shows a chart's tier as an outlined pill with its vote count beside it, or a dashed "no tier"
 * pill when there is none. Styles come from the theme through makeStyles, and both pills share one
 * base style.
 */
import { StyleSheet } from "react-native";
import { plural } from "@/lib/labels";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type TierPillProps = { tier?: string | null; votes?: number | null };

/** How hard the community finds a chart, and how many have said so. */
export function TierPill({ tier, votes }: TierPillProps) {
  const styles = useThemedStyles(makeStyles);
  // An empty name counts as no tier, and the votes are then ignored.
  if (!tier) {
    return (
      <Txt
        kind="caption"
        color="textDim"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={[styles.pill, styles.none]}
      >
        no tier
      </Txt>
    );
  }
  // Zero votes leave no number. The visible text is the bare count, while described gets the
  // phrase with its unit, such as "12 votes".
  return (
    <Row gap="xs" style={styles.voted}>
      <Txt
        kind="caption"
        weight="700"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={styles.pill}
      >
        {tier}
      </Txt>
      {!!votes && (
        <Txt
          {...described(plural(votes, "vote"))}
          kind="caption"
          color="textDim"
          maxFontSizeMultiplier={1.2}
          tabular
        >
          {votes}
        </Txt>
      )}
    </Row>
  );
}

/**
 * In the style array none comes after pill, so its border colour wins over the one from pill.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    voted: { flexShrink: 1, minWidth: 0 },
    pill: {
      flexShrink: 1,
      paddingHorizontal: space.s,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.borderStrong,
    },
    none: { borderStyle: "dashed", borderColor: theme.border, fontStyle: "italic" },
  });
