/*
 * Draws one month as a grid of day cells under the weekday names, with up to two round event
 * pictures in a cell. The events are first grouped by day key; then the days of the grid are
 * walked, and each looks up its own group. The month, the events and the selected one belong to
 * the caller, and presses go back to it through callbacks. DayCell draws the date and, if it was
 * given a handler, takes presses for the day as a whole, while EventAvatar takes those for a
 * single event.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import { type CalendarEvent, eventTint, groupEventsByDay } from "@/lib/time/eventDays";
import { buildMonthGrid, type GridDay } from "@/lib/time/months";
import { Picture } from "@/platform/Picture";
import { Card } from "@/ui/Card";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import { brand, type Theme } from "@/ui/themes";
import { useDay } from "@/ui/useDay";
import { WeekHead } from "@/ui/WeekHead";

/**
 * Further events of a day are counted, not drawn: with five, the cell shows two pictures and "+3".
 */
const shownPerDay = 2;
/**
 * Width and height of a picture. The count uses it as its least width, so that it can grow with
 * its digits.
 */
const avatarSize = 20;

type EventCalendarProps<E extends CalendarEvent> = {
  /** Any instant of the month to show. */
  monthDate: number;
  events: readonly E[];
  /**
   * Compared with each drawn event's id. An event that is hidden behind the count has no picture
   * that could carry the ring.
   */
  selectedEventId?: string;
  onPressEvent: (event: E) => void;
  /**
   * Gets all events of the day, also those behind the count, and an empty list for a day without
   * any. If it is left out, the days themselves can't be pressed, but their pictures still can.
   */
  onPressDay?: (dayKey: string, events: E[]) => void;
};

/** A month that shows each day's events as small round pictures. */
export function EventCalendar<E extends CalendarEvent>(props: EventCalendarProps<E>) {
  const { monthDate, events, selectedEventId, onPressEvent, onPressDay } = props;
  const styles = useThemedStyles(makeStyles);
  // Handed to the grid builder, as the days of the grid carry the isToday by which DayCell marks
  // one of them.
  const today = useDay();
  const byDay = groupEventsByDay(events);
  return (
    <Card padded={false} style={styles.card}>
      <WeekHead names={["MON", "TUE", "WED", "THU", "FRI", "SAT", "SUN"]} />
      <View style={styles.week}>
        {buildMonthGrid(monthDate, today).map((day) => {
          // A day without events has no entry in the map.
          const ofDay = byDay.get(day.key) ?? [];
          // Three events are the first to crowd a day: the pictures then overlap a little and the
          // count "+1" follows them.
          const isCrowded = ofDay.length > shownPerDay;
          return (
            <DayCell
              key={day.key}
              day={day}
              onPress={onPressDay && (() => onPressDay(day.key, ofDay))}
            >
              {ofDay.slice(0, shownPerDay).map((event) => (
                <QuietBoundary key={event.id}>
                  <EventAvatar
                    event={event}
                    selected={event.id === selectedEventId}
                    isCrowded={isCrowded}
                    onPress={() => onPressEvent(event)}
                  />
                </QuietBoundary>
              ))}
              {isCrowded && (
                <View style={[styles.round, styles.crowded, styles.more]}>
                  <Txt color="textMuted" maxFontSizeMultiplier={1.3} style={styles.letter}>
                    +{ofDay.length - shownPerDay}
                  </Txt>
                </View>
              )}
            </DayCell>
          );
        })}
      </View>
    </Card>
  );
}

type DayCellProps = { day: GridDay; onPress?: () => void; children: ReactNode };

/**
 * Today's look wins over that of a day outside the month: the number gets the accent colours and
 * isn't faded, even when today belongs to a neighbouring month.
 */
function DayCell({ day, onPress, children }: DayCellProps) {
  const styles = useThemedStyles(makeStyles);
  const content = (
    <>
      <View style={[styles.number, day.isToday && styles.today]}>
        <Txt
          kind="small"
          tabular
          weight={day.isToday ? "800" : undefined}
          color={day.isToday ? "textOnAccent" : day.inMonth ? "textMuted" : "textDim"}
          maxFontSizeMultiplier={1.3}
          style={!day.inMonth && !day.isToday && styles.outside}
        >
          {new Date(day.date).getDate()}
        </Txt>
      </View>
      <Row>{children}</Row>
    </>
  );
  const cell = [styles.column, styles.day];
  // Without a handler the cell is a plain view, so it gives no pressed feedback and doesn't pose
  // as something to press.
  if (!onPress) return <View style={cell}>{content}</View>;
  return (
    <Pressable onPress={onPress} style={({ pressed }) => [cell, pressed && styles.pressed]}>
      {content}
    </Pressable>
  );
}

type EventAvatarProps = {
  event: CalendarEvent;
  selected: boolean;
  isCrowded: boolean;
  onPress: () => void;
};

function EventAvatar({ event, selected, isCrowded, onPress }: EventAvatarProps) {
  const styles = useThemedStyles(makeStyles);
  // Without a picture the title's first character stands in. Spreading the title splits it by code
  // points, so an emoji made of a surrogate pair isn't cut in half; an empty title leaves just the
  // tinted circle.
  const picture = fullImageUrl(event.cover_thumb);
  return (
    <Press
      label={event.title}
      hitSlop={{ top: space.m, bottom: space.m, right: space.xs }}
      onPress={onPress}
      style={[
        styles.round,
        styles.avatar,
        isCrowded && styles.crowded,
        { backgroundColor: eventTint(event.id) },
        selected && styles.selected,
      ]}
    >
      {picture ? (
        <Picture source={picture} style={styles.picture} />
      ) : (
        <Txt color={brand.black} maxFontSizeMultiplier={1.3} style={styles.letter}>
          {[...event.title][0]?.toUpperCase()}
        </Txt>
      )}
    </Press>
  );
}

/**
 * Seven columns of 14.28% make 99.96% of the width, so the seventh still fits before the row
 * wraps. Where styles are combined, the later one wins: "selected" has to follow "round" to
 * replace its thin border in the card's colour.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: { paddingVertical: space.s },
    week: { flexDirection: "row", flexWrap: "wrap" },
    column: { width: "14.28%" },
    day: { minHeight: 56, alignItems: "center", gap: space.xxs, paddingVertical: space.xs },
    pressed: { backgroundColor: theme.accentTint },
    number: {
      width: 24,
      height: 24,
      borderRadius: radius.full,
      alignItems: "center",
      justifyContent: "center",
    },
    today: { backgroundColor: theme.accent },
    outside: { opacity: 0.45 },
    round: {
      minWidth: avatarSize,
      height: avatarSize,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.card,
      alignItems: "center",
      justifyContent: "center",
      overflow: "hidden",
    },
    avatar: { width: avatarSize },
    // On a small phone two pictures and the count are wider than a day.
    crowded: { marginHorizontal: -3 },
    selected: { borderWidth: 2, borderColor: theme.accent },
    more: { paddingHorizontal: space.xxs, backgroundColor: theme.bg },
    picture: { width: "100%", height: "100%" },
    letter: { fontSize: 10, lineHeight: 13, fontWeight: "900" },
  });
