/*
 * Fetches a venue's activity for a range of dates and tidies the answer before a component sees
 * it. fetchActivity sends each part through a reader that fits it: days and members get real
 * numbers, played records get a mode, and entries without a usable day or hour are left out.
 * VenueActivity is inferred from what it returns, so a change to a reader also changes the type
 * that the views rely on. The query asks again every 30 seconds.
 */
import { queryOptions } from "@tanstack/react-query";
import type { VenueTimelineEvent } from "@/api/records/venue";
import type {
  LiveMachine,
  VenueActivityBooking,
  VenueActivityDay,
  VenueActivityMember,
  VenueVisit,
} from "@/api/records/venueActivity";
import { checkinsApi } from "@/api/registry";
import { readNumber } from "@/lib/numbers";
import { plainRecord } from "@/lib/recordReader";
import { asRecord, recordFrom, recordsIn } from "@/lib/records";
import { utcMidnight } from "@/lib/time/days";
import type { ActivityRange } from "./activity";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "venue-activity": [slug: string, from: string, to: string];
  }
}

/** For figures that are reckoned with: a missing one counts as 0. */
const figuresOf =
  <T extends object>(...names: (keyof T)[]) =>
  (record: T) => {
    // The spread makes a new object, so the loop writes to a copy. A day with visitors "12" and no
    // sessions comes out with 12 and 0.
    const clean = { ...plainRecord(record) };
    for (const name of names) clean[name] = readNumber(clean[name]) as T[keyof T];
    return clean;
  };

const readDay = figuresOf<VenueActivityDay>(
  "visitors",
  "sessions",
  "total_minutes",
  "inferred_plays",
  "bookings",
);

const readFigures = figuresOf<VenueActivityMember>(
  "visits",
  "days",
  "total_minutes",
  "avg_session_minutes",
  "inferred_plays",
  "plays_per_hour",
  "single_plays",
  "double_plays",
  "coop_plays",
  "other_plays",
);

/** Called like whatever else isn't played in one of the usual modes. */
const readPlayed = <T extends { mode: string }>(played: T): T => ({
  ...plainRecord(played),
  mode: played.mode || "Other",
});

/**
 * The username ends up as a string, empty if there was none, so that code further on needn't ask
 * for null.
 */
function readMember(member: VenueActivityMember) {
  const clean = readFigures(member);
  clean.username = String(clean.username ?? "");
  clean.top_levels = recordsIn(member.top_levels).map(readPlayed);
  return clean;
}

const readMachine = (machine: LiveMachine) => ({
  ...plainRecord(machine),
  active_users: recordsIn(machine.active_users).map(plainRecord),
});

/**
 * Compared with undefined, not tested for truth, because midnight of 1970-01-01 is 0.
 */
const isDay = (day: string | undefined) => utcMidnight(day) !== undefined;

async function fetchActivity(slug: string, asked: ActivityRange) {
  const { from, to } = asked;
  const answer = recordFrom(await checkinsApi.dojoAnalytics(slug, { from, to }));
  // The answer's range is used only if both of its ends are days; otherwise the asked one takes
  // its place, so the two are never mixed. Hours are tested against null because hour 0 is
  // midnight and has to stay.
  return {
    venue: answer.venue && plainRecord(answer.venue),
    range: isDay(answer.range?.from) && isDay(answer.range?.to) ? answer.range : asked,
    summary: plainRecord(recordFrom(answer.summary)),
    by_day: recordsIn(answer.by_day)
      .filter(({ day }) => isDay(day))
      .map(readDay),
    by_hour: recordsIn(answer.by_hour)
      .filter(({ hour }) => hour != null)
      .map(plainRecord),
    members: recordsIn(answer.members).map(readMember),
    sessions: recordsIn(answer.sessions).map(plainRecord<VenueVisit>),
    bookings: recordsIn(answer.bookings).map(plainRecord<VenueActivityBooking>),
    events: recordsIn(answer.events).map(plainRecord<VenueTimelineEvent>),
    machines: recordsIn(answer.live?.machines).map(readMachine),
    attribution: plainRecord(asRecord(answer.attribution) ?? {}),
    by_mode: recordsIn(answer.by_mode).map(readPlayed),
    by_level: recordsIn(answer.by_level).map(readPlayed),
    top_songs: recordsIn(answer.top_songs).map(plainRecord),
    top_charts: recordsIn(answer.top_charts).map(readPlayed),
  };
}

export type VenueActivity = Awaited<ReturnType<typeof fetchActivity>>;

/** One answer for all that the panel shows of a range. */
export const venueActivityQuery = (slug: string, range: ActivityRange) =>
  queryOptions({
    queryKey: ["venue-activity", slug, range.from, range.to],
    queryFn: () => fetchActivity(slug, range),
    refetchInterval: 30_000,
  });
