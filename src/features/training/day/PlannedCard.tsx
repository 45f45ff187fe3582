import { StyleSheet } from "react-native";
import type { DayKey, TrainingPlanDay } from "@/api/records/trainingPlans";
import { sessionMeta, statusMeta, toneColor } from "@/kit/plan/vocabulary";
import { Card } from "@/ui/Card";
import { markOf, thin } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { typeName } from "./day";
import { SessionActions } from "./SessionActions";

type PlannedCardProps = { day: DayKey; record: TrainingPlanDay };

/** What the plan asks for on a day, and how that can be changed. */
export function PlannedCard({ day, record }: PlannedCardProps) {
  const { theme } = useTheme();
  const { plan_id, session } = record;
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
  const { label, color, icon, blurb } = sessionMeta(session.type);
  const status = statusMeta(record.status);
  return (
    <Card
      eyebrow={["PLANNED", session.note?.toUpperCase()].filter(Boolean).join(" · ")}
      right={
        !!status.label && (
          <Txt
            kind="small"
            weight="700"
            color={markOf(theme, toneColor(status.tone, "textDim")).ink}
          >
            {`${status.glyph} ${status.label}`}
          </Txt>
        )
      }
      style={[styles.card, { borderColor: thin(color, 0.45), borderLeftColor: color }]}
    >
      <Row gap="m" align="flex-start">
        <Txt kind="display" aria-hidden>
          {icon}
        </Txt>
        <Column fill gap="xxs">
          <Txt kind="title" color={markOf(theme, color).ink}>
            {session.skipped ? `${label} · skipped` : label}
          </Txt>
          <Txt>{session.text}</Txt>
          {!!session.swapped_from && (
            <Txt kind="small" color="textMuted">
              {`Swapped from ${typeName(session.swapped_from)}`}
            </Txt>
          )}
          <Txt kind="small" color="textDim">
            {blurb}
          </Txt>
        </Column>
      </Row>
      {!!plan_id && <SessionActions planId={plan_id} day={day} session={session} />}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { borderLeftWidth: 3 } });
