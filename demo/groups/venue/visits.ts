import type { ProximityReport } from "@/api/groups/checkins";
import type { Checkin, VenueTimelineDay, VenueTimelineEvent } from "@/api/records/venue";
import { addDays, utcMidnight, weekdayOf } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";
import { ukTodayKey, ukWallToInstant } from "@/lib/time/venueClock";
import { caller, type Endpoints, refuse } from "../../call.ts";
import { kept } from "../../world/kept.ts";
import { pace } from "../../world/pace.ts";
import { hour, minute, serverTime } from "../../world/time.ts";
import { venues, whereabouts } from "../../world/venue/venue.ts";
import { type Visit, visitsOf } from "../../world/venue/visits.ts";

/** Since when a phone has been away from the venue, by its own reports. */
const awayOf = kept(() => new Map<Visit, number>());

const minutesOf = ({ at, until = Date.now() }: Visit) => Math.round((until - at) / minute);

/** Arrivals and departures of one day of the venue's. */
function dayOf(visits: readonly Visit[], day: string): VenueTimelineDay {
  const from = ukWallToInstant(day, 0, 0);
  const to = ukWallToInstant(day, 24, 0);
  const isInside = (at = to) => at >= from && at < to;
  const there = visits.filter(({ at, until = Date.now() }) => at < to && until >= from);
  const time = there.reduce(
    (sum, { at, until = Date.now() }) => sum + Math.min(until, to) - Math.max(at, from),
    0,
  );
  const events = there.flatMap((visit): VenueTimelineEvent[] => {
    const { id, member, cabinet, at, until } = visit;
    const event = {
      user_id: member.id,
      username: member.username,
      avatar: member.avatar,
      machine_name: cabinet.name,
      active: until === undefined,
    };
    const told = (event_type: string, instant: number, session_minutes: number) => ({
      ...event,
      id: `${id}-${event_type}`,
      event_type,
      occurred_at: serverTime(instant),
      session_minutes,
    });
    return [
      ...(isInside(at) ? [told("checkin", at, 0)] : []),
      ...(until && isInside(until) ? [told("checkout", until, minutesOf(visit))] : []),
    ];
  });
  return {
    today: ukTodayKey(),
    summary: {
      visitors: new Set(there.map(({ member }) => member)).size,
      sessions: there.length,
      total_minutes: Math.round(time / minute),
    },
    events,
  };
}

function totalsSince(visits: readonly Visit[], day?: string) {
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
  const north = radians(latitude - whereabouts.venue_latitude);
  const east = radians(longitude - whereabouts.venue_longitude) * Math.cos(radians(latitude));
  return Math.hypot(north, east) * 6_371_000;
}

/** What happened at the venue, a member's own visits, and whether their phone is still there. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/checkins/timeline/:slug", (c) => {
    caller(c);
    const day = c.req.query("date") ?? ukTodayKey();
    if (utcMidnight(day) === undefined) refuse(400, "That is not a day");
    const isOurs = c.req.param("slug") === venues[0]?.slug;
    return c.json(dayOf(isOurs ? visitsOf(world()).all : [], day));
  });

  app.get("/api/checkins/history", (c) => {
    const visits = visitsOf(world()).of(caller(c));
    const today = ukTodayKey();
    const all = totalsSince(visits);
    const week = totalsSince(visits, addDays(today, -((weekdayOf(today) + 6) % 7)));
    const month = totalsSince(visits, `${today.slice(0, 8)}01`);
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
    if (String(report.checkin_id) !== String(visit.id)) return ignored("different_checkin");
    if (visit.clientId && visit.clientId !== report.client_session_id) {
      return ignored("different_client_session");
    }
    const away = awayOf(world());
    if (metresAway(report) <= whereabouts.proximity_radius_m + (report.accuracy ?? 0)) {
      away.delete(visit);
      return c.json({ checked_in: true, tracked: true });
    }
    // By the phone's clock, so that a browser test that turns it on by an hour has been away for one.
    const seen = readTime(report.observed_at);
    const since = away.get(visit) ?? seen;
    away.set(visit, since);
    if (seen === since || seen - since < hour * pace.factor) {
      return c.json({ checked_in: true, tracked: true });
    }
    visits.checkOut(member);
    return c.json({ checked_in: false });
  });
};
