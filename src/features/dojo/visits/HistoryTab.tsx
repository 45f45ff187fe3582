/*
 * Shows the viewer's visit history: four figures on top, then a card for each day, newest first.
 * The figures are the service's own sums and aren't added up from the list below them. The list is
 * grouped by day here, and only days with an open visit are given a ticking clock.
 */
import { t } from "@/i18n/texts";
import { fmtNum } from "@/lib/figures";
import { findNumber } from "@/lib/numbers";
import { readTime } from "@/lib/time/instants";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { Txt } from "@/ui/Txt";
import { useNow } from "@/ui/ticker";
import { Unhurried } from "@/ui/Unhurried";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { DayVisits, type DayVisitsProps } from "./DayVisits";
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

/** The service may send its sums as text. */
const total = (value: unknown, decimals?: number) => fmtNum(findNumber(value), decimals);

/**
 * Sessions and hours in one tile, joined by a dot; the hours are formatted with one decimal.
 */
const timesAndHours = (times: unknown, hours: unknown) => `${total(times)} · ${total(hours, 1)}h`;

/**
 * The same test by which sessionMinutes falls back to `now`: a missing or unreadable end counts as
 * open. The two must agree, or a day would be measured by a clock it hasn't been given.
 */
const isOpen = ({ sessions }: CheckinDayGroup) =>
  sessions.some(({ checked_out_at }) => Number.isNaN(readTime(checked_out_at)));

/** Still grows. It has a clock of its own, so that the others rest. */
const OpenDay = (props: DayVisitsProps) => <DayVisits {...props} now={useNow()} />;

function Visits({ history: { stats, checkins } }: { history: VisitHistory }) {
  // When the day changes, the cards get a new `today`, and yesterday's "Today" is renamed.
  const today = useDay();
  const days = groupCheckinsByDay(checkins);
  return (
    <Column gap="m">
      <StatGrid>
        <StatTile label="Total sessions" value={total(stats.total_sessions)} />
        <StatTile label="Total hours" value={total(stats.total_hours, 1)} />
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
      {/* There may be hundreds, all drawn anew after a visit. */}
      <Unhurried>
        <InTurn first={6}>
          {days.map((day) => {
            // Once the last open visit of a day has ended, the day changes from OpenDay to
            // DayVisits. React mounts the card anew then, although its key stays the same, and the
            // ticking stops.
            const Day = isOpen(day) ? OpenDay : DayVisits;
            return <Day key={day.dayKey} day={day} today={today} />;
          })}
        </InTurn>
      </Unhurried>
    </Column>
  );
}
