import type { Checkin } from "@/api/records/venue";
import { durationLabel } from "@/lib/time/ages";
import { dateFormat, englishDay, timeOfDay, weekdayNames } from "@/lib/time/dates";
import { addDays, dayKeyOf, parseDayKey, utcMidnight, weekdayOf } from "@/lib/time/days";
import { minuteMs, readTime } from "@/lib/time/instants";

export type CheckinDayGroup = {
  /** On the phone's calendar. */
  dayKey: string;
  /** Earliest first. */
  sessions: Checkin[];
};

/** A dash for a visit that has only begun. */
export const formatMinutes = (minutes: number) => (minutes > 0 ? durationLabel(minutes) : "—");

/** An open visit lasts until now. */
export function sessionMinutes({ checked_in_at, checked_out_at }: Checkin, now: number) {
  const end = readTime(checked_out_at);
  const length = (Number.isNaN(end) ? now : end) - readTime(checked_in_at);
  return Math.max(0, Math.round(length / minuteMs) || 0);
}

export const totalMinutes = (visits: readonly Checkin[], now: number) =>
  visits.reduce((sum, visit) => sum + sessionMinutes(visit, now), 0);

/** Newest day first. A visit belongs to the day on which it began, also after midnight. */
export function groupCheckinsByDay(checkins: readonly Checkin[]) {
  const days = new Map<string, CheckinDayGroup>();
  const begun = checkins
    .map((visit) => ({ visit, at: readTime(visit.checked_in_at) }))
    .filter(({ at }) => !Number.isNaN(at))
    .sort((a, b) => a.at - b.at);
  for (const { visit, at } of begun) {
    const dayKey = dayKeyOf(at);
    const day = days.get(dayKey) ?? { dayKey, sessions: [] };
    day.sessions.push(visit);
    days.set(dayKey, day);
  }
  return [...days.values()].reverse();
}

export function sessionWindow({ checked_in_at, checked_out_at }: Checkin) {
  return `${timeOfDay(readTime(checked_in_at))} → ${timeOfDay(readTime(checked_out_at)) || "still here"}`;
}

const inYear = dateFormat({ weekday: "short", day: "numeric", month: "short" });
const withYear = dateFormat({ weekday: "short", day: "numeric", month: "short", year: "numeric" });

/** A day on the phone's calendar, in its language. */
export function formatDayLabel(dayKey: string, today: string) {
  if (dayKey === today) return "Today";
  if (dayKey === addDays(today, -1)) return "Yesterday";
  const format = dayKey.slice(0, 4) === today.slice(0, 4) ? inYear : withYear;
  return format(parseDayKey(dayKey) ?? Number.NaN) || dayKey;
}

/** A day on the venue's calendar: "Today · Thu 24 Dec". */
export function dayTitle(day: string, today: string) {
  const named = `${weekdayNames[weekdayOf(day)]} ${englishDay(utcMidnight(day) ?? Number.NaN)}`;
  if (day === today) return `Today · ${named}`;
  return day.slice(0, 4) === today.slice(0, 4) ? named : `${named} ${day.slice(0, 4)}`;
}
