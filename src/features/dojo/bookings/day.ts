import { type Id, isSameId } from "@/api/address";
import type { BookingBlock, BookingDay, CabinetBooking } from "@/api/records/bookings";
import { bookingDefaults } from "@/kit/venue/bookings";
import { cabinetName } from "@/kit/venue/venue";
import { hourMs, minuteMs, parseServerTime } from "@/lib/time/instants";
import { overlaps, rowCount, rowStart, ukTodayKey } from "@/lib/time/venueClock";

type Span = { start: number; end: number };

export const spanOf = (times: { starts_at: string; ends_at: string }): Span => ({
  start: parseServerTime(times.starts_at),
  end: parseServerTime(times.ends_at),
});

/** For how many minutes a cabinet waits for whoever has booked it. */
export const graceOf = ({ settings }: Pick<BookingDay, "settings">) =>
  settings?.no_show_grace_minutes ?? bookingDefaults.no_show_grace_minutes;

/** Whether a half hour is over for bookings: one made after the grace would be missed at once. */
export const isHalfHourOver = (start: number, now: number, grace: number) =>
  start + Math.min(grace, 30) * minuteMs <= now;

/** What a cancellation in time gives back. */
export const anotherTime = (day: string, today = ukTodayKey()) =>
  `The cabinet goes back to the pool and you can book another time ${day === today ? "today" : "that day"}.`;

export const holderName = ({ mine, user }: CabinetBooking) =>
  mine ? "You" : user?.username || "Booked";

/** Short enough to head a column. */
export function gridCabinetLabel(name = "") {
  const number = /\d+(?=\s*$)/.exec(name);
  return number ? `Dojo ${number[0]}` : name || "Cabinet";
}

const nameOf = ({ machines = [] }: BookingDay, machineId: Id) =>
  machines.find(({ id }) => isSameId(id, machineId))?.name;

const cabinetOfBooking = (day: BookingDay, { machine_id, machine_name }: CabinetBooking) =>
  cabinetName(nameOf(day, machine_id) || machine_name);

const cabinetOfBlock = (day: BookingDay, { machine_id }: BookingBlock) =>
  machine_id ? cabinetName(nameOf(day, machine_id)) : "Both cabinets";

const byStart = (a: Span, b: Span) => a.start - b.start || 0;

type RailState = "now" | "next" | "later" | "done";

export type RailItem = Span & { key: string; cabinet: string; state: RailState } & (
    | { kind: "booking"; booking: CabinetBooking }
    | { kind: "block"; block: BookingBlock }
  );

const stateOf = ({ start, end }: Span, now: number): RailState =>
  end <= now ? "done" : start <= now ? "now" : "later";

function bookingState({ status }: CabinetBooking, span: Span, now: number): RailState {
  if (status === "completed") return "done";
  const state = stateOf(span, now);
  // Whoever has come early has begun.
  return status === "checked_in" && state === "later" ? "now" : state;
}

/** Today's bookings and blocks as they come, and what is over behind them. */
export function railItems(day: BookingDay, now: number): RailItem[] {
  const bookings = (day.bookings ?? [])
    .filter(({ status }) => ["booked", "checked_in", "completed"].includes(status))
    .map((booking): RailItem => {
      const span = spanOf(booking);
      const state = bookingState(booking, span, now);
      const cabinet = cabinetOfBooking(day, booking);
      return { kind: "booking", key: String(booking.id), booking, cabinet, ...span, state };
    });
  const blocks = (day.blocks ?? []).map((block): RailItem => {
    const span = spanOf(block);
    const cabinet = cabinetOfBlock(day, block);
    return { kind: "block", key: block.id, block, cabinet, ...span, state: stateOf(span, now) };
  });
  const items = [...bookings, ...blocks].sort(byStart);
  const next = items.find(({ kind, state }) => kind === "booking" && state === "later");
  if (next) next.state = "next";
  const isDone = ({ state }: RailItem) => state === "done";
  return [...items.filter((item) => !isDone(item)), ...items.filter(isDone)];
}

/** What is held on a day, in the order of time. */
export function dayRows(day: BookingDay) {
  const bookings = (day.bookings ?? [])
    .filter(({ status }) => ["booked", "checked_in"].includes(status))
    .map((booking) => ({
      key: String(booking.id),
      ...spanOf(booking),
      cabinet: cabinetOfBooking(day, booking),
      who: holderName(booking),
    }));
  const blocks = (day.blocks ?? []).map((block) => ({
    key: block.id,
    ...spanOf(block),
    cabinet: cabinetOfBlock(day, block),
    who: block.reason || "Blocked",
  }));
  return [...bookings, ...blocks].sort(byStart);
}

export type BookingGridCell = {
  kind: "free" | "past" | "booked" | "blocked";
  booking?: CabinetBooking;
  block?: BookingBlock;
  /** Whether the booking or block begins here, and whether it ends here. */
  first?: boolean;
  last?: boolean;
  /** Whether its words stand here: where it begins and, as a closed day is longer than the screen, every four hours. */
  isNamed?: boolean;
};

export type BookingSelection = { machineId: Id; index: number };

export type BookingCells = ReadonlyMap<string, BookingGridCell>;

export const cellKey = ({ machineId, index }: BookingSelection) => `${machineId}:${index}`;

/** When the grid begins, and its half hours. They are real ones: a day on which the clocks change has 46 or 50. */
export function gridOf(day: BookingDay) {
  const { start, end } = spanOf(day);
  return { start, rows: rowCount(start, end) };
}

/** Every half hour of every cabinet. */
export function bookingCells(day: BookingDay): BookingCells {
  const { start, rows } = gridOf(day);
  const now = parseServerTime(day.now);
  const grace = graceOf(day);
  const bookings = (day.bookings ?? []).map((booking) => ({ booking, ...spanOf(booking) }));
  const blocks = (day.blocks ?? []).map((block) => ({ block, ...spanOf(block) }));
  const cells = new Map<string, BookingGridCell>();
  for (const { id: machineId } of day.machines ?? []) {
    const held = bookings.filter(({ booking }) => isSameId(booking.machine_id, machineId));
    const blocked = blocks.filter(
      ({ block }) => !block.machine_id || isSameId(block.machine_id, machineId),
    );
    for (let index = 0; index < rows; index++) {
      const touches = (span: Span, row = index) =>
        overlaps(span.start, span.end, rowStart(start, row), rowStart(start, row + 1));
      const booked = held.find((span) => touches(span));
      const closed = booked ? undefined : blocked.find((span) => touches(span));
      const span = booked ?? closed;
      const edges = span && {
        first: !touches(span, index - 1),
        last: !touches(span, index + 1),
        isNamed:
          !touches(span, index - 1) || (rowStart(start, index) - span.start) % (4 * hourMs) === 0,
      };
      cells.set(
        cellKey({ machineId, index }),
        booked
          ? { kind: "booked", booking: booked.booking, ...edges }
          : closed
            ? { kind: "blocked", block: closed.block, ...edges }
            : { kind: isHalfHourOver(rowStart(start, index), now, grace) ? "past" : "free" },
      );
    }
  }
  return cells;
}

/** The chosen length, cut short where something else begins. 0 once somebody has taken the start. */
export function selectionMinutes(cells: BookingCells, selection: BookingSelection, length: number) {
  let minutes = 0;
  while (minutes < length) {
    const index = selection.index + minutes / 30;
    if (cells.get(cellKey({ ...selection, index }))?.kind !== "free") break;
    minutes += 30;
  }
  return minutes;
}
