/*
 * Draws one day of the viewer's visits as a card: a heading with the day's name and total, then a
 * row for each visit. The lengths come from visitTimes and are worked out anew on each drawing,
 * with `now` standing in as the end of a visit that has none.
 */
import { memo } from "react";
import type { Checkin } from "@/api/records/venue";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import {
  type CheckinDayGroup,
  formatDayLabel,
  formatMinutes,
  sessionMinutes,
  sessionWindow,
  totalMinutes,
} from "./visitTimes";

export type DayVisitsProps = {
  day: CheckinDayGroup;
  today: string;
  /** Counts while somebody is there. */
  now?: number;
};

/** One day of the history. */
export const DayVisits = memo(function DayVisits({ day, today, now = 0 }: DayVisitsProps) {
  // `now` matters only to an open visit. Left at 0, such a visit would come out negative, be held
  // at zero and show a dash, so a day with an open visit needs a real clock.
  const { dayKey, sessions } = day;
  const name = formatDayLabel(dayKey, today);
  const count = sessions.length > 1 ? `${sessions.length} visits · ` : "";
  // Two visits of 59 and 60 minutes give "2 visits · 1h 59m"; a single visit shows its length
  // without a count.
  const total = count + formatMinutes(totalMinutes(sessions, now));
  return (
    <Card small>
      <Row gap="s" justify="space-between" {...spoken(`${name}: ${total}`)}>
        <Txt kind="label">{name}</Txt>
        <Txt kind="small" color="textMuted" tabular>
          {total}
        </Txt>
      </Row>
      {sessions.map((visit) => (
        <VisitRow key={visit.id} visit={visit} now={now} />
      ))}
    </Card>
  );
});

function VisitRow({ visit, now }: { visit: Checkin; now: number }) {
  const times = sessionWindow(visit);
  const place = [visit.machine_name, visit.venue_name].filter(Boolean).join(" · ");
  const length = formatMinutes(sessionMinutes(visit, now));
  return (
    <Row gap="m" {...spoken([times.replace("→", "–"), place, length].join(", "))}>
      <Column fill>
        <Txt kind="small" tabular numberOfLines={1}>
          {times}
        </Txt>
        <Txt kind="caption" color="textDim" numberOfLines={1}>
          {place}
        </Txt>
      </Column>
      <Txt kind="label" tabular color={visit.checked_out_at ? "text" : "accent"}>
        {length}
      </Txt>
    </Row>
  );
}
