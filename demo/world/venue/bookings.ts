import type { BookingSettings, BookingStatus } from "@/api/records/bookings";
import type { VenueMachine } from "@/api/records/venue";
import { bookingDefaults } from "@/kit/venue/bookings";
import { addDays } from "@/lib/time/days";
import { overlaps, ukClock, ukTodayKey, ukWallToInstant } from "@/lib/time/venueClock";
import type { Account } from "../accounts.ts";
import { endOf, eventsOf } from "../events.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import { createRandom } from "../random.ts";
import { day as dayMs, hour, minute } from "../time.ts";
import type { World } from "../world.ts";
import { accessOf } from "./access.ts";
import { cabinets } from "./venue.ts";
import { visitsOf } from "./visits.ts";

type Span = { start: number; end: number };

export type Booking = Span & {
  id: number;
  member: Account;
  cabinet: VenueMachine;
  /** What somebody has made of it. Without one, the clock and the member's visits tell. */
  outcome?: BookingStatus;
  /** Why the venue has cancelled it. */
  note?: string;
  /** What came in late of a member who seemed to have stayed away: plays, and minutes until the check-in. */
  late?: { plays?: number; checkin?: number };
};

/** Without a cabinet it holds for all. */
export type Block = Span & { id: string; cabinet?: VenueMachine; reason: string };

const [first, second] = cabinets;

/** Days of the venue's calendar, each with its bookings: from so many hours on, for so many minutes. */
type Told = readonly [
  name: string,
  inDays: number,
  cabinet: VenueMachine,
  at: number,
  minutes: number,
  outcome?: BookingStatus,
  late?: Booking["late"],
];

/** Of the first player, what a list of one's own can show; and of a member who has missed too many. */
const told: readonly Told[] = [
  ["mina", 1, second, 18, 90],
  ["mina", -2, first, 19, 90, "completed"],
  ["mina", -4, second, 13, 60, "no_show", { plays: 9 }],
  ["mina", -5, first, 20, 90, "cancelled"],
  ["mina", -7, second, 17, 30, "late_cancelled"],
  ["luna-steps", -3, first, 17, 60, "no_show"],
  ["luna-steps", -6, second, 19, 90, "no_show", { checkin: 35 }],
  ["luna-steps", -9, second, 18, 90, "no_show", { plays: 1, checkin: 50 }],
];

/** Of the day on which the stand-in starts, in half hours from then: what is over, under way and still to come. */
const around: readonly (readonly [from: number, rows: number, cabinet: VenueMachine])[] = [
  [-7, 3, first],
  [2, 2, first],
  [5, 3, second],
  [7, 3, first],
];

const eventBlocks = (world: World): Block[] =>
  eventsOf(world)
    .filter(({ blocksBookings, cancelled }) => blocksBookings && !cancelled)
    .map((event) => ({
      id: `event:${event.id}`,
      start: event.starts,
      end: endOf(event),
      reason: event.title,
    }));

function seed(world: World, isMember: (account: Account) => boolean) {
  const { start, byName, regulars } = world;
  const random = createRandom("bookings");
  const today = ukTodayKey(start);
  const row = start - (start % (30 * minute));
  const at = (inDays: number, hours: number) =>
    ukWallToInstant(addDays(today, inDays), Math.floor(hours), (hours % 1) * 60);

  const blocks: Block[] = [
    { id: "1", start: at(0, 7), end: at(0, 8.5), reason: "Cleaning" },
    { id: "2", start: at(1, 10), end: at(1, 12.5), reason: "New sensors", cabinet: first },
    { id: "3", start: at(3, 0), end: at(3, 24), reason: "Stocktake" },
  ];

  const bookings: Omit<Booking, "id">[] = told.map(
    ([name, inDays, cabinet, hours, minutes, outcome, late]) => {
      const from = at(inDays, hours);
      const member = byName(name) as Account;
      return { member, cabinet, start: from, end: from + minutes * minute, outcome, late };
    },
  );
  const add = (booking: Omit<Booking, "id">) => {
    const { member, cabinet, start: from, end } = booking;
    const isTaken = [...bookings, ...blocks, ...eventBlocks(world)].some(
      (other) =>
        (other.cabinet ?? cabinet) === cabinet && overlaps(from, end, other.start, other.end),
    );
    const isSpent = bookings.some(
      (other) => other.member === member && ukTodayKey(other.start) === ukTodayKey(from),
    );
    // One that runs into the next day would belong to both.
    if (!isTaken && !isSpent && ukTodayKey(from) === ukTodayKey(end - 1)) bookings.push(booking);
  };

  const others = regulars.filter(
    (each) => isMember(each) && !told.some(([name]) => name === each.username),
  );
  const byDay = (count: number) => random.sample(others, count);
  // Who is there, and has booked.
  const playing = byName("theo.pads") as Account;
  add({ member: playing, cabinet: second, start: row - hour, end: row + 30 * minute });
  const later = byDay(around.length + 1).filter((each) => each !== playing);
  around.forEach(([from, rows, cabinet], at) => {
    const member = later[at];
    const begins = row + from * 30 * minute;
    const span = { start: begins, end: begins + rows * 30 * minute };
    if (member) add({ member, cabinet, ...span, outcome: from < 0 ? "completed" : undefined });
  });
  // Whoever has come had booked.
  for (const { member, cabinet, at: came, until = start } of visitsOf(world).all) {
    const from = Math.ceil(came / (30 * minute)) * 30 * minute;
    const left = Math.floor(until / (30 * minute)) * 30 * minute;
    const end = Math.min(Math.max(from + 30 * minute, left), from + 90 * minute);
    if (came < at(-7, 0) || end > start || !others.includes(member)) continue;
    if (ukTodayKey(came) !== ukTodayKey(from)) continue;
    add({ member, cabinet, start: from, end, outcome: "completed" });
  }
  for (let inDays = 1; inDays <= bookingDefaults.advance_days; inDays++) {
    const members = byDay(8);
    for (const cabinet of cabinets) {
      let hours = 13 + random.int(0, 4) / 2;
      while (hours < 21.5 && random.chance(0.8)) {
        const member = members.pop();
        const from = at(inDays, hours);
        const length = random.pick([0.5, 1, 1.5, 1.5]);
        if (member) add({ member, cabinet, start: from, end: from + length * hour });
        hours += length + random.int(0, 4) / 2;
      }
    }
  }
  return { blocks, bookings };
}

