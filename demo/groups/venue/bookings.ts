/*
 * Shows the cabinets' bookings by day, by month and by member, and lets members book and cancel.
 * Each route reaches the store through `bookings`, which refuses a foreign slug. `verdictOn`
 * explains why a caller can't book; the calendar views show its answer and the booking route
 * enforces it, so both follow the same rules. Times are held as milliseconds, with a span's end
 * not part of it, and days are those of the UK clock, whatever the zone of the server.
 */
import type { BookingDay, BookingMonth, CabinetBooking } from "@/api/records/bookings";
import { isHalfHourOver } from "@/features/dojo/bookings/day";
import { refusalText } from "@/features/dojo/bookings/refusals";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { addDays, utcMidnight } from "@/lib/time/days";
import { minuteMs, parseServerTime, toServerTime } from "@/lib/time/instants";
import { ukTodayKey, ukWallToInstant } from "@/lib/time/venueClock";
import { type Call, caller, type Endpoints, refuse } from "../../call.ts";
import type { Account } from "../../world/accounts.ts";
import { type Block, type Booking, bookingsOf } from "../../world/venue/bookings.ts";
import { cabinetById, cabinets } from "../../world/venue/venue.ts";
import { visitsOf } from "../../world/venue/visits.ts";
import type { World } from "../../world/world.ts";

export const spanOf = ({ start, end }: { start: number; end: number }) => ({
  starts_at: toServerTime(start),
  ends_at: toServerTime(end),
});

/**
 * Without a cabinet the block holds for the whole venue, sent as a null `machine_id`.
 */
export const asBlock = ({ id, cabinet, reason, ...span }: Block) => ({
  id,
  machine_id: cabinet?.id ?? null,
  reason,
  ...spanOf(span),
});

/**
 * `day` is the UK day on which the booking starts. Without a viewer no booking is marked as
 * `mine`. The length comes from the span: 5,400,000 ms are 90 minutes.
 */
export const asBooking = (world: World, booking: Booking, viewer?: Account) =>
  ({
    id: booking.id,
    machine_id: booking.cabinet.id,
    machine_name: booking.cabinet.name,
    day: ukTodayKey(booking.start),
    ...spanOf(booking),
    minutes: (booking.end - booking.start) / minuteMs,
    status: bookingsOf(world).statusOf(booking),
    mine: booking.member === viewer,
    user: { username: booking.member.username, avatar: booking.member.avatar },
  }) satisfies CabinetBooking;

type BookingBody = { machine_id: number; starts_at: string; minutes: number };

