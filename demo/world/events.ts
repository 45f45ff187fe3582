/*
 * Hands out a world's events and answers questions about a single one: its end, its topic, its
 * guests, whether somebody is confirmed. Removal edits the array from eventsOf in place, so it
 * counts on getting that same array back on later calls. The topic made from an event ties it to
 * its comments and, by its link, to its notifications.
 */
import type { RsvpStatus } from "@/api/groups/events";
import type { Account } from "./accounts.ts";
import { commentsOf } from "./comments.ts";
import { planEvents } from "./eventsPlan.ts";
import { eventIdsOf, type WorldEvent } from "./eventsRecord.ts";
import { kept } from "./kept.ts";
import { takeBack } from "./notify.ts";
import type { Topic } from "./topics.ts";
import type { World } from "./world.ts";

export const eventsOf = kept((world): WorldEvent[] => planEvents(world, eventIdsOf(world)));

/** When it is over. One without a sound end is a moment. */
export const endOf = ({ starts, ends }: WorldEvent) => (ends > starts ? ends : starts);

export const eventTopic = ({ id, title, host, createdAt }: WorldEvent): Topic => ({
  id,
  type: "event",
  name: "event",
  about: title,
  link: `/events/${id}`,
  owner: host,
  at: createdAt,
});

/** Removes it with all that was said about it. */
export function removeEvent(world: World, event: WorldEvent) {
  const all = eventsOf(world);
  all.splice(all.indexOf(event), 1);
  const topic = eventTopic(event);
  // The spread makes a copy, so the loop doesn't depend on what remove does to the source it is
  // reading.
  for (const comment of [...commentsOf(world).on(topic)]) commentsOf(world).remove(comment);
  takeBack(world, { link: topic.link });
}

export const guestsOf = ({ rsvps }: WorldEvent, status: RsvpStatus) =>
  [...rsvps].filter(([, rsvp]) => rsvp.status === status).map(([guest]) => guest);

/** Going, with nothing left to sign. */
export const isConfirmed = ({ rsvps, requirements }: WorldEvent, guest: Account) =>
  rsvps.get(guest)?.status === "going" &&
  requirements.every(({ needs_signature, signed }) => !needs_signature || signed.has(guest));
