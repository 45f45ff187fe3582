/*
 * Reads an event and the scouting cards of its guests, and writes the viewer's answer and chosen
 * days. Whole events pass through one record reader, whether they come from the query, from the
 * reply to an answer or from a look after a lost reply. Both writes take the same course: send,
 * read the event again if it is unclear whether the change arrived, put the result into the cached
 * event, then refresh. The cached event is what lets a screen show a change before the next read
 * is back.
 */
import { keepPreviousData, queryOptions, useQueryClient } from "@tanstack/react-query";
import { changeCached, refreshAll } from "@/api/cache";
import type { RsvpStatus } from "@/api/groups/events";
import { lookWhether } from "@/api/lostAnswers";
import type {
  CommunityEvent,
  EventAttendee,
  EventRequirement,
  EventViewer,
} from "@/api/records/events";
import type { ScoutingCard } from "@/api/records/standings";
import { eventsApi, songsApi } from "@/api/registry";
import { readNumber } from "@/lib/numbers";
import { listOf, recordOf, recordReader, text, texts } from "@/lib/recordReader";
import { asRecord, itemFrom, recordFrom } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";

/**
 * Adds this feature's keys to the shared list of query keys, so their parts are typed wherever
 * that list is used.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    event: [id: string];
    "event-scouting": [id: string, userIds: string];
  }
}

/**
 * Anything but a list becomes an empty one. Entries are made numbers because `includes` doesn't
 * convert: "7" would never match the requirement with id 7.
 */
const ids = (list: unknown) => (Array.isArray(list) ? list.map(Number) : []);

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
  capacity: readNumber,
  comment_count: readNumber,
  going_count: readNumber,
  interested_count: readNumber,
  confirmed_count: readNumber,
  day_keys: texts,
  requirements: listOf(
    recordReader<EventRequirement>({
      id: readNumber,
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
      days: texts,
    }),
  ),
  viewer: recordOf(
    recordReader<EventViewer>({
      days: texts,
      signed_requirement_ids: ids,
      required_requirement_ids: ids,
    }),
  ),
});

/**
 * Kept apart from the query so that the writes below can ask the service directly, past the cache.
 */
export const fetchEvent = async (id: string) => readWholeEvent(itemFrom(await eventsApi.get(id)));

export const eventQuery = (id: string) =>
  queryOptions({
    queryKey: ["event", id],
    queryFn: () => fetchEvent(id),
    enabled: id !== "",
  });

/** By user id, with nothing for players without a report. When somebody joins, the others stay meanwhile. */
export const eventScoutingQuery = (id: string, userIds: readonly string[]) =>
  queryOptions({
    queryKey: ["event-scouting", id, userIds.join()],
    async queryFn() {
      const { cards } = recordFrom(await songsApi.scoutingCards([...userIds]));
      const found = asRecord(cards) as Record<string, ScoutingCard | undefined> | null;
      // Every id asked for gets an entry: for guests a and b with a card for a only, b is present
      // with undefined. The key joins the ids as given, so the same guests in another order are
      // another request.
      return new Map(userIds.map((userId) => [userId, found?.[userId]]));
    },
    placeholderData: keepPreviousData,
    enabled: userIds.length > 0,
    staleTime: 300_000,
    retry: false,
    meta: { follows: "scores" },
  });

/** Sets the viewer's answer; null takes it back. */
export function useAnswerEvent(id: string) {
  const client = useQueryClient();
  return useWrite({
    name: "answer-event",
    item: id,
    failureTitle: "Could not send your answer",
    nowOrNever: true,
    // An answer returns the event, while taking it back returns undefined, which tells `onSuccess`
    // to make the change itself.
    async mutationFn(status: RsvpStatus | null) {
      if (status) return readWholeEvent(recordFrom(await eventsApi.rsvp(id, status)));
      await eventsApi.clearRsvp(id);
      return undefined;
    },
    // A missing viewer and an empty status both count as null, so an answer taken back is
    // recognised as well as one that was set.
    recover: (status) =>
      lookWhether(
        () => fetchEvent(id),
        ({ viewer }) => (viewer?.status || null) === status,
      ),
    onSuccess(answer) {
      // Fields of the reply win, and those it lacks stay as cached. A viewer in the reply replaces
      // the cached one as a whole, whereas taking the answer back changes only the status and
      // leaves the viewer's other fields.
      changeCached<CommunityEvent>(client, eventQuery(id), (event) => ({
        ...event,
        ...(answer ?? { viewer: { ...event.viewer, status: null } }),
      }));
      refreshAll(client);
    },
  });
}

/** Replaces the days on which the viewer comes. */
export function useEventDays(id: string) {
  const client = useQueryClient();
  return useWrite({
    name: "event-days",
    item: id,
    failureTitle: "Could not save your days",
    nowOrNever: true,
    mutationFn: (days: string[]) => eventsApi.setRsvpDays(id, days),
    // The order of days doesn't matter, so both lists are compared sorted. They are copied first
    // because `sort` works in place and would reorder the list that was passed in.
    recover: (days) =>
      lookWhether(
        () => fetchEvent(id),
        ({ viewer }) => [...(viewer?.days ?? [])].sort().join() === [...days].sort().join(),
      ),
    // The days that were sent go into the cache, not the reply, so the next pick starts from them
    // even if the event can't be read meanwhile.
    onSuccess(_, days) {
      changeCached<CommunityEvent>(client, eventQuery(id), (event) => ({
        ...event,
        viewer: { ...event.viewer, days },
      }));
      refreshAll(client);
    },
  });
}
