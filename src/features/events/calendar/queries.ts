/*
 * Describes the request for the events of the six weeks drawn around a month, and gives each the
 * texts that the views rely on.
 */
import { queryOptions } from "@tanstack/react-query";
import type { CommunityEventSummary } from "@/api/records/events";
import { eventsApi } from "@/api/registry";
import { readEvent } from "@/kit/events/readEvent";
import { listFrom } from "@/lib/records";
import { monthSpan } from "./month";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "events-range": [firstDay: string];
  }
}

/** With the texts that the calendar counts on. */
const asEntry = (event: CommunityEventSummary) => ({
  ...event,
  id: String(event.id),
  title: event.title ?? "",
  starts_at: event.starts_at ?? "",
});

/** All events of the weeks around a month. */
export function monthQuery(monthKey: string) {
  // The first drawn day serves as the key: "2025-03" is kept under "2025-02-24" where weeks start
  // on Monday, as they do here.
  const { day, from, to } = monthSpan(monthKey);
  return queryOptions({
    queryKey: ["events-range", day],
    queryFn: async () =>
      listFrom(await eventsApi.range(from, to))
        .map(readEvent)
        .map(asEntry),
  });
}
