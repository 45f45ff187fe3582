/*
 * Finds what a report is about from its target type and id. `findReported` picks a finder by type,
 * and that gives a link, a `remove` callback, or both. Nothing is taken down during the lookup;
 * that waits until the caller runs `remove`. A falsy result means the target wasn't found, while
 * an empty object means that the type has no finder.
 */
import type { ReportRequest } from "@/api/groups/moderation";
import { commentsOf } from "./comments.ts";
import { eventsOf, eventTopic, removeEvent } from "./events.ts";
import { feedOf } from "./feed/feed.ts";
import { liveRoomsOf } from "./live/rooms.ts";
import { unsend } from "./messages/conversations.ts";
import { conversationsOf } from "./messages/messages.ts";
import { storiesOf } from "./messages/stories.ts";
import type { World } from "./world.ts";

type Reported = {
  /** Its page. What is said in private has none. */
  link?: string;
  /** Missing for what moderators can't take down. */
  remove?: () => void;
};

type Find = (world: World, id: string) => Reported | null | undefined;

const inFeed =
  (type: string): Find =>
  (world, id) => {
    const item = feedOf(world).find(type, id);
    return item && { link: item.link, remove: () => feedOf(world).remove(item) };
  };

const comment: Find = (world, id) => {
  const found = commentsOf(world).find(id);
  return found && { link: found.topic.link, remove: () => commentsOf(world).remove(found) };
};

/**
 * The keys are the report's target types, which can differ from the feed's:
 * `weekly_challenge_play` is looked up as `weekly_challenge`.
 */
const finders: Record<string, Find> = {
  post: inFeed("post"),
  upscore: inFeed("upscore"),
  clear: inFeed("clear"),
  weekly_challenge_play: inFeed("weekly_challenge"),
  tournament_discussion: comment,
  user: (world, id) => world.account(id) && { link: `/profile/${id}` },
  // This link is made from the id alone, without a check that the venue exists.
  world_max_venue: (_, id) => ({ link: `/world-max/${id}` }),
  song_of_week_pick: (_, id) => ({ link: `/song-of-the-week/${id}` }),
  event(world, id) {
    const event = eventsOf(world).find((each) => String(each.id) === id);
    return event && { link: eventTopic(event).link, remove: () => removeEvent(world, event) };
  },
  story(world, id) {
    const story = storiesOf(world).find(id);
    return story && { remove: () => storiesOf(world).remove(story) };
  },
  message(world, id) {
    // A message id is its conversation's id plus a hyphen and a number, so "abc-12" is looked for
    // in conversation "abc". An unsent message counts as gone.
    const conversation = conversationsOf(world).find(id.replace(/-\d+$/, ""));
    const message = conversation?.messages.find((each) => each.id === id && each.type !== "unsent");
    return conversation && message && { remove: () => unsend(conversation, message) };
  },
  live_message(world, id) {
    const isIt = (line: { id: number }) => String(line.id) === id;
    const room = liveRoomsOf(world).all.find(({ chat }) => chat.some(isIt));
    const remove = () => room?.chat.splice(room.chat.findIndex(isIt), 1);
    return room && { link: `/live/${room.id}`, remove };
  },
};

/** What a report is about. Nothing if it is gone. */
export function findReported(world: World, { target_type, target_id }: ReportRequest) {
  // The suffix goes first, so all kinds of comments share one finder and need no entry of their
  // own.
  const find = target_type.endsWith("_comment") ? comment : finders[target_type];
  return find ? find(world, String(target_id)) : {};
}
