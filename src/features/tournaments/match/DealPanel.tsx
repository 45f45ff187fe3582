/*
 * Fills the table before any chart is drawn: five faded card backs in a fan, and below them either
 * the control that deals or a line that says who is being waited for. Which of the two appears
 * depends on whether onDeal is given, so the caller decides who may deal.
 */
import { View } from "react-native";
import type { TournamentMatchDetail } from "@/api/records/tournaments";
import { CardBack } from "@/kit/cards/CardBack";
import { isGauntlet } from "@/kit/tournament/matchFacts";
import { Txt } from "@/ui/Txt";
import { handRow, overlap, placeInHand, useCardWidth } from "./hand";
import { bestOfFor } from "./matchSeries";
import { PullToDeal } from "./PullToDeal";

type DealPanelProps = {
  match: TournamentMatchDetail;
  /** Missing for whoever only follows the match. */
  onDeal?: () => void;
  /**
   * Passed on to the pull control while a step of the match is being written.
   */
  busy: boolean;
};

/** The charts are still in the deck. */
export function DealPanel({ match, onDeal, busy }: DealPanelProps) {
  const width = useCardWidth();
  // Affects the wording alone: a gauntlet match that is a best of 1 says "the chart", others say
  // "5 charts". The fan has five backs in both cases.
  const isSingleChart = isGauntlet(match) && bestOfFor(match) === 1;
  return (
    <>
      <View style={[handRow, { opacity: 0.5 }]}>
        {[0, 1, 2, 3, 4].map((place) => (
          <View
            key={place}
            style={{
              marginHorizontal: -overlap,
              transform: [{ rotate: `${placeInHand(place, 5).turn}deg` }],
            }}
          >
            <CardBack size={width} />
          </View>
        ))}
      </View>
      {onDeal ? (
        <PullToDeal
          label={`Pull to draw ${isSingleChart ? "the chart" : "5 charts"}`}
          hint="HOLD AND DRAG DOWN"
          onDeal={onDeal}
          busy={busy}
        />
      ) : (
        <Txt color="textMuted" align="center">
          Waiting for an administrator to deal.
        </Txt>
      )}
    </>
  );
}
