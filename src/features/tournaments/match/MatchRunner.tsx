/*
 * Runs a match from the deal to the result, choosing the panels by its status. PENDING shows the
 * deck, DRAWING and VETOING the hand to strike from, READY the score table with its controls, and
 * COMPLETED the table with the final result. All changes go through one step, whose pending input
 * tells which part is busy and whose error is shown below the table. Those who aren't
 * administrators see the same stages, but get no callbacks to act with.
 */
import { useNavigation } from "expo-router";
import { StyleSheet } from "react-native";
import type { TournamentMatchDetail } from "@/api/records/tournaments";
import { Felt } from "@/kit/cards/Felt";
import { VersusPlate } from "@/kit/cards/VersusPlate";
import { errorText } from "@/lib/errors";
import { isAdmin } from "@/shell/access";
import { links } from "@/shell/links";
import { returnTo } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Notice } from "@/ui/states";
import { DealPanel } from "./DealPanel";
import { FinalResult } from "./FinalResult";
import {
  bestOfFor,
  computeSeries,
  recordedScores,
  resultOf,
  type ScoreSide,
  type TypedScores,
} from "./matchSeries";
import { matchSubtitle } from "./matchWords";
import { useStep } from "./queries";
import { ScorePanel } from "./ScorePanel";
import { SeriesTable } from "./SeriesTable";
import { StrikePanel } from "./StrikePanel";

type MatchRunnerProps = {
  id: string;
  match: TournamentMatchDetail;
  /**
   * Held by the caller together with onType; this component just reads the scores and reports
   * changes.
   */
  typed: TypedScores;
  onType: (chart: string, side: ScoreSide, text: string) => void;
};

export function MatchRunner({ id, match, typed, onType }: MatchRunnerProps) {
  const { user } = useAuth();
  const navigation = useNavigation();
  const step = useStep(id);
  const { status, tournament_id } = match;
  const runs = isAdmin(user);
  // The input of the step under way, or undefined. Its kind lets the strike and result panels
  // react to their own step, while the deck is busy during any.
  const running = step.isPending ? step.input : undefined;
  // Once completed, the recorded scores replace whatever was typed, so the table agrees with the
  // stored result.
  const scores = status === "COMPLETED" ? recordedScores(match) : typed;
  // Plate, table and submitted result all use this one series, so the wins on show are those that
  // are sent.
  const series = computeSeries(match, scores);

  // Does nothing for a match without a tournament.
  const backToTournament = () => tournament_id && returnTo(links.tournament(tournament_id));
  const submit = () =>
    step.write({ kind: "result", result: resultOf(match, series) }, () => {
      // The user may have gone elsewhere while the result was being written. Navigating then would
      // pull them away from the screen they are on.
      if (navigation.isFocused()) backToTournament();
    });

  // The strike panel needs drawn songs as well as the right status. Their length is turned into a
  // boolean, because a bare 0 would be rendered as text outside a text element, which React Native
  // rejects.
  return (
    <>
      <Felt style={styles.table}>
        <VersusPlate
          player1={match.player1}
          player2={match.player2}
          p1Wins={series.p1Wins}
          p2Wins={series.p2Wins}
          bestOf={bestOfFor(match)}
          subtitle={matchSubtitle(match)}
        />
        {status === "PENDING" && (
          <DealPanel
            match={match}
            onDeal={runs ? () => step.write({ kind: "draw" }) : undefined}
            busy={!!running}
          />
        )}
        {(status === "DRAWING" || status === "VETOING") && !!match.drawn_songs?.length && (
          <StrikePanel
            match={match}
            onStrike={runs ? (strike) => step.write({ kind: "strike", ...strike }) : undefined}
            running={running?.kind === "strike" ? running : undefined}
          />
        )}
        {(status === "READY" || status === "COMPLETED") && series.rows.length > 0 && (
          <Column rests={running?.kind === "result"}>
            <SeriesTable
              match={match}
              rows={series.rows}
              scores={scores}
              onType={runs && status === "READY" ? onType : undefined}
            />
          </Column>
        )}
      </Felt>
      {step.error && <Notice text={errorText(step.error, "Could not update the match.")} />}
      {status === "READY" && runs && (
        <ScorePanel
          match={match}
          series={series}
          onTiebreak={() => step.write({ kind: "tiebreak" })}
          onSubmit={submit}
          running={running?.kind}
        />
      )}
      {status === "COMPLETED" && <FinalResult match={match} onBack={backToTournament} />}
    </>
  );
}

/**
 * The negative side margin and the padding of the same size cancel out, so the felt reaches the
 * edges while its content stays in line with the rest of the screen.
 */
const styles = StyleSheet.create({
  table: {
    // Up to the header and both sides.
    marginTop: -space.m,
    marginHorizontal: -space.l,
    paddingHorizontal: space.l,
    paddingVertical: space.xl,
    gap: space.xl,
    // The control that deals is pulled beyond its edge.
    overflow: "visible",
  },
});