/** Cabinets held by members. */
export const endpoints: Endpoints = (app, world) => {
  const bookings = (c: Call) =>
    c.req.param("slug") === VENUE_SLUG
      ? bookingsOf(world())
      : refuse(404, "This venue takes no bookings");

  /** What keeps the caller from booking, with the facts that explain it. */
  function verdictOn(c: Call, day?: string) {
    const { reasonAgainst, missed } = bookings(c);
    const viewer = c.get("user");
    // A signed-out visitor has no missed bookings or pause, but `reasonAgainst` is still asked.
    const { count, pausedUntil } = viewer ? missed(viewer) : { count: 0 };
    return {
      reason: reasonAgainst(viewer, day) ?? null,
      paused_until: pausedUntil ? toServerTime(pausedUntil) : null,
      no_shows: count,
    };
  }

  const windowOf = (c: Call) => {
    const { open_hour, advance_days } = bookings(c).settings;
    return { today: ukTodayKey(), open_hour, advance_days };
  };

  app.get("/api/venue-bookings/:slug/day", (c) => {
    const day = c.req.query("date") ?? "";
    if (utcMidnight(day) === undefined) return refuse(400, "That is no day");
    const { heldOn, blocksOn, settings } = bookings(c);
    const verdict = verdictOn(c, day);
    // Both ends are converted from the wall clock, rather than adding 24 hours, because a day on
    // which the clocks change lasts 23 or 25.
    return c.json({
      day,
      ...spanOf({ start: ukWallToInstant(day, 0, 0), end: ukWallToInstant(day, 24, 0) }),
      now: toServerTime(Date.now()),
      machines: cabinets,
      bookings: heldOn(day).map((booking) => asBooking(world(), booking, c.get("user"))),
      blocks: blocksOn(day).map(asBlock),
      live: visitsOf(world())
        .present()
        .map(({ cabinet, member }) => ({
          machine_id: cabinet.id,
          user: { username: member.username },
        })),
      settings: {
        no_show_grace_minutes: settings.no_show_grace_minutes,
        cancel_free_minutes: settings.cancel_free_minutes,
      },
      window: windowOf(c),
      viewer: { can_book: !verdict.reason, ...verdict },
    } satisfies BookingDay);
  });

  app.get("/api/venue-bookings/:slug/month", (c) => {
    const month = c.req.query("month") ?? "";
    const { heldOn, blocksOn, lastDay } = bookings(c);
    // Asked without a day, so it covers what holds for the caller in general; each day's own
    // limits go into `bookable`.
    const verdict = verdictOn(c);
    const today = ukTodayKey();
    // Steps through 31 days from the first and drops those that run over: for February 2025 the
    // last three fall in March and are filtered out.
    const days = Array.from({ length: 31 }, (_, at) => addDays(`${month}-01`, at))
      .filter((day) => day.startsWith(`${month}-`))
      .map((day) => {
        const held = heldOn(day);
        const [from, to] = [ukWallToInstant(day, 0, 0), ukWallToInstant(day, 24, 0)];
        // Only a single block of the whole venue from midnight to midnight closes the day. One for
        // a cabinet, or from 9 to 17, leaves it bookable.
        const blocked = blocksOn(day).some(
          ({ cabinet, start, end }) => !cabinet && start <= from && end >= to,
        );
        // `bookable` looks at the date and the closure only, so a day with no free time left can
        // still be true.
        return {
          day,
          bookable: !blocked && day >= today && day <= lastDay(),
          bookings: held.length,
          mine: held.some(({ member }) => member === c.get("user")),
          blocked,
        };
      });
    return c.json({
      days,
      window: windowOf(c),
      viewer: { eligible: !verdict.reason, ...verdict },
    } satisfies BookingMonth);
  });

  /** What is next comes first, and then the latest. */
  app.get("/api/venue-bookings/:slug/mine", (c) => {
    const user = caller(c);
    const now = Date.now();
    // A smaller number comes first. A running booking is negative, as its start has passed, and
    // one in two hours is 7,200,000. Past ones get 1e12 ms on top, over 31 years, which puts them
    // after what is coming, the latest ended first.
    const away = ({ start, end }: Booking) => (end > now ? start - now : 1e12 + now - end);
    const own = bookings(c)
      .of(user)
      .sort((a, b) => away(a) - away(b));
    return c.json({ bookings: own.map((booking) => asBooking(world(), booking, user)) });
  });

  app.post("/api/venue-bookings/:slug", async (c) => {
    const user = caller(c);
    const { isFree, book, settings } = bookings(c);
    const { machine_id, starts_at, minutes } = await c.req.json<BookingBody>();
    const cabinet = cabinetById(machine_id) ?? refuse(404, "No such cabinet");
    const start = parseServerTime(starts_at);
    const span = { start, end: start + minutes * minuteMs };
    const day = ukTodayKey(start);
    // Half hours can be tested on the instant itself, since the UK's offset is a whole number of
    // hours.
    if (![30, 60, 90].includes(minutes) || start % (30 * minuteMs) !== 0) {
      return refuse(400, "Book 30, 60 or 90 minutes, from a half hour on");
    }
    const { reason, paused_until, no_shows } = verdictOn(c, day);
    // The reason travels along with the text as a third argument, so the client gets the code as
    // well as the sentence.
    if (reason) {
      const facts = {
        pausedUntil: paused_until,
        noShows: no_shows,
        openHour: settings.open_hour,
        isAnotherDay: day !== ukTodayKey(),
      };
      return refuse(409, refusalText(reason, facts), reason);
    }
    if (isHalfHourOver(start, Date.now(), settings.no_show_grace_minutes)) {
      return refuse(409, "That half hour can’t be booked any more.");
    }
    // The end is exclusive, so 1 ms is taken off: 30 minutes from 23:30 end at midnight and still
    // belong to the day, while 60 run into the next and are refused. From the reading of the body
    // to `book` nothing is awaited, so the time can't be taken between the check and the booking.
    if (ukTodayKey(span.end - 1) !== day || !isFree(cabinet, span)) {
      return refuse(409, "Somebody else has just taken that time.");
    }
    return c.json({ booking: asBooking(world(), book(user, cabinet, span), user) });
  });

  app.post("/api/venue-bookings/:slug/:id/cancel", (c) => {
    const { of, statusOf, cancel } = bookings(c);
    // Searches only the caller's own bookings, so somebody else's id ends in the same 404 as an
    // unknown one.
    const booking =
      of(caller(c)).find(({ id }) => id === Number(c.req.param("id"))) ??
      refuse(404, "This booking isn’t yours");
    // The status is worked out by the store, so this has to be asked before `cancel` changes the
    // booking.
    if (statusOf(booking) !== "booked") return refuse(409, "This booking can’t be cancelled now.");
    return c.json({ free: cancel(booking) });
  });
};
