/*
 * Lets the staff of a venue watch and steer its bookings: the settings, the blocked times,
 * cancellations and no-shows. The routes reach the bookings through `open`, which checks the
 * caller before it hands anything out. Whether a booking is a no-show is asked of `statusOf` and
 * `missed`; taking one back means writing an `outcome` on the booking and telling the member.
 * Handlers therefore settle first and ask for the member's pause afterwards.
 */
import type { BookingsAdminView } from "@/api/records/adminBookings";
import type { BookingSettings } from "@/api/records/bookings";
import { dayMs, minuteMs, parseServerTime, toServerTime } from "@/lib/time/instants";
import { type Call, type Endpoints, refuse, venueAdministrator } from "../../call.ts";
import type { Account } from "../../world/accounts.ts";
import { withId } from "../../world/ids.ts";
import { notify } from "../../world/notify.ts";
import { type Booking, bookingsOf } from "../../world/venue/bookings.ts";
import { cabinetById, cabinets } from "../../world/venue/venue.ts";
import { visitsOf } from "../../world/venue/visits.ts";
import type { World } from "../../world/world.ts";
import { asBlock, asBooking } from "../venue/bookings.ts";

/** What each setting may be. */
const limits: Partial<Record<keyof BookingSettings, readonly [least: number, most: number]>> = {
  advance_days: [1, 60],
  open_hour: [0, 23],
  no_show_grace_minutes: [5, 60],
  no_show_limit: [0, 10],
  no_show_window_days: [1, 90],
  pause_days: [1, 60],
};

/** What speaks for a member having been there. */
function attendanceOf(world: World, { member, start, end, late }: Booking) {
  // The end is exclusive: for a booking from 18:00 to 19:00, a play at 18:00 counts and one at
  // 19:00 doesn't, so back-to-back bookings never share a play.
  const isDuring = ({ at }: { at: number }) => at >= start && at < end;
  // Figures in `late` take precedence over the recorded plays, and `??` lets a 0 there stand.
  const plays = late?.plays ?? world.plays.of(member.id).filter(isDuring).length;
  const visit = visitsOf(world).of(member).find(isDuring);
  // `late.checkin` counts minutes from the start, so 12 means twelve minutes in. Without it, or at
  // 0, the first visit during the booking decides.
  const checkin = late?.checkin ? start + late.checkin * minuteMs : visit?.at;
  return {
    plays,
    checkin_at: checkin ? toServerTime(checkin) : null,
    attended: plays > 0 || !!checkin,
  };
}

