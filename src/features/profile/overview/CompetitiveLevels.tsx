/*
 * Shows a card for each mode in which the player has a competitive level, and explains a level
 * when its card is pressed. The pressed mode is the only state. The dialog's figures are looked up
 * from it in the levels passed in, so cards and dialog draw on the same data.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import type { CompetitiveLevel, SongAnalytics } from "@/api/records/progress";
import { progressModes } from "@/kit/chart/progressModes";
import { readNumber } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { inkOf, inks, thin } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { CompetitiveLevelInfoModal } from "./CompetitiveLevelInfoModal";

/**
 * Taken from the list itself, so the type follows the modes that progressModes holds.
 */
type Mode = (typeof progressModes)[number];

/** The levels at which the player is at home. */
export function CompetitiveLevels({ levels }: { levels: SongAnalytics["competitive_levels"] }) {
  // The mode whose explanation is open, or undefined while the dialog is closed.
  const [explained, explain] = useState<Mode>();
  // Keeps the order of progressModes and drops a mode whose level is missing, null or 0.
  const known = progressModes.filter(({ value }) => levels?.[value]?.level);
  // Only the mode is stored, and its standing is looked up on each render. Fresh levels therefore
  // reach an open dialog, and if the standing is gone the dialog closes.
  const asked = explained && levels?.[explained.value];
  if (!known.length) return null;
  return (
    <>
      <Row gap="s" align="stretch">
        {known.map((mode) => (
          <LevelCard
            key={mode.value}
            mode={mode}
            standing={levels?.[mode.value] ?? {}}
            onPress={() => explain(mode)}
          />
        ))}
      </Row>
      <CompetitiveLevelInfoModal
        visible={!!asked}
        mode={explained?.mode}
        level={asked?.level}
        clearPercentage={asked?.clear_percentage}
        averageGrade={asked?.average_grade}
        onClose={() => explain(undefined)}
      />
    </>
  );
}

/**
 * The tint colours a card's border and background, the figure its level and hint. The keys have to
 * match the value of each mode, by which LevelCard looks them up.
 */
const looks = {
  single: { tint: inks.single, figure: "#ff8b8b" },
  double: { tint: "#16b77f", figure: inks.double },
} as const;

/**
 * The standing holds a level in practice, since the modes without one are filtered out before any
 * card is made.
 */
type LevelCardProps = { mode: Mode; standing: CompetitiveLevel; onPress: () => void };

function LevelCard({ mode, standing, onPress }: LevelCardProps) {
  const { theme } = useTheme();
  const { tint, figure } = looks[mode.value];
  const ink = inkOf(theme, figure);
  // With the letter S, a level of 18, a share of 62.5 and a grade of "S+", the card reads "S18"
  // and "S+ avg · 63% cleared". Without a grade, the second line starts at the share.
  const { level, clear_percentage, average_grade } = standing;
  return (
    <Card
      small
      onPress={onPress}
      style={[styles.card, { borderColor: thin(tint, 1 / 3), backgroundColor: thin(tint, 0.08) }]}
    >
      <Txt kind="eyebrow" color="textMuted">
        {mode.label.toUpperCase()}
      </Txt>
      <Txt kind="display" color={ink}>
        {`${mode.letter}${level}`}
      </Txt>
      <Txt kind="small" color="textMuted">
        {average_grade && `${average_grade} avg · `}
        {`${Math.round(readNumber(clear_percentage))}% cleared`}
      </Txt>
      <Row gap="xs" align="flex-start" style={styles.hint}>
        <IconSymbol name="info.circle" size={11} color={ink} style={styles.info} />
        <Txt kind="caption" color={ink} style={{ flex: 1 }}>
          Tap to see how this is calculated
        </Txt>
      </Row>
    </Card>
  );
}

/**
 * With flex 1, the cards share the row's width equally, and a single card takes all of it.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    minWidth: 0,
    gap: space.xxs,
  },
  // At the foot of the taller card, too.
  hint: { marginTop: "auto", paddingTop: space.xs },
  info: { marginTop: space.xxs },
});
