/*
 * Shows what the plan holds for a day and the ways to change it. The session's type gives the
 * colour and the blurb, SessionHead draws its name and text, and SessionActions is added when
 * there is a plan to change. A day without a session gets a short explanation instead.
 */
import { StyleSheet } from "react-native";
import type { DayKey, TrainingPlanDay } from "@/api/records/trainingPlans";
import { sessionMeta, typeName } from "@/kit/plan/vocabulary";
import { Card } from "@/ui/Card";
import { markOf, thin } from "@/ui/colors";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { SessionActions } from "./SessionActions";
import { SessionHead } from "./SessionHead";
import { StatusPill } from "./StatusPill";

type PlannedCardProps = { day: DayKey; record: TrainingPlanDay };

/** What the plan asks for on a day, and how that can be changed. */
export function PlannedCard({ day, record }: PlannedCardProps) {
  const { theme } = useTheme();
  const { plan_id, session } = record;
  // Two cases end up here, told apart by `plan_id`: a plan that does not cover this day, or no
  // plan at all.
  if (!session) {
    return (
      <Card eyebrow="NOT IN THE PLAN">
        <Txt color="textMuted">
          {plan_id
            ? "This day is outside the plan."
            : "No active plan. Build one from the Training page."}
        </Txt>
      </Card>
    );
  }
  const { color, blurb } = sessionMeta(session.type);
  // One ink colours the whole border: full strength on the left edge, thinned on the others.
  const { ink } = markOf(theme, color);
  // Empty parts are dropped before joining, so a note "taper" gives "PLANNED · TAPER" and no note
  // gives "PLANNED" without a stray dot.
  return (
    <Card
      eyebrow={["PLANNED", session.note?.toUpperCase()].filter(Boolean).join(" · ")}
      right={<StatusPill status={record.status} />}
      style={[styles.card, { borderColor: thin(ink, 0.45), borderLeftColor: ink }]}
    >
      <SessionHead session={session} nameKind="title">
        {!!session.swapped_from && (
          <Txt kind="small" color="textMuted">
            {`Swapped from ${typeName(session.swapped_from)}`}
          </Txt>
        )}
        <Txt kind="small" color="textDim">
          {blurb}
        </Txt>
      </SessionHead>
      {!!plan_id && <SessionActions planId={plan_id} day={day} session={session} />}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { borderLeftWidth: 3 } });
