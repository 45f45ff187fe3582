/*
 * Reads the cabinet bookings of a day, of a month and of one user through React Query, and sends
 * new bookings and cancellations. What the reads fetch passes through the record readers before it
 * enters the cache. A write that succeeds first patches the cached day and the user's own list,
 * then calls `refreshAll`, and then tells the member what happened. Both writes also carry a
 * `recover`, which looks up on the server whether the deed was done, by way of the same fetch
 * functions that the queries use.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { type Id, isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import { isRefusal } from "@/api/client";
import type { Look } from "@/api/lostAnswers";
import type { BookingDay, BookingMonth, CabinetBooking } from "@/api/records/bookings";
import { venueBookingsApi } from "@/api/registry";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";
import { venueDayLabel } from "@/lib/time/dates";
import { addDays, utcMidnight } from "@/lib/time/days";
import { minuteMs, parseServerTime } from "@/lib/time/instants";
import { ukRange } from "@/lib/time/venueClock";
import { notify, notifyFailure } from "@/ui/dialogs";
import { useIsWriting, useWrite } from "@/ui/useWrite";
import { graceOf, spanOf } from "./day";

/**
 * The user's id stands last in these keys, because `mine` and `viewer` in the records depend on
 * who asks. The writes below name entries by the leading parts alone, so the order of the parts
 * matters to them.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "bookings-day": [slug: string, day: string, userId: string | null];
    "bookings-month": [month: string, userId: string | null];
    "bookings-mine": [userId: string | null];
  }
}

const person = recordOf(
  recordReader<{ username?: string; avatar?: string | null }>({ username: text }),
);
const plain = recordOf(recordReader({}));
const viewer = recordOf(recordReader<{ paused_until?: string | null }>({ paused_until: text }));

const readBooking = recordReader<CabinetBooking>({ machine_name: text, user: person });

const readDay = recordReader<BookingDay>({
  machines: listOf(recordReader({ name: text })),
  bookings: listOf(readBooking),
  blocks: listOf(recordReader({ reason: text })),
  live: listOf(recordReader({ user: person })),
  settings: plain,
  window: plain,
  viewer,
});

const readMonth = recordReader<BookingMonth>({
  days: listOf(recordReader({})),
  window: plain,
  viewer,
});

/**
 * Goes straight to the server, past the cache. The recovery of a booking depends on that, since a
 * cached day could predate the booking it looks for.
 */
const fetchDay = async (slug: string, day: string) =>
  readDay(recordFrom(await venueBookingsApi.day(slug, day)));

const fetchMine = async () =>
  listFrom(recordFrom(await venueBookingsApi.mine(VENUE_SLUG)).bookings).map(readBooking);

/** Sends nothing for a text that isn't a day. */
export const bookingDayQuery = (slug: string, day: string, userId: string | null = null) =>
  queryOptions({
    queryKey: ["bookings-day", slug, day, userId],
    queryFn: () => fetchDay(slug, day),
    enabled: slug !== "" && utcMidnight(day) !== undefined,
  });

export const bookingMonthQuery = (month: string, userId: string | null = null) =>
  queryOptions({
    queryKey: ["bookings-month", month, userId],
    queryFn: async () => readMonth(recordFrom(await venueBookingsApi.month(VENUE_SLUG, month))),
  });

/**
 * Signed out there is nothing to ask for, so a missing or empty id leaves the query disabled.
 */
export const ownBookingsQuery = (userId: string | null = null) =>
  queryOptions({
    queryKey: ["bookings-mine", userId],
    queryFn: fetchMine,
    enabled: !!userId,
  });

/** So that a step to the next day shows it at once. */
export function useDaysAround(day: string, userId: string | undefined, isReady: boolean) {
  const client = useQueryClient();
  // For 2025-07-04 this fetches 2025-07-05 and then 2025-07-03. An undefined `userId` becomes null
  // by the default of `bookingDayQuery`, which keeps the key equal to that of a signed-out reader.
  // `prefetchQuery` swallows failures, so nothing has to be caught here.
  useEffect(() => {
    if (!isReady) return;
    for (const step of [1, -1]) {
      void client.prefetchQuery(bookingDayQuery(VENUE_SLUG, addDays(day, step), userId));
    }
  }, [client, day, userId, isReady]);
}

/**
 * `free` is true for a cancellation in time, which gives the day back. False or absent counts as
 * late.
 */
type Cancelled = {
  free?: boolean;
  /** The dojo was quicker, or another phone. */
  isOld?: boolean;
};

type BookingInput = { machine_id: Id; starts_at: string; minutes: number };

/** What the member has to know, and until when the cabinet waits for them. */
function tellBooked(booking: CabinetBooking, grace: number) {
  const { start, end } = spanOf(booking);
  notify(
    "Booked",
    `${booking.machine_name || "Cabinet"} · ${venueDayLabel(booking.day)} ${ukRange(start, end)}. ` +
      `Check in within ${grace} minutes of the start or the cabinet is released.`,
  );
}

/**
 * Name and item have to stay equal to those in `useBookCabinet`, or a booking under way goes
 * unnoticed here.
 */
export const useIsBooking = (day: string) => useIsWriting("book-cabinet", day);

