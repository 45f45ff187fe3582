import type {
  VenueActivityDay,
  VenueActivityMember,
  VenueVisit,
} from "@/api/records/venueActivity";
import { plural } from "@/lib/labels";
import { sum } from "@/lib/numbers";
import { weekdayNames, writtenDay } from "@/lib/time/dates";
import { addDays, weekdayOf } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";
import { ukClock, ukTodayKey, ukWallToInstant } from "@/lib/time/venueClock";

const lengths = { "7d": 7, "30d": 30, "90d": 90, year: 365 };

export type RangeChoice = keyof typeof lengths;

/** That many days of the venue's, of which today is the last. */
export function rangeFor(choice: RangeChoice, today = ukTodayKey()) {
  return { choice, from: addDays(today, 1 - lengths[choice]), to: today };
}

export type ActivityRange = ReturnType<typeof rangeFor>;

/** "14 Jun", or "14 Jun 2025" in another year. */
export const dateLabel = (day: string, today = ukTodayKey()) =>
  writtenDay(day, day.slice(0, 4) !== today.slice(0, 4)) ?? day;

/** For the choice of a day, newest first. */
export function dayOptions(days: readonly VenueActivityDay[], today = ukTodayKey()) {
  return days
    .map(({ day, sessions }) => {
      const visits = plural(sessions, "visit");
      return {
        value: day,
        label: `${weekdayNames[weekdayOf(day)]} ${dateLabel(day, today)} · ${visits}`,
      };
    })
    .reverse();
}

/** Keeps a chosen day as long as the range has it. Otherwise it is the latest on which something happened. */
export function settleDay(days: readonly VenueActivityDay[] = [], chosen = "") {
  if (!days.length || days.some(({ day }) => day === chosen)) return chosen;
  const busy = days.filter(({ sessions, bookings }) => sessions > 0 || bookings > 0);
  return (busy.at(-1) ?? days.at(-1))?.day ?? chosen;
}

/** "23:05" at the venue. */
export const clockAt = (time: string | null | undefined) => ukClock(readTime(time)) || "—";

// Each of thousands of visits and events is held against the day's ends: to name its own day would take far longer.
const endsOf = (day: string) => [ukWallToInstant(day, 0, 0), ukWallToInstant(day, 24, 0)] as const;

/** One past midnight belongs to both days, an open one to each day until today. */
export function visitsOn(day: string, visits: readonly VenueVisit[], now = Date.now()) {
  const [start, end] = endsOf(day);
  return visits.filter(({ checked_in_at, checked_out_at }) => {
    const left = checked_out_at ? readTime(checked_out_at) : now;
    return readTime(checked_in_at) < end && !(left < start);
  });
}

/** Latest first. */
export function eventsOn<Event extends { occurred_at: string }>(
  day: string,
  events: readonly Event[],
) {
  const [start, end] = endsOf(day);
  return events
    .map((event) => ({ event, at: readTime(event.occurred_at) }))
    .filter(({ at }) => at >= start && at < end)
    .sort((a, b) => b.at - a.at)
    .map(({ event }) => event);
}

const measures = {
  visitors: (day: VenueActivityDay) => day.visitors,
  time: (day: VenueActivityDay) => day.total_minutes / 60,
  plays: (day: VenueActivityDay) => day.inferred_plays,
};

export type TrendMetric = keyof typeof measures;

/** The points of a line over the days, with its facts. */
export function trendOf(days: readonly VenueActivityDay[], metric: TrendMetric) {
  const values = days.map(measures[metric]);
  const last = days.length - 1;
  return {
    values,
    top: Math.max(1, ...values),
    total: sum(values),
    activeDays: values.filter((value) => value > 0).length,
    /** The places of the first, the middle and the last day. */
    named: [...new Set([0, Math.floor(last / 2), last])],
  };
}

type MemberOrder = {
  label: string;
  heading: string;
  figure: (member: VenueActivityMember) => number;
  /** Among equals. */
  tie: (member: VenueActivityMember) => number;
};

const minutes = ({ total_minutes }: VenueActivityMember) => total_minutes;
const visits = (member: VenueActivityMember) => member.visits;

export const memberOrders = {
  time: { label: "Time", heading: "Attendance by member", figure: minutes, tie: visits },
  plays: {
    label: "Plays",
    heading: "Recorded plays by member",
    figure: ({ inferred_plays }) => inferred_plays,
    tie: minutes,
  },
  visits: { label: "Visits", heading: "Visits by member", figure: visits, tie: minutes },
} satisfies Record<string, MemberOrder>;

export type MemberSort = keyof typeof memberOrders;

export function sortMembers(members: readonly VenueActivityMember[], by: MemberSort) {
  const { figure, tie } = memberOrders[by];
  return [...members].sort((a, b) => figure(b) - figure(a) || tie(b) - tie(a));
}

/** By a part of the name, which may be typed with its "@". */
export function findMembers(members: readonly VenueActivityMember[], search: string) {
  const term = search.trim().replace(/^@/, "").toLowerCase();
  return term ? members.filter(({ username }) => username.toLowerCase().includes(term)) : members;
}
