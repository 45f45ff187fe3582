/*
 * Shows the dealt hand as a fan and lets a card be struck for the player whose turn it is. Whose
 * turn it is and how many strikes are left follow from the match, so the panel keeps no state. A
 * tap sends the chart and the player to the caller, who passes the strike back as running until
 * the match itself holds it.
 */
import { View } from "react-native";
import { isSameId } from "@/api/address";
import type { TournamentMatchDetail } from "@/api/records/tournaments";
import { plural } from "@/lib/labels";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { FannedCard } from "./FannedCard";
import { handRow, useCardWidth } from "./hand";
import { playerToStrike, strikeOn, strikesLeft } from "./matchSeries";
import { vetoedBy } from "./matchWords";

type Strike = { song_id: number; player_id: string };

/**
 * The caller may leave out onStrike: the hand and the turn are still shown, but no card can be
 * pressed.
 */
type StrikePanelProps = {
  match: TournamentMatchDetail;
  /** Missing for whoever only follows the match. */
  onStrike?: (strike: Strike) => void;
  /** On its way to the service. */
  running?: Strike;
};

/** The dealt hand, from which the players strike charts by turns. */
export function StrikePanel({ match, onStrike, running }: StrikePanelProps) {
  const width = useCardWidth();
  const { player1, player2, player1_id } = match;
  const left = strikesLeft(match);
  // Once no strikes are left nobody is to strike, so the remaining cards can't be pressed.
  const striker = left > 0 ? playerToStrike(match) : undefined;
  const hand = match.drawn_songs ?? [];
  return (
    <>
      <View style={handRow}>
        {hand.map((chart, index) => {
          const isRunning = isSameId(running?.song_id, chart.id);
          // A strike the match already holds comes first. The running one fills in until then, so
          // the card looks struck at once and can't be pressed again.
          const strike = strikeOn(match, chart) ?? (isRunning ? running : undefined);
          // Tells whose name goes on the struck card. It matters just where there is a strike, as
          // the label is left out otherwise.
          const isByFirst = isSameId(strike?.player_id, player1_id);
          return (
            <FannedCard
              key={chart.id}
              song={chart}
              index={index}
              count={hand.length}
              width={width}
              isStruck={!!strike}
              label={strike && vetoedBy((isByFirst ? player1 : player2)?.name)}
              onPress={
                onStrike && striker?.id && !strike
                  ? () => onStrike({ song_id: Number(chart.id), player_id: String(striker.id) })
                  : undefined
              }
            />
          );
        })}
      </View>
      <Column gap="xs" aria-live="polite">
        <Txt kind="title" align="center">
          {left > 0 ? `${striker?.name || "Player"} — strike a chart` : "Vetoes done"}
        </Txt>
        <Txt color="textMuted" align="center">
          {left > 0
            ? `${onStrike ? "Tap the card to veto it · " : ""}${plural(left, "veto", "vetoes")} left`
            : "Setting the play order…"}
        </Txt>
      </Column>
    </>
  );
}
