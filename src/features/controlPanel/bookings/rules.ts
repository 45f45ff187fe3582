/*
 * Holds the panel's reasoning apart from its screens: labels for times and bookings, the texts
 * around no-shows, the checks of both forms, and the view as it looks after a write. Times arrive
 * as server strings, are parsed to instants and shown by London's clocks; a block's form goes the
 * opposite way. The functions work on what they are given and return new values, so a cached view
 * can be passed in without being altered.
 */
import { type Id, isSameId } from "@/api/address";
import type { BlockInput } from "@/api/groups/venueBookings";
import type {
  BookingsAdminView,
  ClearedNoShows,
  NoShowStanding,
} from "@/api/records/adminBookings";
import type { BookingBlock, BookingSettings, CabinetBooking } from "@/api/records/bookings";
import { BOOKING_STATUS_LABELS } from "@/kit/venue/bookings";
import { plural } from "@/lib/labels";
import { venueDayLabel } from "@/lib/time/dates";
import { parseDayKey } from "@/lib/time/days";
import { parseServerTime, toServerTime } from "@/lib/time/instants";
import { ukClock, ukRange, ukTodayKey, ukWallToInstant } from "@/lib/time/venueClock";

type Times = { starts_at: string; ends_at: string };

const clocks = ({ starts_at, ends_at }: Times) =>
  ukRange(parseServerTime(starts_at), parseServerTime(ends_at));

/** "Tue 4 Mar 18:00–19:30" */
export const whenOf = (booking: CabinetBooking) =>
  `${venueDayLabel(booking.day)} ${clocks(booking)}`;

export const nameOf = ({ user }: CabinetBooking) => user?.username || "Member";

/**
 * Only the first ten characters count, so a bare day and a day with a time both work.
 */
export const dayOfTime = (time: string) => venueDayLabel(time.slice(0, 10));

/**
 * A status without a label is shown as it came. Object.hasOwn keeps inherited names such as
 * "toString" from being taken for labels.
 */
export const statusLabel = (status: string) =>
  Object.hasOwn(BOOKING_STATUS_LABELS, status)
    ? BOOKING_STATUS_LABELS[status as keyof typeof BOOKING_STATUS_LABELS].label
    : status;

/**
 * Both are open states: "completed", "cancelled" and "no_show" are settled.
 */
export const isComing = ({ status }: CabinetBooking) =>
  status === "booked" || status === "checked_in";

/** What ends now is still to come. The last week is shown from its end. */
export function splitBookings(bookings: readonly CabinetBooking[], now: number) {
  const isUpcoming = ({ ends_at }: CabinetBooking) => parseServerTime(ends_at) >= now;
  // The filter makes a new array, so reverse() leaves the caller's list in its order.
  return {
    upcoming: bookings.filter(isUpcoming),
    past: bookings.filter((booking) => !isUpcoming(booking)).reverse(),
  };
}

/** What speaks for the member having been there. */
export function attendanceText({ attendance }: CabinetBooking) {
  // No record at all gives no text, unlike an empty record, which reads as nothing synced yet.
  if (!attendance) return "";
  const { plays = 0, checkin_at } = attendance;
  const came = checkin_at && ukClock(parseServerTime(checkin_at));
  // Plays come first, and the check-in is added to them if there was one: "2 plays synced during
  // it, checked in 18:40".
  if (plays > 0) {
    return `${plural(plays, "play")} synced during it${came ? `, checked in ${came}` : ""}`;
  }
  return came ? `Checked in ${came}` : "Nothing synced from that time yet";
}

/**
 * A missing or unreadable count adds 0 rather than turning the whole sum into NaN.
 */
export const strikesIn = (standings: readonly NoShowStanding[]) =>
  standings.reduce((sum, { strikes }) => sum + (Number(strikes) || 0), 0);

export const pausedIn = (standings: readonly NoShowStanding[]) =>
  standings.filter(({ paused_until }) => paused_until).length;

