/*
 * Shows one month as a calendar, with the number of booked blocks on each day and buttons to the
 * months beside it. The card holds no state: the month and its query come from the parent, and the
 * arrows only report the wanted month through `onChange`. When the query has data, its day
 * summaries are indexed by day key and matched to the cells of a month grid that is computed
 * locally. Pressing a day opens the path of that day. The heading, the weekday names and the
 * legend lie outside the query's view, so they stay while a month loads or fails.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { StyleSheet, View } from "react-native";
import type { BookingMonth, BookingMonthDay } from "@/api/records/bookings";
import { venueDayLabel } from "@/lib/time/dates";
import { parseDayKey } from "@/lib/time/days";
import { buildMonthGrid, type GridDay, monthTitle, shiftMonth } from "@/lib/time/months";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { Dot } from "@/ui/Dot";
import { IconButton } from "@/ui/IconButton";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { LoadingState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { WeekHead } from "@/ui/WeekHead";

type MonthCardProps = {
  /**
   * Year and month as in `2026-01`. The grid appends `-01` and parses the result as a day key, so
   * another form would break it.
   */
  month: string;
  /** At the venue. */
  today: string;
  /**
   * Has to belong to `month`. Summaries of another month would match few or no day keys, and days
   * without one are drawn as not open.
   */
  query: UseQueryResult<BookingMonth>;
  onChange: (month: string) => void;
};

/** How much is booked on each day of a month. A day opens its grid. */
export function MonthCard({ month, today, query, onChange }: MonthCardProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Card small>
      <Row justify="space-between">
        <IconButton
          icon="chevron.left"
          label="Previous month"
          onPress={() => onChange(shiftMonth(month, -1))}
        />
        <Txt kind="heading" role="heading" aria-live="polite">
          {monthTitle(month)}
        </Txt>
        <IconButton
          icon="chevron.right"
          label="Next month"
          onPress={() => onChange(shiftMonth(month, 1))}
        />
      </Row>
      <WeekHead names={["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"]} />
      <View style={styles.grid}>
        <QueryView
          query={query}
          errorText="Could not load this month."
          loading={<LoadingState fill />}
          fill
        >
          {({ days }) => {
            // Looked up by key because the summaries and the cells need not line up: the grid also
            // holds days around the month. If `days` is absent the map is simply empty.
            const byDay = new Map(days?.map((summary) => [summary.day, summary]));
            return (
              <View style={styles.week}>
                {buildMonthGrid(parseDayKey(`${month}-01`) as number, today).map((day) => (
                  <DayCell
                    key={day.key}
                    day={day}
                    label={venueDayLabel(day.key, today)}
                    summary={byDay.get(day.key)}
                  />
                ))}
              </View>
            );
          }}
        </QueryView>
      </View>
      <Legend />
    </Card>
  );
}

/**
 * `summary` is missing for days around the month and for days the answer leaves out. `inMonth` is
 * what tells these two cases apart.
 */
type DayCellProps = { day: GridDay; label: string; summary?: BookingMonthDay };

/**
 * Draws one day as a link. "closed" takes the place of the count when the day is blocked, yet the
 * spoken label still names the number of bookings.
 */
function DayCell({ day: { key, inMonth, isToday }, label, summary }: DayCellProps) {
  // Without a summary the count becomes 0 and the other three stay undefined, so they act as false
  // in the conditions below.
  const { bookable, bookings = 0, mine, blocked } = summary ?? {};
  const styles = useThemedStyles(makeStyles);
  // The days around the month come without a summary, and may well be open.
  const isClosed = inMonth && !bookable;
  // Parts that don't apply are false and get filtered out before joining. A day with 3 bookings
  // that isn't bookable is read as its label, "3 booked" and "not open for booking", parted by
  // commas.
  const words = [label, bookings > 0 && `${bookings} booked`, isClosed && "not open for booking"];
  // The conditions inside are turned into booleans with `> 0` and `!!`. A bare 0 would be rendered
  // as text outside a text element, which React Native doesn't allow.
  return (
    <View style={[styles.column, styles.cell]}>
      <Press
        role="link"
        label={words.filter(Boolean).join(", ")}
        onPress={() => openPath(links.bookingDay(key))}
        style={[styles.day, bookable && styles.open, !inMonth && styles.outside]}
      >
        <View style={[styles.number, isToday && styles.today]}>
          <Txt
            kind="small"
            tabular
            weight={isToday ? "800" : undefined}
            color={isToday ? "textOnAccent" : bookable ? "text" : "textDim"}
            maxFontSizeMultiplier={1.2}
          >
            {Number(key.slice(-2))}
          </Txt>
        </View>
        {blocked ? (
          <Txt
            color="danger"
            maxFontSizeMultiplier={1}
            numberOfLines={1}
            ellipsizeMode="clip"
            style={styles.closed}
          >
            closed
          </Txt>
        ) : (
          bookings > 0 && (
            <Row gap="xxs">
              {!!mine && <Dot color="accent" size={5} />}
              <Txt
                kind="caption"
                weight="700"
                tabular
                color={mine ? "accent" : "textDim"}
                maxFontSizeMultiplier={1.2}
              >
                {bookings}
              </Txt>
            </Row>
          )
        )}
      </Press>
    </View>
  );
}

/**
 * The swatch shares the `open` style with the day cells, so a change to that style reaches the
 * legend too. The 3 is a sample of how a count looks, not a value from the data.
 */
function Legend() {
  const styles = useThemedStyles(makeStyles);
  return (
    <Row gap="m" wrap>
      <Row gap="xs">
        <View style={[styles.swatch, styles.open]} />
        <Txt kind="caption" color="textDim">
          open to book
        </Txt>
      </Row>
      <Row gap="xs">
        <Dot color="accent" size={6} />
        <Txt kind="caption" color="textDim">
          your block
        </Txt>
      </Row>
      <Row gap="xs">
        <Txt kind="caption" weight="700" color="textDim">
          3
        </Txt>
        <Txt kind="caption" color="textDim">
          blocks booked
        </Txt>
      </Row>
    </Row>
  );
}

/**
 * Used for the cells and for the least height of the grid, which must agree: six weeks of 50 make
 * 300, the tallest a month can get.
 */
const cellHeight = 50;

/**
 * Seven columns of 14.28% add up to 99.96%, just under the full width, so that the seventh day
 * doesn't wrap into the next row. `day` has a transparent border from the start, and `open` only
 * colours it, so an open day's content isn't shifted.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    week: { flexDirection: "row", flexWrap: "wrap" },
    column: { width: "14.28%" },
    // Nothing below moves while another month loads.
    grid: { minHeight: 6 * cellHeight },
    cell: { height: cellHeight, padding: 1 },
    day: {
      flex: 1,
      alignItems: "center",
      paddingTop: space.xs,
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: "transparent",
    },
    open: { backgroundColor: theme.accentTint, borderColor: theme.accent },
    outside: { opacity: 0.35 },
    number: {
      minWidth: 22,
      height: 22,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
    },
    today: { backgroundColor: theme.accent },
    closed: { fontSize: 8, lineHeight: 14, fontWeight: "800", textTransform: "uppercase" },
    swatch: { width: 12, height: 12, borderRadius: 3, borderWidth: 1 },
  });
