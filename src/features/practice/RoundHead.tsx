/*
 * Draws a round as a card that can be pressed, with its name, a played count and a progress bar.
 * Whether it is open is decided by the parent: a press only reports the round's key, and the
 * charts themselves are separate blocks of the list.
 */
import type { B1gOneRound } from "@/api/records/practice";
import { percentOf } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { ProgressBar } from "@/ui/ProgressBar";
import { Column, Row } from "@/ui/Row";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";

type RoundHeadProps = {
  round: B1gOneRound;
  /**
   * Turns the arrow, and together with isEmpty decides about the note: a closed round doesn't say
   * that it has no matches.
   */
  isOpen: boolean;
  /** It has no songs yet. */
  isEmpty: boolean;
  onToggle: (roundKey: string) => void;
};

/** Opens and closes a round. Its counts are those of the whole round, whatever the filter. */
export function RoundHead({ round, isOpen, isEmpty, onToggle }: RoundHeadProps) {
  const { key, name, field, format, summary } = round;
  const { played, charts } = summary;
  // Field and format are joined by a dot only when both are there. The fraction is drawn in two
  // texts, so it gets a description in words: 3/12 becomes "3 of 12 played".
  return (
    <Card expanded={isOpen} onPress={() => onToggle(key)}>
      <Row gap="s">
        <Column fill>
          <Txt kind="heading">{name}</Txt>
          <Txt kind="small" color="textMuted">
            {[field, format].filter(Boolean).join(" · ")}
          </Txt>
        </Column>
        <Txt {...described(`${played} of ${charts} played`)} kind="label" tabular>
          {played}
          <Txt kind="small" color="textDim">
            /{charts}
          </Txt>
        </Txt>
        <IconSymbol name={isOpen ? "chevron.up" : "chevron.down"} color="textDim" />
      </Row>
      <ProgressBar value={percentOf(played, charts)} max={100} height={4} />
      {isOpen && isEmpty && (
        <Txt kind="small" color="textMuted">
          No songs match this filter.
        </Txt>
      )}
    </Card>
  );
}