export function noShowRules(settings: BookingSettings) {
  const { no_show_limit, no_show_window_days, no_show_grace_minutes, pause_days } = settings;
  const missed = `A no-show is a booking with no check-in ${no_show_grace_minutes} minutes after its start.`;
  // A limit of 0 switches pauses off, so the sentence about them is left out and only the meaning
  // of a no-show remains.
  if (!no_show_limit) return `Pauses are off; no-shows are still counted here. ${missed}`;
  const limit = no_show_limit === 1 ? "One no-show" : `${no_show_limit} no-shows`;
  return (
    `${limit} in ${no_show_window_days} days pause booking for ${pause_days} days. ${missed} ` +
    "Members often play without checking in, so synced plays during each booking are shown as evidence."
  );
}

/** The question before one member's no-shows are cleared, or everyone's. */
export function clearQuestion(standings: readonly NoShowStanding[], one?: NoShowStanding) {
  // The title and message are a fixed pair, as a deed's question takes them.
  if (one) {
    const { username = "Member", strikes, paused_until } = one;
    const cleared = plural(strikes, "no-show") + (paused_until ? " and the pause" : "");
    return [
      `Clear ${username}’s no-shows?`,
      `${cleared}. ${username} can book straight away and is told.`,
    ] as const;
  }
  // With strikes of 2 and 1 and one pause this reads "3 no-shows across 2 members, lifting 1
  // pause". Without pauses that part is dropped.
  const pauses = pausedIn(standings);
  return [
    "Clear every no-show?",
    `${plural(strikesIn(standings), "no-show")} across ${plural(standings.length, "member")}` +
      `${pauses ? `, lifting ${plural(pauses, "pause")}` : ""}. Bookings with synced plays or a ` +
      "check-in become played; the rest are excused. Each member is told.",
  ] as const;
}

/** An answer without a count is one that was lost. The list shows by itself what was done. */
export function clearedText({ cleared, attended = 0, excused = 0, members }: ClearedNoShows) {
  // Has to come before the next test, which would take a missing count for zero.
  if (cleared === undefined) return "";
  if (!cleared) return "Nothing to clear.";
  // Without a list of members the plural is used.
  const told = members?.length === 1 ? "The member has" : "Each member has";
  return (
    `Cleared ${plural(cleared, "no-show")}: ${attended} marked as played from synced plays or a ` +
    `check-in, ${excused} excused. ${told} been told.`
  );
}

/** The panel's lists once these no-shows count no more. Without an outcome, each is judged by what speaks for it. */
export function withoutNoShows(
  view: BookingsAdminView,
  settled: readonly CabinetBooking[],
  outcome?: { attended: boolean; pausedUntil?: string | null },
): BookingsAdminView {
  // By id, as the same booking stands in the week's list and in a standing as two objects.
  const isSettled = ({ id }: CabinetBooking) => settled.some((each) => isSameId(each.id, id));
  return {
    ...view,
    bookings: view.bookings.map((each) => {
      if (!isSettled(each)) return each;
      // A given outcome holds for all settled bookings. Otherwise each one's own attendance
      // decides, and a booking without any becomes cancelled.
      const { attended } = outcome ?? each.attendance ?? {};
      return { ...each, status: attended ? "completed" : "cancelled" };
    }),
    no_shows: view.no_shows.flatMap((standing) => {
      // Strikes go down by as many bookings as leave this standing: 3 strikes with one booking
      // settled leave 2.
      const bookings = standing.bookings.filter((each) => !isSettled(each));
      const gone = standing.bookings.length - bookings.length;
      // A member who isn't concerned keeps the same object, and the pause with it.
      if (!gone) return standing;
      const strikes = standing.strikes - gone;
      // The pause isn't worked out here but taken from the outcome; without one it is dropped. At
      // 0 strikes the empty array makes flatMap leave the member out.
      return strikes > 0
        ? { ...standing, bookings, strikes, paused_until: outcome?.pausedUntil }
        : [];
    }),
  };
}

