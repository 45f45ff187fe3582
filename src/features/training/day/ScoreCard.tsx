/*
 * Shows how the day went against the plan: the overall score with its note, then a row for each
 * part of it. It draws nothing while there is no adherence record, no session, or a skipped one. A
 * rest day shows the overall score alone, since the parts concern plays.
 */
import { StyleSheet } from "react-native";
import type { TrainingPlanDay } from "@/api/records/trainingPlans";
import { scoreColor, scoreToPct } from "@/kit/plan/vocabulary";
import { Card } from "@/ui/Card";
import { markOf } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { ScoreRow } from "./ScoreRow";

/** How well the plays of a day met what was planned, once there is something to tell. */
export function ScoreCard({ record }: { record: TrainingPlanDay }) {
  const { theme } = useTheme();
  const { adherence, session, status } = record;
  if (!adherence || !session || session.skipped) return null;
  // A day that is still to come or under way has no final score, so the card stays away even if
  // the record carries adherence.
  if (status === "upcoming" || status === "today") return null;
  // `volume` is the part score that fills the bar, while `volume_ratio` appears only in the hint.
  // Without a ratio the hint is empty, and ScoreRow leaves it out.
  const { score, note, volume, volume_ratio, band, mode, grade } = adherence;
  return (
    <Card eyebrow="HOW THE DAY SCORED">
      <Row gap="m">
        <Txt kind="display" tabular color={markOf(theme, scoreColor(score, "text")).ink}>
          {scoreToPct(score)}
        </Txt>
        <Txt color="textMuted" style={styles.note}>
          {note}
        </Txt>
      </Row>
      {session.type !== "rest" && (
        <>
          <ScoreRow
            label="Volume"
            value={volume}
            hint={volume_ratio == null ? "" : `${scoreToPct(volume_ratio)} of the time planned`}
          />
          <ScoreRow label="Band" value={band} hint="plays in the right level band" />
          <ScoreRow label="Mode" value={mode} hint="singles or doubles as planned" />
          <ScoreRow label="Grade" value={grade} hint="clears meeting the target" />
        </>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ note: { flex: 1 } });
