/*
 * Defines the query behind the strip: it asks the API with 4, passes each entry through
 * `readEvent` and holds the result fresh for a minute.
 */
import { queryOptions } from "@tanstack/react-query";
import { eventsApi } from "@/api/registry";
import { readEvent } from "@/kit/events/readEvent";
import { listFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "events-upcoming": [];
  }
}

export const upcomingEventsQuery = queryOptions({
  queryKey: ["events-upcoming"],
  queryFn: async () => listFrom(await eventsApi.upcoming(4)).map(readEvent),
  staleTime: 60_000,
});