export function useBookCabinet(record: BookingDay) {
  const { day } = record;
  const client = useQueryClient();
  return useWrite({
    name: "book-cabinet",
    item: day,
    nowOrNever: true,
    mutationFn: async (input: BookingInput) =>
      readBooking(recordFrom(recordFrom(await venueBookingsApi.book(VENUE_SLUG, input)).booking)),
    // Looks on the server's day for a booking that equals the request, and gives undefined if
    // there is none. Cabinet, start and end must all match: for 60 minutes from 18:00, one's own
    // block from 18:00 to 18:30 is not it. Times are compared as instants and not as texts, so the
    // server may write them differently.
    recover:
      ({ machine_id, starts_at, minutes }) =>
      async () => {
        const from = parseServerTime(starts_at);
        return (await fetchDay(VENUE_SLUG, day)).bookings?.find((booking) => {
          const { start, end } = spanOf(booking);
          return (
            booking.mine &&
            ["booked", "checked_in"].includes(booking.status) &&
            isSameId(booking.machine_id, machine_id) &&
            start === from &&
            end === from + minutes * minuteMs
          );
        });
      },
    // An entry with the same id is taken out before the booking is added, so a refresh that came
    // first leaves no duplicate. It lands at the end of the list whatever its time; `dayRows` and
    // `railItems` sort for themselves. The viewer is marked as having used the allowance, so that
    // the cached day offers no second booking meanwhile.
    onSuccess(booking) {
      changeCached<BookingDay>(
        client,
        { queryKey: ["bookings-day", VENUE_SLUG, day] },
        (record) => ({
          ...record,
          bookings: [
            ...(record.bookings ?? []).filter(({ id }) => !isSameId(id, booking.id)),
            booking,
          ],
          viewer: { ...record.viewer, can_book: false, reason: "allowance_used" },
        }),
      );
      changeCached<CabinetBooking[]>(client, { queryKey: ["bookings-mine"] }, (bookings) => [
        booking,
        ...bookings.filter(({ id }) => !isSameId(id, booking.id)),
      ]);
      // Comes after both patches, so that they bridge the time until fresh answers arrive.
      refreshAll(client);
      tellBooked(booking, graceOf(record));
    },
    onError: (error) => notifyFailure("Not booked", error, "Try again."),
  });
}

/** Whether a booking is cancelled by now, and if so, whether it still counts as the day's. */
const lookForCancelled =
  ({ id }: CabinetBooking): Look<Cancelled> =>
  async () => {
    // A booking that is not in the list has no status and counts as not cancelled. A late
    // cancellation gives `{ free: false }`, an object and therefore truthy, which is what the
    // callers test for.
    const status = (await fetchMine()).find((booking) => isSameId(booking.id, id))?.status;
    const isCancelled = status === "cancelled" || status === "late_cancelled";
    return isCancelled ? { free: status === "cancelled" } : undefined;
  };

export const useIsCancelling = (id: Id | undefined) => useIsWriting("cancel-booking", id);

export function useCancelBooking(lateNotice: string) {
  const client = useQueryClient();
  return useWrite({
    name: "cancel-booking",
    // The booking's id is the item, so `useIsCancelling` can watch a single booking while others
    // stay untouched.
    item: ({ id }) => id,
    nowOrNever: true,
    async mutationFn(booking: CabinetBooking): Promise<Cancelled> {
      try {
        return recordFrom(await venueBookingsApi.cancel(VENUE_SLUG, booking.id));
      } catch (failure) {
        const look = lookForCancelled(booking);
        // Only a refusal leads to a second look, because the booking may have been cancelled
        // already. If that look fails too, its own error is dropped and the first failure is
        // thrown, since that is the one that answers the member's request.
        const found = isRefusal(failure) && (await look().catch(() => undefined));
        if (!found) throw failure;
        return { ...found, isOld: true };
      }
    },
    recover: lookForCancelled,
    // The booking leaves the day whether it was cancelled in time or late, as the cabinet is no
    // longer held. The right to book returns only if `free` is set and the used allowance was the
    // obstacle: a paused member stays paused.
    onSuccess({ free, isOld }, { id, day }) {
      changeCached<BookingDay>(
        client,
        { queryKey: ["bookings-day", VENUE_SLUG, day] },
        (record) => ({
          ...record,
          bookings: record.bookings?.filter((booking) => !isSameId(booking.id, id)),
          viewer:
            free && record.viewer?.reason === "allowance_used"
              ? { ...record.viewer, can_book: true, reason: null }
              : record.viewer,
        }),
      );
      // Unlike the day, the user's own list keeps the booking and changes its status.
      changeCached<CabinetBooking[]>(client, { queryKey: ["bookings-mine"] }, (bookings) =>
        bookings.map((booking) =>
          isSameId(booking.id, id)
            ? { ...booking, status: free ? "cancelled" : "late_cancelled" }
            : booking,
        ),
      );
      refreshAll(client);
      if (isOld) notify("Cancelled", "This booking had already been cancelled.");
      else if (free)
        notify("Cancelled", "The cabinet is free for someone else and your day is back.");
      else notify("Cancelled late", lateNotice);
    },
    onError: (error) => notifyFailure("Could not cancel", error, "Try again."),
  });
}
