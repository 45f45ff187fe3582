import { queryOptions } from "@tanstack/react-query";
import type { CommunityEvent, EventAttendee, EventRequirement } from "@/api/records/events";
import { eventsApi } from "@/api/registry";
import { listOf, recordReader, text, untouched } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    event: [id: string];
  }
}

/** The answers to an event's own requests are whole records as well. */
export const readWholeEvent = recordReader<CommunityEvent>({
  title: text,
  description: text,
  location_name: text,
  location_address: text,
  location_url: text,
  starts_at: text,
  ends_at: text,
  creator_username: text,
  creator_avatar: text,
  cover_image: text,
  day_keys: (days) => (Array.isArray(days) ? days.map(String) : []),
  requirements: listOf(
    recordReader<EventRequirement>({
      title: text,
      body: text,
      video_url: text,
      poster_url: text,
    }),
  ),
  attendees: listOf(
    recordReader<EventAttendee>({
      user_id: text,
      username: text,
      avatar: text,
      days: untouched,
    }),
  ),
  viewer: untouched,
});

export const eventQuery = (id: string) =>
  queryOptions({
    queryKey: ["event", id],
    queryFn: async () => readWholeEvent(recordFrom(await eventsApi.get(id))),
    enabled: id !== "",
  });
