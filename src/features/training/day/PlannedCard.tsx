import { StyleSheet, View } from "react-native";
import type { DayKey, TrainingPlanDay } from "@/api/records/trainingPlans";
import { sessionMeta, statusMeta, toneColor } from "@/kit/plan/vocabulary";
import { Card } from "@/ui/Card";
import { markOf, thin } from "@/ui/colors";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { described } from "@/ui/spoken";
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
  const { ink } = markOf(theme, color);
  const status = statusMeta(record.status);
  return (
    <Card
      eyebrow={["PLANNED", session.note?.toUpperCase()].filter(Boolean).join(" · ")}
      right={
        !!status.label && (
          <View {...described(status.label)}>
            <Pill color={toneColor(status.tone, "textDim")}>
              {`${status.glyph} ${status.label}`}
            </Pill>
          </View>
        )
      }
      style={[styles.card, { borderColor: thin(ink, 0.45), borderLeftColor: ink }]}
    >
      <Row gap="m" align="flex-start">
        <Txt kind="display" aria-hidden>
          {icon}
        </Txt>
        <Column fill gap="xxs">
          <Txt kind="title" color={ink}>
            {session.skipped ? `${label} · skipped` : label}
          </Txt>
          {!!session.text && <Txt>{session.text}</Txt>}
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
