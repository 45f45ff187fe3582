import type { BookingDay } from "@/api/records/bookings";
import { plural } from "@/lib/labels";

type RefusalFacts = {
  noShows?: number | null;
  pausedUntil?: string | null;
  /** The hour at which the bookings of a day open. */
  openHour?: number | null;
  /** The day that was asked about is not today. */
  isAnotherDay?: boolean;
};

/** Why a member can't book; empty for a reason that this version doesn't know. */
export function refusalText(reason: string | null | undefined, facts: RefusalFacts = {}) {
  const { noShows, pausedUntil, openHour, isAnotherDay } = facts;
  switch (reason) {
    case "signed_out":
      return "Sign in to book a cabinet.";
    case "not_member":
      return "Bookings are for active members. Visitors and day passes walk in.";
    case "paused": {
      const missed = noShows && noShows > 0 ? plural(noShows, "no-show") : "missed check-ins";
      const until = pausedUntil ? ` until ${pausedUntil.slice(0, 10)}` : "";
      return `Booking is paused after ${missed}${until}. Ask the dojo if you were there.`;
    }
    case "past":
      return "This day has passed.";
    case "outside_window": {
      const opening =
        openHour == null ? "each morning" : `at ${String(openHour).padStart(2, "0")}:00`;
      return `Bookings open ${opening} for the day a week ahead.`;
    }
    case "allowance_used":
      return `You already have a block ${isAnotherDay ? "on that day" : "today"}. Cancel it to book a different time.`;
    default:
      return "";
  }
}

type Asked = Pick<BookingDay, "viewer" | "window"> & { day?: string };

/** Why the caller can't book, on that day or in that month. */
export const viewerText = ({ viewer, window, day }: Asked) =>
  refusalText(viewer?.reason, {
    isAnotherDay: !!day && !!window?.today && day !== window.today,
    openHour: window?.open_hour,
    pausedUntil: viewer?.paused_until,
    noShows: viewer?.no_shows,
  });