export const endpoints: Endpoints = (app, world) => {
  const open = (c: Call) => {
    venueAdministrator(c);
    return bookingsOf(world());
  };
  const asSeen = (booking: Booking) => ({
    ...asBooking(world(), booking),
    cancel_note: booking.note ?? "",
    attendance: attendanceOf(world(), booking),
  });
  const timeOf = (value: number | undefined) => (value ? toServerTime(value) : null);
  const tell = (to: Account, title: string) =>
    notify(world(), to, { title, link: "/dojo/bookings" });

  app.get("/api/venue-bookings/:slug/admin", (c) => {
    const { all, settings, blocks, missed } = open(c);
    const now = Date.now();
    // A member with several bookings must appear once, hence the set. It compares by identity, so
    // bookings have to share the same account object.
    const standings = [...new Set(all.map(({ member }) => member))]
      .map((member) => ({ member, ...missed(member) }))
      .filter(({ count }) => count)
      .sort((a, b) => b.count - a.count);
    // The list shows bookings that touch the span from 7 days ago to 8 days ahead, but the
    // no-shows are drawn from all bookings and may include older ones. Each `filter` makes a new
    // array, so sorting leaves the world's own order alone.
    return c.json({
      settings,
      machines: cabinets,
      bookings: all
        .filter(({ start, end }) => end > now - 7 * dayMs && start < now + 8 * dayMs)
        .sort((a, b) => a.start - b.start)
        .map(asSeen),
      blocks: blocks()
        .filter(({ end }) => end > now)
        .sort((a, b) => a.start - b.start)
        .map(asBlock),
      no_shows: standings.map(({ member, count, strikes, pausedUntil }) => ({
        user_id: member.id,
        username: member.username,
        strikes: count,
        paused_until: timeOf(pausedUntil),
        bookings: strikes.map(asSeen),
      })),
    } satisfies BookingsAdminView);
  });

  app.put("/api/venue-bookings/:slug/admin/settings", async (c) => {
    const { settings } = open(c);
    const changes = await c.req.json<Partial<BookingSettings>>();
    // Every entry is checked before anything is assigned, so one bad value leaves all settings as
    // they were. A key without limits is refused too. For example, `open_hour: 24` lies outside 0
    // to 23 and is answered with "open hour must be from 0 to 23".
    for (const [key, value] of Object.entries(changes)) {
      const [least, most] = limits[key as keyof BookingSettings] ?? refuse(400, `No ${key} here`);
      if (!Number.isInteger(value) || value < least || value > most) {
        return refuse(400, `${key.replaceAll("_", " ")} must be from ${least} to ${most}`);
      }
    }
    Object.assign(settings, changes);
    return c.json({ ok: true });
  });

  app.post("/api/venue-bookings/:slug/admin/blocks", async (c) => {
    const { block } = open(c);
    const body = await c.req.json<Record<"starts_at" | "ends_at" | "reason", string>>();
    const { machine_id } = body as { machine_id?: number | null };
    const [start, end] = [parseServerTime(body.starts_at), parseServerTime(body.ends_at)];
    // Negating `<` also catches `NaN`, for which every comparison is false; `start >= end` would
    // let it through.
    if (!(start < end)) return refuse(400, "A block has to end after it starts");
    // An absent, null or zero id makes a block that names no cabinet.
    const cabinet = machine_id
      ? (cabinetById(machine_id) ?? refuse(404, "No such cabinet"))
      : undefined;
    block({ start, end, cabinet, reason: body.reason });
    return c.json({ ok: true }, 201);
  });

  app.delete("/api/venue-bookings/:slug/admin/blocks/:id", (c) =>
    open(c).unblock(c.req.param("id"))
      ? c.json({ ok: true })
      : refuse(404, "This block is gone already"),
  );

  const bookingOf = (c: Call) =>
    withId(open(c).all, c.req.param("id")) ?? refuse(404, "This booking is gone");

  app.post("/api/venue-bookings/:slug/admin/:id/cancel", async (c) => {
    const booking = bookingOf(c);
    const { note } = await c.req.json<{ note?: string }>();
    // The status is worked out at this moment, so a booking that has moved on since the panel was
    // loaded gets a 409.
    if (!["booked", "checked_in"].includes(open(c).statusOf(booking))) {
      return refuse(409, "This booking can’t be cancelled any more");
    }
    Object.assign(booking, { outcome: "cancelled", note });
    tell(booking.member, "The dojo has cancelled your booking");
    return c.json({ ok: true });
  });

  /** Takes a no-show back. */
  function settle(booking: Booking, attended: boolean) {
    // An excused no-show ends as cancelled with a note, which the panel shows as `cancel_note`. A
    // played one keeps the note it had.
    booking.outcome = attended ? "completed" : "cancelled";
    if (!attended) booking.note = "Excused by the dojo";
    tell(booking.member, attended ? "Your booking counts as played" : "Your no-show is excused");
  }

  app.post("/api/venue-bookings/:slug/admin/:id/resolve", async (c) => {
    const booking = bookingOf(c);
    const { missed, statusOf } = open(c);
    const { outcome } = await c.req.json<{ outcome?: string }>();
    if (statusOf(booking) !== "no_show") return refuse(409, "This is no longer a no-show");
    // Any outcome but `attended`, even a missing one, excuses the member.
    settle(booking, outcome === "attended");
    // Asked only after settling, so that the pause is worked out from the changed booking.
    return c.json({ paused_until: timeOf(missed(booking.member).pausedUntil) });
  });

  app.post("/api/venue-bookings/:slug/admin/no-shows/clear", async (c) => {
    const { all, missed } = open(c);
    const { user_id } = await c.req.json<{ user_id?: string }>();
    // Without a `user_id` this clears the no-shows of all members.
    const members = [...new Set(all.map(({ member }) => member))].filter(
      ({ id }) => !user_id || id === user_id,
    );
    const strikes = members.flatMap((member) => missed(member).strikes);
    // Strikes and attendance are gathered in full before the loop below changes any outcome. With
    // 5 strikes, of which 2 show plays or a check-in, the answer is 5 cleared, 2 attended and 3
    // excused.
    const seen = strikes.filter((booking) => attendanceOf(world(), booking).attended);
    for (const booking of strikes) settle(booking, seen.includes(booking));
    return c.json({
      cleared: strikes.length,
      attended: seen.length,
      excused: strikes.length - seen.length,
      members: [...new Set(strikes.map(({ member }) => member.id))],
    });
  });
};