/** Who holds a cabinet and when, and the rules by which members do. */
export const bookingsOf = kept((world) => {
  const nextId = createIds("booking");
  const access = accessOf(world);
  const visits = visitsOf(world);
  const nextBlockId = createIds("block");
  const seeded = seed(world, access.isMember);
  const all: Booking[] = seeded.bookings.map((booking) => ({ id: nextId(), ...booking }));
  const settings: BookingSettings = { ...bookingDefaults };
  const blocks = () => [...seeded.blocks, ...eventBlocks(world)];

  /** Whoever is already there a little early has come for it, too. */
  const hasCome = ({ member, start }: Booking, now: number) =>
    visits
      .of(member)
      .some(
        ({ at, until = now + 30 * minute }) =>
          at < start + settings.no_show_grace_minutes * minute && until > start,
      );

  function statusOf(booking: Booking, now = Date.now()): BookingStatus {
    if (booking.outcome) return booking.outcome;
    if (hasCome(booking, now)) return now < booking.end ? "checked_in" : "completed";
    return now < booking.start + settings.no_show_grace_minutes * minute ? "booked" : "no_show";
  }

  const of = (member: Account) => all.filter((booking) => booking.member === member);
  /** Takes its cabinet. */
  const isHeld = (booking: Booking) =>
    ["booked", "checked_in", "completed"].includes(statusOf(booking));
  const isOn = (day: string) => (booking: Booking) => ukTodayKey(booking.start) === day;

  /** The furthest day that can be booked. It opens in the morning. */
  function lastDay(now = Date.now()) {
    const isOpen = Number(ukClock(now).slice(0, 2)) >= settings.open_hour;
    return addDays(ukTodayKey(now), settings.advance_days - (isOpen ? 0 : 1));
  }

  /** Which bookings a member has missed lately, and until when that keeps them from another. */
  function missed(member: Account, now = Date.now()) {
    const since = now - settings.no_show_window_days * dayMs;
    const strikes = of(member).filter(
      (booking) => booking.start > since && statusOf(booking, now) === "no_show",
    );
    const starts = strikes.map(({ start }) => start);
    const until = Math.max(...starts) + settings.pause_days * dayMs;
    const isPaused =
      settings.no_show_limit > 0 && starts.length >= settings.no_show_limit && until > now;
    return { strikes, count: strikes.length, pausedUntil: isPaused ? until : undefined };
  }

  return {
    all,
    settings,
    statusOf,
    of,
    lastDay,
    missed,
    heldOn: (day: string) => all.filter(isOn(day)).filter(isHeld),
    blocks,
    block: (block: Omit<Block, "id">) =>
      void seeded.blocks.push({ ...block, id: String(nextBlockId()) }),
    /** Whether there was one. The events calendar takes back its own. */
    unblock(id: string) {
      const at = seeded.blocks.findIndex((block) => block.id === id);
      return at >= 0 && seeded.blocks.splice(at, 1).length > 0;
    },
    blocksOn: (day: string) => {
      const [from, to] = [ukWallToInstant(day, 0, 0), ukWallToInstant(day, 24, 0)];
      return blocks().filter(({ start, end }) => overlaps(from, to, start, end));
    },
    /** Whether the venue has closed for the whole day. An event only takes the bookings. */
    isClosed: (day: string) =>
      seeded.blocks.some(
        ({ cabinet, start, end }) =>
          !cabinet && start <= ukWallToInstant(day, 0, 0) && end >= ukWallToInstant(day, 24, 0),
      ),
    /** Why somebody can't book at all or, with a day, not on that day. */
    reasonAgainst(member: Account | undefined, day?: string) {
      if (!member) return "signed_out";
      if (!access.isMember(member)) return "not_member";
      if (missed(member).pausedUntil) return "paused";
      if (!day) return undefined;
      if (day < ukTodayKey()) return "past";
      if (day > lastDay()) return "outside_window";
      const isSpent = of(member).some(
        (booking) => isOn(day)(booking) && statusOf(booking) !== "cancelled",
      );
      return isSpent ? "allowance_used" : undefined;
    },
    isFree: (cabinet: VenueMachine, { start, end }: Span) =>
      ![...all.filter(isHeld), ...blocks()].some(
        (other) =>
          (other.cabinet ?? cabinet) === cabinet && overlaps(start, end, other.start, other.end),
      ),
    book(member: Account, cabinet: VenueMachine, span: Span) {
      const booking: Booking = { id: nextId(), member, cabinet, ...span };
      all.push(booking);
      return booking;
    },
    /** Whether it was in time. */
    cancel(booking: Booking, now = Date.now()) {
      const isFree = booking.start - now >= settings.cancel_free_minutes * minute;
      booking.outcome = isFree ? "cancelled" : "late_cancelled";
      return isFree;
    },
  };
});
