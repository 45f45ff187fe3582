/*
 * Adds up sessions, plays, clears and minutes over the weeks it is given and shows the sums side
 * by side. The caller decides which weeks count.
 */
import { fmtMinutes } from "@/kit/plan/vocabulary";
import { sum } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import type { Week } from "./progress";

export function TotalsCard({ weeks }: { weeks: readonly Week[] }) {
  // The names are spelled out so that only numeric fields of a week can be summed.
  const total = (figure: "sessions" | "plays" | "clears" | "minutes") =>
    sum(weeks.map((week) => week[figure]));
  return (
    <Card eyebrow="SO FAR">
      <Row gap="xs" align="flex-start">
        <Stat label="SESSIONS" value={total("sessions")} />
        <Stat label="PLAYS" value={total("plays")} />
        <Stat label="CLEARS" value={total("clears")} />
        <Stat label="TIME" value={fmtMinutes(total("minutes"))} />
      </Row>
    </Card>
  );
}
