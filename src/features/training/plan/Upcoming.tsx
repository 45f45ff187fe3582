/*
 * Lists the coming days of the plan as rows in one card, each behind its own boundary, and gives
 * false, which React draws as nothing, for an empty list.
 */
import type { PlanDayEntry } from "@/api/records/trainingPlans";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { DayRow } from "./DayRow";

export const Upcoming = ({ days }: { days: readonly PlanDayEntry[] }) =>
  days.length > 0 && (
    <Card eyebrow="COMING UP">
      <Column gap="xs">
        {days.map(({ day, type, text }) => (
          <QuietBoundary key={day}>
            <DayRow day={day} type={type} text={text} />
          </QuietBoundary>
        ))}
      </Column>
    </Card>
  );
