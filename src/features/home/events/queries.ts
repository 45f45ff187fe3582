import { queryOptions } from "@tanstack/react-query";
import type { CommunityEvent } from "@/api/records/events";
import { eventsApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "events-upcoming": [];
  }
}

const readEvent = recordReader<CommunityEvent>({
  title: text,
  starts_at: text,
  location_name: text,
  cover_thumb: text,
});

export const upcomingEventsQuery = queryOptions({
  queryKey: ["events-upcoming"],
  queryFn: async () => listFrom(await eventsApi.upcoming(4)).map(readEvent),
  staleTime: 60_000,
});
