/*
 * Tells what happened at the venue on a day, sums up a member's own visits, and checks a member
 * out when their phone has been away long enough. The timeline and the history are worked out from
 * the visits at each request. The proximity reports are the part with a memory: a map holds, for
 * each visit, when the phone was first seen away, and a report from nearby wipes that entry.
 */
import type { ProximityReport } from "@/api/groups/checkins";
import type { Checkin, VenueTimelineDay, VenueTimelineEvent } from "@/api/records/venue";
import { addDays, utcMidnight, weekdayOf } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";
import { ukTodayKey } from "@/lib/time/venueClock";
import { caller, type Endpoints, refuse } from "../../call.ts";
import { bylineOf } from "../../world/accounts.ts";
import { kept } from "../../world/kept.ts";
import { pace } from "../../world/pace.ts";
import { hour, minute, serverTime } from "../../world/time.ts";
import { dayFigures, type Stay, staysBetween } from "../../world/venue/attendance.ts";
import { venues, whereabouts } from "../../world/venue/venue.ts";
import { type Visit, visitsOf } from "../../world/venue/visits.ts";

/** Since when a phone has been away from the venue, by its own reports. */
const awayOf = kept(() => new Map<Visit, number>());

/**
 * A visit without an end is measured up to now, so its length grows with each call. Rounding is to
 * the nearest minute: 100 seconds give 2.
 */
const minutesOf = ({ at, until = Date.now() }: Visit) => Math.round((until - at) / minute);

/** Arrivals and departures of one day of the venue's. */
function dayOf(stays: readonly Stay[], day: string): VenueTimelineDay {
  // Arrival and departure are tested against the day separately. A visit from 23:00 to 01:00 gives
  // one event on the first day and the other on the second.
  const events = stays.flatMap(({ visit }): VenueTimelineEvent[] => {
    const { id, member, cabinet, at, until } = visit;
    // The event type is part of the id because one visit can give two events on the same day,
    // which would otherwise share an id.
    const told = (event_type: string, instant: number, session_minutes: number) => ({
      ...bylineOf(member),
      machine_name: cabinet.name,
      active: until === undefined,
      id: `${id}-${event_type}`,
      event_type,
      occurred_at: serverTime(instant),
      session_minutes,
    });
    return [
      ...(ukTodayKey(at) === day ? [told("checkin", at, 0)] : []),
      ...(until && ukTodayKey(until) === day ? [told("checkout", until, minutesOf(visit))] : []),
    ];
  });
  // Minutes come from the stay and not from the visit, whose own length may reach beyond this day.
  const parts = stays.map(({ visit, minutes }) => ({ member: visit.member, minutes }));
  return { today: ukTodayKey(), summary: dayFigures(parts), events };
}

function totalsSince(visits: readonly Visit[], day?: string) {
  // Day keys such as "2026-05-09" sort as text in the order of time, so comparing strings is
  // enough. A visit counts whole on the day it began, even if it ended on the next. Without a day,
  // all visits count.
  const counted = day ? visits.filter(({ at }) => ukTodayKey(at) >= day) : visits;
  const minutes = counted.reduce((sum, visit) => sum + minutesOf(visit), 0);
  return { sessions: counted.length, hours: minutes / 60 };
}

const asCheckin = ({ id, cabinet, at, until }: Visit): Checkin => ({
  id: String(id),
  machine_name: cabinet.name,
  venue_name: venues[0]?.name,
  checked_in_at: serverTime(at),
  checked_out_at: until ? serverTime(until) : null,
});

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** On a map that is flat, which it is for the way home. */
function metresAway({ latitude, longitude }: ProximityReport) {
  // The distance to the north in radians; the one to the east is shrunk by the cosine of the
  // latitude, because meridians draw together towards the poles.
  const north = radians(latitude - whereabouts.venue_latitude);
  const east = radians(longitude - whereabouts.venue_longitude) * Math.cos(radians(latitude));
  // Multiplying by the earth's radius in metres turns the angle into a distance: 0.001 degrees due
  // north is about 111 metres.
  return Math.hypot(north, east) * 6_371_000;
}

/** What happened at the venue, a member's own visits, and whether their phone is still there. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/checkins/timeline/:slug", (c) => {
    caller(c);
    const day = c.req.query("date") ?? ukTodayKey();
    if (utcMidnight(day) === undefined) refuse(400, "That is not a day");
    const isOurs = c.req.param("slug") === venues[0]?.slug;
    // An unknown venue gets a day without stays, in the same shape as a quiet day at this one.
    return c.json(dayOf(isOurs ? staysBetween(world(), day, day) : [], day));
  });

  app.get("/api/checkins/history", (c) => {
    const visits = visitsOf(world()).of(caller(c));
    const today = ukTodayKey();
    const all = totalsSince(visits);
    // Goes back to the start of the week: a weekday of 1 goes back 0 days, 3 goes back 2, and 0
    // goes back 6.
    const week = totalsSince(visits, addDays(today, -((weekdayOf(today) + 6) % 7)));
    // The first eight characters keep year and month: "2026-05-14" becomes "2026-05-01".
    const month = totalsSince(visits, `${today.slice(0, 8)}01`);
    // The list is reversed after map has made a new array, so the visits themselves keep their
    // order.
    return c.json({
      stats: {
        total_sessions: all.sessions,
        total_hours: all.hours,
        week_sessions: week.sessions,
        week_hours: week.hours,
        month_sessions: month.sessions,
        month_hours: month.hours,
      },
      checkins: visits.map(asCheckin).reverse(),
    });
  });

  app.post("/api/checkins/proximity", async (c) => {
    const visits = visitsOf(world());
    const member = caller(c);
    const report = await c.req.json<ProximityReport>();
    const visit = visits.openOf(member);
    if (!visit) return c.json({ checked_in: false });
    const ignored = (reason: string) => c.json({ checked_in: true, tracked: false, reason });
    // A report about another visit than the open one must not end this one, so it is answered but
    // not counted.
    if (String(report.checkin_id) !== String(visit.id)) return ignored("different_checkin");
    // A visit that was opened without a session id takes reports from any session.
    if (visit.clientId && visit.clientId !== report.client_session_id) {
      return ignored("different_client_session");
    }
    const away = awayOf(world());
    // The phone's own uncertainty is added to the radius, so a vague position counts in the
    // member's favour. With a radius of 100 and an accuracy of 30, 130 metres is still near. One
    // such report starts the wait anew.
    if (metresAway(report) <= whereabouts.proximity_radius_m + (report.accuracy ?? 0)) {
      away.delete(visit);
      return c.json({ checked_in: true, tracked: true });
    }
    // By the phone's clock, so that a browser test that turns it on by an hour has been away for one.
    const seen = readTime(report.observed_at);
    // The first report from afar sets the mark and later ones keep it, so the time away is counted
    // from the first.
    const since = away.get(visit) ?? seen;
    away.set(visit, since);
    // The first report never checks anybody out, however short pace makes the hour. At a factor of
    // 1, a phone first seen away at 14:00 is still checked in at 14:59 and is checked out by a
    // report at 15:00.
    if (seen === since || seen - since < hour * pace.factor) {
      return c.json({ checked_in: true, tracked: true });
    }
    visits.checkOut(member);
    return c.json({ checked_in: false });
  });
};
