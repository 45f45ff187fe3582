/*
 * Works out who came to the venue in a range of days and what they played, and lets each
 * administrator switch their alerts. The analytics start from the stays in the range: small
 * helpers reduce these to times, plays and rankings, and analyticsOf puts the results together
 * with bookings and with whoever is present now. Days and hours follow the UK clock throughout,
 * and days are compared as text keys. Minutes stay exact until the answer is built, where they are
 * rounded.
 */
import type { VenueTimelineEvent } from "@/api/records/venue";
import type {
  DojoActivityAnalytics,
  VenueActivityDay,
  VenueActivityMember,
} from "@/api/records/venueActivity";
import { sum } from "@/lib/numbers";
import { addDays, utcMidnight } from "@/lib/time/days";
import { ukClock, ukTodayKey } from "@/lib/time/venueClock";
import { type Call, caller, type Endpoints, refuse } from "../../call.ts";
import { bylineOf } from "../../world/accounts.ts";
import { day as dayMs, minute, serverTime } from "../../world/time.ts";
import { accessOf } from "../../world/venue/access.ts";
import { accessAlerts, alertsOf, floorAlerts } from "../../world/venue/alerts.ts";
import { dayFigures, type Stay, staysBetween } from "../../world/venue/attendance.ts";
import { bookingsOf } from "../../world/venue/bookings.ts";
import { cabinets, venues } from "../../world/venue/venue.ts";
import { type Visit, visitsOf } from "../../world/venue/visits.ts";
import type { World } from "../../world/world.ts";
import { atVenue } from "./venueAccess.ts";

type Played = Stay["plays"][number];

/**
 * Takes the hour from the front of the clock time, so 09:30 gives 9.
 */
const hourOf = (at: number) => Number(ukClock(at).slice(0, 2));

const timeOf = (stays: readonly Stay[]) => sum(stays.map(({ minutes }) => minutes));

const playsOf = (stays: readonly Stay[]) => stays.flatMap(({ plays }) => plays);

/**
 * Objects count as the same only if they are the same reference, so members and players have to
 * come from one world without being copied.
 */
const countOf = <T>(list: readonly T[]) => new Set(list).size;

function medianOf(values: readonly number[]) {
  const sorted = [...values].sort((a, b) => a - b);
  // Picks one middle value for an odd count and two for an even one: 5 values give index 2, 4
  // values give indexes 1 and 2. The sum is then divided by how many were picked. An empty list
  // picks none and gives 0.
  const middle = sorted.slice((sorted.length - 1) >> 1, (sorted.length >> 1) + 1);
  return sum(middle) / (middle.length || 1);
}

/** The most played first, each with the first of its plays. */
const ranked = (plays: readonly Played[], keyOf: (play: Played) => unknown) =>
  [...Map.groupBy(plays, keyOf).values()]
    .sort((a, b) => b.length - a.length)
    .map((all) => ({
      chart: (all[0] as Played).chart,
      plays: all.length,
      players: countOf(all.map(({ player }) => player)),
    }));

/**
 * Mode and level are joined into one text because Map.groupBy would treat two equal objects as
 * different keys. Charts of the same level but different modes stay apart.
 */
const levelsOf = (plays: readonly Played[]) =>
  ranked(plays, ({ chart }) => `${chart.mode} ${chart.level}`).map(({ chart, plays }) => ({
    mode: chart.mode,
    level: chart.level,
    plays,
  }));

/**
 * Needs at least one stay, and all of them by the same member, since the name comes from the
 * first. The grouping in analyticsOf ensures both.
 */
function memberRow(stays: readonly Stay[]): VenueActivityMember {
  const { member } = (stays[0] as Stay).visit;
  const plays = playsOf(stays);
  const minutes = timeOf(stays);
  const playsIn = (mode: string) => plays.filter(({ chart }) => chart.mode === mode).length;
  const [single_plays, double_plays, coop_plays] = [
    playsIn("Single"),
    playsIn("Double"),
    playsIn("CoOp"),
  ];
  // Several visits on one day count as one day. Without any minutes the hourly rate is 0 instead
  // of a division by zero; 30 plays in 90 minutes make 20 an hour. Plays in none of the three
  // modes end up in other_plays, so the four counts add up to the total.
  return {
    ...bylineOf(member),
    visits: stays.length,
    days: countOf(stays.flatMap(({ days }) => days.map(({ day }) => day))),
    total_minutes: Math.round(minutes),
    avg_session_minutes: Math.round(minutes / stays.length),
    inferred_plays: plays.length,
    plays_per_hour: minutes && (plays.length * 60) / minutes,
    single_plays,
    double_plays,
    coop_plays,
    other_plays: plays.length - single_plays - double_plays - coop_plays,
    top_levels: levelsOf(plays).slice(0, 6),
  };
}

