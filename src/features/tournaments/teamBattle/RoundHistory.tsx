/*
 * Lists the completed rounds of a battle, each with its chart, players, scores and outcome. A row
 * finds its data by going through the sides in order, so names and scores line up with each other.
 * Each row has its own boundary, which keeps a row that fails to render from taking the log down
 * with it. Holding a row voids its round, if the caller passes a handler for that.
 */
import { StyleSheet } from "react-native";
import { isSameId } from "@/api/address";
import type { TeamBattleRound } from "@/api/records/teamBattle";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { formatNumber } from "@/lib/figures";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { roundLabel, selectionOf } from "./battle";
import { inkOfSide, type Side } from "./sides";

type RoundHistoryProps = {
  rounds: readonly TeamBattleRound[];
  sides: readonly Side[];
  /** Only the operator may void a round. */
  onVoid?: (round: TeamBattleRound) => void;
};

/** The games so far, the last one first. */
export function RoundHistory({ rounds, sides, onVoid }: RoundHistoryProps) {
  // The order relies on the rounds arriving oldest first. Neither step changes the array from the
  // props, as both return a new one.
  const completed = rounds.filter(({ status }) => status === "COMPLETED").toReversed();
  // Without a completed round even the section title is left out.
  if (completed.length === 0) return null;
  return (
    <Section title="BATTLE LOG">
      {completed.map((round) => (
        <QuietBoundary key={round.id}>
          <LogRow round={round} sides={sides} onVoid={onVoid} />
        </QuietBoundary>
      ))}
      {onVoid && (
        <Txt kind="caption" color="textDim" align="center">
          Hold a row to void it (admin).
        </Txt>
      )}
    </Section>
  );
}

type LogRowProps = Omit<RoundHistoryProps, "rounds"> & { round: TeamBattleRound };

function LogRow({ round, sides, onVoid }: LogRowProps) {
  const { theme } = useTheme();
  // Built from the sides and not from the round's own list, whose order may differ. A side without
  // a selection stays in the list as undefined, so its place is kept.
  const selections = sides.map(({ team }) => selectionOf(round, team));
  const players = selections.map((selection) => selection?.player?.name || "—");
  // The loose comparison covers null and undefined but lets 0 through, so a score of 0 still shows
  // the line.
  const hasScore = selections.some((selection) => selection?.score != null);
  // The default stands in for a side without a selection, since undefined can't be destructured.
  // That side then shows a dash beside the other's score.
  const scores = selections.map(({ score } = { team_id: "" }) =>
    score == null ? "—" : formatNumber(score),
  );
  // A draw is decided by the result type alone and takes precedence over any winner id.
  const isDraw = round.result_type === "draw";
  // If the id belongs to neither side, the row reads "— WIN" in the muted colour.
  const winner = sides.find(({ team }) => isSameId(team.id, round.winner_team_id));
  // Without onVoid the long press gets no handler at all, in step with the hint below the list,
  // which is hidden too.
  return (
    <Press onLongPress={onVoid && (() => onVoid(round))} style={styles.row}>
      <ChartJacket jacketUrl={round.chart?.jacket_url} size="xs" withBadge={false} fallback=" " />
      <Column fill>
        <Txt kind="caption" weight="700" color="textDim" tabular>
          {roundLabel(round)}
        </Txt>
        <Txt kind="label" numberOfLines={1}>
          {round.chart?.title}
        </Txt>
        <Txt kind="small" color="textMuted" numberOfLines={1}>
          {players.join(" vs ")}
        </Txt>
        {hasScore && (
          <Txt kind="caption" color="textMuted" tabular>
            {scores.join(" · ")}
          </Txt>
        )}
      </Column>
      <Row>
        <Txt
          kind="small"
          weight="900"
          color={!isDraw && winner ? inkOfSide(theme, winner, winner.color) : "textMuted"}
        >
          {isDraw ? "DRAW" : `${winner?.code ?? "—"} WIN`}
        </Txt>
      </Row>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.m, paddingVertical: space.xs },
});
