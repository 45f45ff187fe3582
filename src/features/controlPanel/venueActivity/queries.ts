import { queryOptions } from "@tanstack/react-query";
import type { VenueTimelineEvent } from "@/api/records/venue";
import type {
  LiveMachine,
  VenueActivityBooking,
  VenueActivityMember,
  VenueVisit,
} from "@/api/records/venueActivity";
import { checkinsApi } from "@/api/registry";
import { readNumber } from "@/lib/numbers";
import { plainRecord } from "@/lib/recordReader";
import { asRecord, recordFrom, recordsIn } from "@/lib/records";
import type { ActivityRange } from "./activity";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "venue-activity": [slug: string, from: string, to: string];
  }
}

const memberFigures = [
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
] as const;

function readMember(member: VenueActivityMember) {
  const clean = {
    ...plainRecord(member),
    username: String(member.username ?? ""),
    top_levels: recordsIn(member.top_levels).map(plainRecord),
  };
  for (const name of memberFigures) clean[name] = readNumber(clean[name]);
  return clean;
}

const readMachine = (machine: LiveMachine) => ({
  ...plainRecord(machine),
  active_users: recordsIn(machine.active_users).map(plainRecord),
});

async function fetchActivity(slug: string, { from, to }: ActivityRange) {
  const answer = recordFrom(await checkinsApi.dojoAnalytics(slug, { from, to }));
  return {
    venue: plainRecord(recordFrom(answer.venue)),
    range: plainRecord(recordFrom(answer.range)),
    summary: plainRecord(recordFrom(answer.summary)),
    by_day: recordsIn(answer.by_day).map(plainRecord),
    by_hour: recordsIn(answer.by_hour).map(plainRecord),
    members: recordsIn(answer.members).map(readMember),
    sessions: recordsIn(answer.sessions).map(plainRecord<VenueVisit>),
    bookings: recordsIn(answer.bookings).map(plainRecord<VenueActivityBooking>),
    events: recordsIn(answer.events).map(plainRecord<VenueTimelineEvent>),
    machines: recordsIn(answer.live?.machines).map(readMachine),
    attribution: plainRecord(asRecord(answer.attribution) ?? {}),
    by_mode: recordsIn(answer.by_mode).map(plainRecord),
    by_level: recordsIn(answer.by_level).map(plainRecord),
    top_songs: recordsIn(answer.top_songs).map(plainRecord),
    top_charts: recordsIn(answer.top_charts).map(plainRecord),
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