/**
 * A visit without an end is still going on and is measured up to now, so its length grows from one
 * request to the next.
 */
const lengthOf = ({ at, until = Date.now() }: Visit) => Math.round((until - at) / minute);

const visitFacts = (visit: Visit) => ({
  ...bylineOf(visit.member),
  machine_name: visit.cabinet.name,
  session_minutes: lengthOf(visit),
  active: visit.until === undefined,
});

/**
 * Gives a check-in, and a check-out once the visit has ended. The event type in the id keeps the
 * two apart. The numeric time is there for filtering and sorting and is removed before the answer
 * is sent.
 */
const eventsOf = (visit: Visit): (VenueTimelineEvent & { at: number })[] =>
  [
    { event_type: "checkin", at: visit.at },
    { event_type: "checkout", at: visit.until },
  ].flatMap(({ event_type, at }) =>
    at === undefined
      ? []
      : {
          ...visitFacts(visit),
          id: `${visit.id}-${event_type}`,
          event_type,
          at,
          occurred_at: serverTime(at),
        },
  );

/** Those that took a cabinet, whether or not their member has come. */
function bookedDays(world: World, stays: readonly Stay[]) {
  const { all, statusOf } = bookingsOf(world);
  // Member and UK day together form a key. A booking therefore counts as attended if its member
  // came at any time that day, not just at the booked hour.
  const arrivals = new Set(stays.map(({ visit }) => `${visit.member.id} ${ukTodayKey(visit.at)}`));
  // Cancelled bookings and those still merely booked are left out. The filter makes a new array,
  // so sorting it doesn't reorder the world's bookings.
  return all
    .filter((booking) => !["cancelled", "late_cancelled", "booked"].includes(statusOf(booking)))
    .sort((a, b) => a.start - b.start)
    .map(({ id, member, start }) => {
      const pass_date = ukTodayKey(start);
      return {
        id,
        pass_date,
        username: member.username,
        avatar: member.avatar,
        plan_name: accessOf(world).of(member).subscription?.planName ?? "Dojo member",
        attended: arrivals.has(`${member.id} ${pass_date}`),
      };
    });
}

