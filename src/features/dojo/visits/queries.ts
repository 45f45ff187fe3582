/*
 * Defines the two queries behind the venue's timeline and the viewer's history. Each passes the
 * service's answer through record readers before it reaches the cache, so the components work with
 * cleaned records. The timeline is also sorted here.
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  Checkin,
  CheckinHistory,
  VenueTimelineDay,
  VenueTimelineEvent,
} from "@/api/records/venue";
import { checkinsApi } from "@/api/registry";
import { recordOf, recordReader, text } from "@/lib/recordReader";
import { asRecord, listFrom, recordFrom } from "@/lib/records";

const readEvent = recordReader<VenueTimelineEvent>({
  username: text,
  avatar: text,
  machine_name: text,
  occurred_at: text,
});

const readDay = recordReader<Omit<VenueTimelineDay, "events">>({
  today: text,
  summary: recordOf(recordReader({})),
});

/**
 * Times are compared as text. An event without one counts as empty text, which sorts lowest and so
 * lands at the end of the latest-first list.
 */
const timeOf = ({ occurred_at }: VenueTimelineEvent) => occurred_at ?? "";

export const venueTimelineQuery = (slug: string, day: string) =>
  queryOptions({
    queryKey: ["checkin-timeline", slug, day],
    // The events are taken out first and read one by one; the rest of the answer goes through
    // readDay. The sort works in place, on the new array made by `map`.
    async queryFn() {
      const { events, ...answer } = recordFrom(await checkinsApi.timeline(slug, day));
      const told = listFrom(events).map(readEvent);
      return {
        ...readDay(answer),
        /** Latest first. */
        events: told.sort((a, b) => timeOf(b).localeCompare(timeOf(a))),
      };
    },
    enabled: slug !== "",
  });

const readVisit = recordReader<Checkin>({
  checked_in_at: text,
  checked_out_at: text,
  machine_name: text,
  venue_name: text,
});

const readTotals = recordReader<NonNullable<CheckinHistory["stats"]>>({});

async function fetchHistory() {
  // A missing list counts as empty only if the answer has stats. With neither, `undefined` goes on
  // to listFrom, so that an unusable answer isn't quietly turned into an empty history here.
  const { stats, checkins } = recordFrom(await checkinsApi.history());
  return {
    stats: readTotals(asRecord(stats) ?? {}),
    // Whoever has never been there may have no list.
    checkins: listFrom(checkins ?? (stats && [])).map(readVisit),
  };
}

export type VisitHistory = Awaited<ReturnType<typeof fetchHistory>>;

export const checkinHistoryQuery = queryOptions({
  queryKey: ["checkin-history"],
  queryFn: fetchHistory,
});
