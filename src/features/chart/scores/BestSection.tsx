/*
 * Puts the viewer's best play under a section title, or a muted line when `best` is null or
 * undefined. It ties the play to the press handler, so the card below can report a press without
 * arguments.
 */
import type { ChartPlayRecord } from "@/api/records/songs";
import { Card } from "@/ui/Card";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { PersonalBest } from "./PersonalBest";

type BestSectionProps = {
  best: ChartPlayRecord | null | undefined;
  onScorePress: (best: ChartPlayRecord) => void;
  /**
   * Handed on as it is: without it the card has no replay button.
   */
  onReplayPress?: () => void;
};

/** The viewer's best clear, if they have ever passed the chart. */
export function BestSection({ best, onScorePress, onReplayPress }: BestSectionProps) {
  return (
    <Section title="YOUR BEST">
      {best ? (
        <PersonalBest
          best={best}
          onScorePress={() => onScorePress(best)}
          onReplayPress={onReplayPress}
        />
      ) : (
        <Card>
          <Txt color="textMuted">No clears yet</Txt>
        </Card>
      )}
    </Section>
  );
}