function analyticsOf(world: World, from: string, to: string): DojoActivityAnalytics {
  // Text comparison is enough for YYYY-MM-DD keys. Both ends belong to the range.
  const isAsked = (day: string) => day >= from && day <= to;
  const stays = staysBetween(world, from, to);
  const plays = playsOf(stays);
  // A visit can run past midnight, so one of its two events may lie outside the range even though
  // the stay belongs to it. Events are therefore checked by their own day.
  const events = stays
    .flatMap(({ visit }) => eventsOf(visit))
    .filter(({ at }) => isAsked(ukTodayKey(at)))
    .sort((a, b) => a.at - b.at);
  const bookings = bookedDays(world, stays).filter(({ pass_date }) => isAsked(pass_date));
  // Whoever is checked in at this moment, whatever range was asked for.
  const present = visitsOf(world).present();

  // Cuts the stays into their days, so that a visit over midnight adds to both. Each part is given
  // its member, which it would otherwise lose on leaving the stay.
  const parts = Map.groupBy(
    stays.flatMap(({ visit, days }) => days.map((each) => ({ ...each, member: visit.member }))),
    ({ day }) => day,
  );
  const playsOn = Map.groupBy(plays, ({ day }) => day);
  const by_day: VenueActivityDay[] = [];
  // Goes through the calendar and not through the groups, so days on which nobody came get a row
  // as well.
  for (let day = from; day <= to; day = addDays(day, 1)) {
    by_day.push({
      day,
      ...dayFigures(parts.get(day) ?? []),
      inferred_plays: playsOn.get(day)?.length ?? 0,
      bookings: bookings.filter(({ pass_date }) => pass_date === day).length,
    });
  }

  const arrivals = events
    .filter(({ event_type }) => event_type === "checkin")
    .map(({ at }) => hourOf(at));
  const playHours = plays.map(({ at }) => hourOf(at));
  const minutes = timeOf(stays);
  // Sorted by number of plays. The answer regroups them by mode, the most played mode first, and
  // sorts each mode's levels upwards.
  const levels = levelsOf(plays);
  const by_mode = ranked(plays, ({ chart }) => chart.mode).map(({ chart: { mode }, plays }) => ({
    mode,
    plays,
  }));
  return {
    venue: venues[0] as { name: string },
    range: { from, to },
    summary: {
      unique_visitors: countOf(stays.map(({ visit }) => visit.member)),
      sessions: stays.length,
      total_minutes: Math.round(minutes),
      average_session_minutes: Math.round(minutes / (stays.length || 1)),
      median_session_minutes: Math.round(medianOf(stays.map(({ minutes }) => minutes))),
      inferred_plays: plays.length,
      active_now: present.length,
    },
    by_day,
    by_hour: Array.from({ length: 24 }, (_, hour) => ({
      hour,
      checkins: arrivals.filter((each) => each === hour).length,
      inferred_plays: playHours.filter((each) => each === hour).length,
    })),
    members: [...Map.groupBy(stays, ({ visit }) => visit.member).values()]
      .map(memberRow)
      .sort((a, b) => b.total_minutes - a.total_minutes),
    sessions: stays.map(({ visit }) => ({
      ...visitFacts(visit),
      id: String(visit.id),
      checked_in_at: serverTime(visit.at),
      checked_out_at: visit.until ? serverTime(visit.until) : null,
    })),
    bookings,
    events: events.map(({ at, ...event }) => event),
    live: {
      machines: cabinets.map((cabinet) => {
        // Cabinets are matched by reference. The outer loop covers all of them, so an empty one is
        // listed with a count of 0.
        const there = present.filter((visit) => visit.cabinet === cabinet);
        return {
          id: cabinet.id,
          name: cabinet.name,
          active_count: there.length,
          active_users: there.map(({ member }) => ({ user_id: member.id, avatar: member.avatar })),
        };
      }),
    },
    attribution: {
      label: "Recorded while checked in",
      caveat:
        "A play counts if the venue's cabinets recorded it while its player was checked in. Plays without a visit are left out.",
    },
    by_mode,
    by_level: by_mode.flatMap(({ mode }) =>
      levels.filter((each) => each.mode === mode).sort((a, b) => a.level - b.level),
    ),
    top_songs: ranked(plays, ({ chart }) => chart.song)
      .slice(0, 25)
      .map(({ chart, ...counts }) => ({ title: chart.song.title, ...counts })),
    top_charts: ranked(plays, ({ chart }) => chart)
      .slice(0, 25)
      .map(({ chart: { song, mode, level }, ...counts }) => ({
        title: song.title,
        mode,
        level,
        ...counts,
      })),
  };
}

/** Who comes to the venue and what they play there, and what of it each administrator is told. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/checkins/dojo/:slug/analytics", (c) => {
    atVenue(c);
    const { from = "", to = "" } = c.req.query();
    // An unreadable or missing day becomes NaN, which fails both comparisons below, so the negated
    // test refuses it along with reversed ranges. The same day twice gives 0 and is allowed. The
    // longest difference is 365, which is 366 days with both ends, and this also limits the loop
    // over the days.
    const length = ((utcMidnight(to) ?? Number.NaN) - (utcMidnight(from) ?? Number.NaN)) / dayMs;
    if (!(length >= 0 && length < 366))
      refuse(400, "Ask for up to a year, from one day to another");
    return c.json(analyticsOf(world(), from, to));
  });

  // Both addresses read and write the same settings of the calling administrator, but each shows
  // and accepts just the alerts among its own switches.
  for (const [path, switches] of [
    ["/api/checkins/notifications/:slug", floorAlerts],
    ["/api/venue-access/notifications/:slug", accessAlerts],
  ] as const) {
    const answer = (c: Call) => {
      const alerts = Object.entries(alertsOf(world()).of(caller(c)));
      return c.json(Object.fromEntries(alerts.filter(([kind]) => kind in switches)));
    };
    app.get(path, (c) => {
      atVenue(c);
      return answer(c);
    });
    app.put(path, async (c) => {
      atVenue(c);
      const changes = await c.req.json<object>();
      // All changes are checked before the first is stored, so a request with one bad entry
      // changes nothing.
      for (const [kind, isOn] of Object.entries(changes)) {
        if (!(kind in switches) || typeof isOn !== "boolean") refuse(400, `No such alert: ${kind}`);
      }
      alertsOf(world()).change(caller(c), changes);
      return answer(c);
    });
  }
};
