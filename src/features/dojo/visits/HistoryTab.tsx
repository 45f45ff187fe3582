import { t } from "@/i18n/texts";
import { fmtNum } from "@/lib/figures";
import { readTime } from "@/lib/time/instants";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { Txt } from "@/ui/Txt";
import { useNow } from "@/ui/ticker";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { DayVisits } from "./DayVisits";
import { checkinHistoryQuery, type VisitHistory } from "./queries";
import { type CheckinDayGroup, groupCheckinsByDay } from "./visitTimes";

/** The viewer's own visits, and what they add up to. */
export function HistoryTab() {
  const query = usePageQuery(checkinHistoryQuery);
  return (
    <QueryView query={query} errorText="History unavailable.">
      {(history) => <Visits history={history} />}
    </QueryView>
  );
}

const timesAndHours = (times: unknown, hours: unknown) => `${fmtNum(times)} · ${fmtNum(hours, 1)}h`;

const isOpen = ({ sessions }: CheckinDayGroup) =>
  sessions.some(({ checked_out_at }) => Number.isNaN(readTime(checked_out_at)));

function Visits({ history: { stats, checkins } }: { history: VisitHistory }) {
  const now = useNow();
  const today = useDay();
  const days = groupCheckinsByDay(checkins);
  return (
    <Column gap="m">
      <StatGrid>
        <StatTile label="Total sessions" value={fmtNum(stats.total_sessions)} />
        <StatTile label="Total hours" value={fmtNum(stats.total_hours, 1)} />
        <StatTile label="This week" value={timesAndHours(stats.week_sessions, stats.week_hours)} />
        <StatTile
          label="This month"
          value={timesAndHours(stats.month_sessions, stats.month_hours)}
        />
      </StatGrid>
      <Txt kind="eyebrow" color="textDim" role="heading" style={{ textTransform: "uppercase" }}>
        {t("checkin.recentSessions")}
      </Txt>
      {!days.length && <Txt color="textMuted">{t("checkin.noSessions")}</Txt>}
      <InTurn first={6} ready>
        {days.map((day) => (
          <QuietBoundary key={day.dayKey}>
            {/* There are hundreds: only a day that still grows is drawn anew. */}
            <DayVisits day={day} today={today} now={isOpen(day) ? now : 0} />
          </QuietBoundary>
        ))}
      </InTurn>
    </Column>
  );
}
