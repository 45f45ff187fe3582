/*
 * Offers the tiers a player can vote for and reports the choice through onVote. It stores nothing:
 * the current vote comes in as a prop, and tapping it again sends null, which withdraws it.
 */
import { PickButton } from "@/ui/PickButton";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { tierColor } from "./tiers";

type TierPickerProps = {
  tiers: readonly string[];
  /**
   * Null when the player has no vote.
   */
  vote: string | null;
  /** Players who haven't passed the chart can only withdraw a vote. */
  canVote: boolean;
  onVote: (tier: string | null) => void;
};

export function TierPicker({ tiers, vote, canVote, onVote }: TierPickerProps) {
  // An existing vote is checked first, so a player who has one is told how to withdraw it even
  // when canVote is false. The middle case has no second entry, which leaves hint undefined and
  // the caption out.
  const [label, hint] = vote
    ? ["Your vote", "Tap your pick again to withdraw it."]
    : canVote
      ? ["Where would you put it?"]
      : [
          "Pass it to rate it",
          "Clear this chart first — rating how hard it is to pass is for players who have.",
        ];
  return (
    <Column gap="s">
      <Txt kind="label">{label}</Txt>
      <Row wrap gap="s">
        {tiers.map((tier) => (
          <PickButton
            key={tier}
            label={tier}
            selected={tier === vote}
            color={tierColor(tier)}
            ink="#000"
            disabled={!canVote && tier !== vote}
            onPress={() => onVote(tier === vote ? null : tier)}
          />
        ))}
      </Row>
      {hint && (
        <Txt kind="caption" color="textDim">
          {hint}
        </Txt>
      )}
    </Column>
  );
}
