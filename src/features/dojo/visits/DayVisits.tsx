import { memo } from "react";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import {
  type CheckinDayGroup,
  formatDayLabel,
  formatMinutes,
  sessionMinutes,
  sessionWindow,
  totalMinutes,
} from "./visitTimes";

type DayVisitsProps = { day: CheckinDayGroup; today: string; now: number };

/** One day of the history. */
export const DayVisits = memo(function DayVisits({ day, today, now }: DayVisitsProps) {
  const { dayKey, sessions } = day;
  const count = sessions.length > 1 ? `${sessions.length} visits · ` : "";
  return (
    <Card small>
      <Row gap="s" justify="space-between">
        <Txt kind="label">{formatDayLabel(dayKey, today)}</Txt>
        <Txt kind="small" color="textMuted" tabular>
          {count + formatMinutes(totalMinutes(sessions, now))}
        </Txt>
      </Row>
      {sessions.map((visit) => (
        <Row key={visit.id} gap="m">
          <Column fill>
            <Txt kind="small" tabular numberOfLines={1}>
              {sessionWindow(visit)}
            </Txt>
            <Txt kind="caption" color="textDim" numberOfLines={1}>
              {[visit.machine_name, visit.venue_name].filter(Boolean).join(" · ")}
            </Txt>
          </Column>
          <Txt kind="label" tabular color={visit.checked_out_at ? "text" : "accent"}>
            {formatMinutes(sessionMinutes(visit, now))}
          </Txt>
        </Row>
      ))}
    </Card>
  );
});
