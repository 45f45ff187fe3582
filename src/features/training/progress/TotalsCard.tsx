import { fmtMinutes } from "@/kit/plan/vocabulary";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import type { Week } from "./progress";

export function TotalsCard({ weeks }: { weeks: readonly Week[] }) {
  const sum = (figure: "sessions" | "plays" | "clears" | "minutes") =>
    weeks.reduce((total, week) => total + week[figure], 0);
  return (
    <Card eyebrow="SO FAR">
      <Row gap="xs" align="flex-start">
        <Stat label="Sessions" value={String(sum("sessions"))} />
        <Stat label="Plays" value={String(sum("plays"))} />
        <Stat label="Clears" value={String(sum("clears"))} />
        <Stat label="Time" value={fmtMinutes(sum("minutes"))} />
      </Row>
    </Card>
  );
}
