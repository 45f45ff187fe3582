/*
 * Shows a score from the earlier version in a section of its own, coloured apart from the current
 * ones, with a sentence saying that it no longer counts. The grade is left out when the record has
 * none.
 */
import type { Phoenix1Best as Phoenix1Record } from "@/api/records/songs";
import { PHOENIX1_BLUE } from "@/kit/chart/phoenix1";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { formatNumber } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { inkOf } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type Phoenix1BestProps = { p1: Phoenix1Record; onPress: () => void };

/** The viewer's best from the game's previous version, whose scores no longer count. */
export function Phoenix1Best({ p1, onPress }: Phoenix1BestProps) {
  const { theme } = useTheme();
  // Used for the section's title and the grade. The card's border has its colour written out in
  // its style, so a change to `PHOENIX1_BLUE` doesn't reach it.
  const blue = inkOf(theme, PHOENIX1_BLUE);
  // A level in `original_level`, say 20, picks the sentence about the rerated chart; a missing one
  // or 0 picks the general sentence.
  const { score, grade, plate, original_level } = p1;
  return (
    <Section title="PHOENIX 1 · HISTORICAL" color={blue}>
      <Card
        name="Phoenix 1 score card"
        onPress={onPress}
        style={{ borderColor: "rgba(77,163,255,0.45)" }}
      >
        <Row gap="s">
          <Txt kind="title" tabular>
            {formatNumber(score)}
          </Txt>
          {!!grade && (
            <Txt kind="title" color={blue}>
              {getGradeDisplayLabel(grade, score)}
            </Txt>
          )}
          <PlateBadge plate={plate} size="sm" />
        </Row>
        <Txt kind="small" color="textMuted">
          {original_level
            ? `Played as level ${original_level} in Phoenix 1 — this chart was rerated since. Kept for the record, not counted anywhere.`
            : "From the Phoenix 1 era, before scores reset. Kept for the record — not counted anywhere."}
        </Txt>
      </Card>
    </Section>
  );
}