/** The fields of the no-show rules: their label, their name in a refusal, and what they may hold. */
export const ruleFields = [
  ["no_show_grace_minutes", "Check-in grace (minutes)", "Check-in grace", 5, 60],
  ["no_show_limit", "Strikes to pause (0 = off)", "Strikes to pause", 0, 10],
  ["no_show_window_days", "Counted over (days)", "The strike window", 1, 90],
  ["pause_days", "Pause length (days)", "The pause length", 1, 60],
] as const;

/**
 * Just key and label, which is what the settings card reads.
 */
export const windowFields = [
  ["advance_days", "Days ahead"],
  ["open_hour", "Opens at (hour, UK)"],
] as const;

/** Why these rules can't be saved. */
export function checkRules(form: Record<(typeof ruleFields)[number][0], string>) {
  // Stops at the first field that is out of range, so the order of ruleFields decides which
  // refusal is seen.
  for (const [key, , name, least, most] of ruleFields) {
    // Empty text gives 0, which passes only where 0 is allowed. "7.5" and letters fail the test
    // for a whole number.
    const value = Number(form[key].trim());
    if (!Number.isInteger(value) || value < least || value > most) {
      return `${name} must be a whole number from ${least} to ${most}.`;
    }
  }
  return undefined;
}

/** Hours and minutes of "9", "09" or "21:05". 24 is the end of the day. */
export function parseClock(text: string) {
  // One or two digits for the hour, and exactly two for the minutes if there are any, so "9:5" and
  // "10.30" don't match.
  const match = /^(\d{1,2})(?::(\d\d))?$/.exec(text.trim());
  // "21:05" gives 21 and 5, and "9" gives 9 and 0. Without a match the hour is NaN, but the next
  // line then returns undefined.
  const [hour, minute] = [Number(match?.[1]), Number(match?.[2] ?? 0)];
  return match && hour <= 24 && minute <= 59 ? ([hour, minute] as const) : undefined;
}

/**
 * As typed and chosen, all as text. The cabinet is an id or the word "all".
 */
export type BlockForm = { day: string; from: string; to: string; cabinet: string; reason: string };

/** As the service gave it. One that is gone must not turn into "all". */
const idOf = (cabinet: string, machines: readonly { id: Id }[]) =>
  machines.find(({ id }) => isSameId(id, cabinet))?.id ?? cabinet;

/** By the venue's clocks, wherever the phone is. Nothing for a form that lacks its day or a time. */
export function blockBody(
  form: BlockForm,
  machines: readonly { id: Id }[],
): BlockInput | undefined {
  // Midnight gives [0, 0], which is still truthy, so the test below catches only times that
  // couldn't be read.
  const [from, to] = [parseClock(form.from), parseClock(form.to)];
  if (parseDayKey(form.day) === undefined || !from || !to) return undefined;
  return {
    machine_id: form.cabinet === "all" ? null : idOf(form.cabinet, machines),
    starts_at: toServerTime(ukWallToInstant(form.day, ...from)),
    ends_at: toServerTime(ukWallToInstant(form.day, ...to)),
    reason: form.reason.trim(),
  };
}

/** Which cabinet is blocked, and when. */
export function blockSpan(block: BookingBlock, machines: BookingsAdminView["machines"]) {
  const { machine_id } = block;
  // No machine means the block closes both. One that isn't in the list, or has no name, is just
  // called "Cabinet".
  const cabinet = machine_id
    ? machines.find(({ id }) => isSameId(id, machine_id))?.name || "Cabinet"
    : "Both cabinets";
  // The day is taken from the start by London's calendar. A block from "2026-07-13 23:30:00"
  // belongs to the 14th.
  return `${cabinet} · ${venueDayLabel(ukTodayKey(parseServerTime(block.starts_at)))} ${clocks(block)}`;
}
