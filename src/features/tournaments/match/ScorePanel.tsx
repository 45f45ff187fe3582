/*
 * Offers the next step once the scores have been computed into a series. A level series that needs
 * a tiebreaker gets a card with the standing and the pull control. The submit button is there in
 * either case, but stays disabled until the series has a winner. The panel decides nothing itself:
 * both actions go to the caller.
 */
import { StyleSheet } from "react-native";
import type { TournamentMatchDetail } from "@/api/records/tournaments";
import { LiveTag } from "@/kit/cards/LiveTag";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import type { Series } from "./matchSeries";
import { submitLabel, tiebreakText } from "./matchWords";
import { PullToDeal } from "./PullToDeal";
import type { Step } from "./queries";

type ScorePanelProps = {
  match: TournamentMatchDetail;
  series: Series;
  onTiebreak: () => void;
  onSubmit: () => void;
  /**
   * The kind of step under way, if there is one. Whichever it is, it blocks both controls, so that
   * a tiebreaker can't be drawn while a result is being sent. Just "result" makes the submit
   * button itself look busy.
   */
  running?: Step["kind"];
};

/** What follows from the scores: another chart, or the result. */
export function ScorePanel(props: ScorePanelProps) {
  const { match, series, onTiebreak, onSubmit, running } = props;
  return (
    <>
      {series.needsTiebreak && (
        <Card style={styles.pullable}>
          <Row gap="m" justify="space-between">
            <LiveTag label="DEADLOCKED" />
            <Txt kind="title" color="accent" tabular>
              {series.p1Wins}–{series.p2Wins}
            </Txt>
          </Row>
          <Txt color="textMuted">{tiebreakText(match, series)}</Txt>
          <PullToDeal
            label="Pull to draw the tiebreaker"
            hint="HOLD AND DRAG DOWN"
            onDeal={onTiebreak}
            busy={!!running}
          />
        </Card>
      )}
      <Button
        large
        label={submitLabel(match, series)}
        disabled={!series.winner || !!running}
        busy={running === "result"}
        onPress={onSubmit}
      />
    </>
  );
}

// Over the button below, when the control that deals is pulled down.
const styles = StyleSheet.create({ pullable: { overflow: "visible", zIndex: 1 } });
