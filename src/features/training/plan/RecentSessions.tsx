/*
 * Lists recent sessions as rows that open their day, each coloured by the type that was actually
 * played.
 */
import type { RecentSession } from "@/api/records/trainingPlans";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { DayRow } from "./DayRow";
import { recentLine } from "./words";

/**
 * Renders nothing for an empty list. The key takes in the start time because the day alone would
 * clash for two sessions on one day.
 */
export const RecentSessions = ({ sessions }: { sessions: readonly RecentSession[] }) =>
  sessions.length > 0 && (
    <Card eyebrow="RECENT SESSIONS · AS THE PLANNER SEES THEM">
      <Column gap="xs">
        {sessions.map((session) => (
          <QuietBoundary key={`${session.day} ${session.started_at}`}>
            <DayRow day={session.day} type={session.type_actual} text={recentLine(session)} />
          </QuietBoundary>
        ))}
      </Column>
    </Card>
  );
