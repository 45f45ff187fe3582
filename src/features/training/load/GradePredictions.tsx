/*
 * Shows the predicted grade of each level as a wrapping row of small tiles, in order of level.
 * Entries without a numeric level or a grade are dropped, and if none is left the whole section
 * goes.
 */
import { StyleSheet, useWindowDimensions } from "react-native";
import { GradeChip } from "@/kit/grade/GradeChip";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { HelpSection } from "../help/HelpSection";
import type { HelpTopic } from "../help/trainingHelp";

type GradePredictionsProps = {
  /** By level. */
  grades: Record<string, string>;
  onHelp: (topic: HelpTopic) => void;
};

export function GradePredictions({ grades, onHelp }: GradePredictionsProps) {
  // Tiles grow with the user's text size but never shrink below 42: a scale of 1.5 gives a basis
  // of 63 and a limit of 88.2.
  const { fontScale } = useWindowDimensions();
  // Seven, as many as the service usually sends, fit side by side on a narrow phone.
  const width = 42 * Math.max(1, fontScale);
  // The keys arrive as text and are made numbers, to be filtered and sorted by value.
  const levels = Object.entries(grades)
    .map(([level, grade]) => ({ level: Number(level), grade }))
    .filter(({ level, grade }) => Number.isFinite(level) && grade)
    .sort((a, b) => a.level - b.level);
  if (!levels.length) return null;
  return (
    <HelpSection title="GRADE PREDICTIONS" topic="grade_predictions" onHelp={onHelp}>
      <Row wrap gap="xs">
        {levels.map(({ level, grade }) => (
          <Card
            key={level}
            small
            padded={false}
            style={[styles.tile, { flexBasis: width, maxWidth: width * 1.4 }]}
          >
            <Txt kind="heading" weight="800" tabular>
              {level}
            </Txt>
            <GradeChip grade={grade} />
          </Card>
        ))}
      </Row>
    </HelpSection>
  );
}

/**
 * Tiles grow to fill a row, up to the maxWidth set inline.
 */
const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    minWidth: "auto",
    alignItems: "center",
    paddingVertical: space.s,
  },
});
