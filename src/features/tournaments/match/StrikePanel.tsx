import { View } from "react-native";
import { isSameId } from "@/api/address";
import type { TournamentMatchDetail } from "@/api/records/tournaments";
import { ChartRow } from "@/kit/chart/ChartRow";
import { plural } from "@/lib/labels";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { FannedCard } from "./FannedCard";
import { handRow, useCardWidth } from "./hand";
import { playerToStrike, strikeOn, strikesLeft } from "./matchSeries";
import { vetoedBy } from "./matchWords";

type Strike = { song_id: number; player_id: string };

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
  const striker = left > 0 ? playerToStrike(match) : undefined;

  const hand = (match.drawn_songs ?? []).map((chart) => {
    const isRunning = isSameId(running?.song_id, chart.id);
    const strike = strikeOn(match, chart) ?? (isRunning ? running : undefined);
    const isByFirst = isSameId(strike?.player_id, player1_id);
    const { name = "" } = (isByFirst ? player1 : player2) ?? {};
    const press =
      onStrike && striker?.id && !strike
        ? () => onStrike({ song_id: Number(chart.id), player_id: String(striker.id) })
        : undefined;
    return { chart, isStruck: !!strike, name, press };
  });

  return (
    <>
      <View style={handRow}>
        {hand.map(({ chart, isStruck, name, press }, index) => (
          <FannedCard
            key={chart.id}
            song={chart}
            index={index}
            count={hand.length}
            width={width}
            isStruck={isStruck}
            label={isStruck ? vetoedBy(name) : undefined}
            onPress={press}
          />
        ))}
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
      {/* The cards overlap: here everybody around the machine can read them. */}
      <Column gap="m">
        {hand.map(({ chart, isStruck, name }) => (
          <View key={chart.id} style={{ opacity: isStruck ? 0.42 : 1 }}>
            <ChartRow
              size="sm"
              jacketUrl={chart.jacket_url}
              mode={chart.mode}
              level={chart.level}
              title={chart.title}
              titleKind="heading"
              line={
                isStruck
                  ? `Vetoed by ${name || "a player"}`
                  : [chart.mode, chart.level].filter(Boolean).join(" ")
              }
            />
          </View>
        ))}
      </Column>
    </>
  );
}
