/*
 * Scripts one long conversation between the viewer and a single friend, as test data. A running
 * clock, at, is set to the start of each stretch and moved on by say, which sends every message
 * here, so the calls have to stay in the order of their times. Some messages are kept in variables
 * because later steps answer, pin or react to them. Cards are mostly built when a message is read.
 */
import type { Account } from "../accounts.ts";
import { lazy } from "../lazy.ts";
import { songListsOf } from "../songs/lists.ts";
import { sharedListsOf } from "../songs/sharedLists.ts";
import { day, hour, minute } from "../time.ts";
import type { World } from "../world.ts";
import { cardsOf, cardTypes } from "./cards.ts";
import { type Conversations, pin, type StoredMessage, unsend } from "./conversations.ts";
import { chatter } from "./talks.ts";

const photo = (name: string, width: number, height: number): Partial<StoredMessage> => ({
  type: "image",
  image: { url: `/pictures/photo/${width}x${height}/${name}.svg`, width, height },
});

/** 120 messages over five days. The latest ones, which the app shows, have every kind among them. */
export function addLongTalk(conversations: Conversations, world: World, viewer: Account) {
  const friend = world.byName("theo.pads");
  if (!friend) return;
  const talk = conversations.direct(viewer, friend);
  const begun = world.start - 5 * day;
  talk.createdAt = begun;
  let at = begun;
  // Moves the shared clock on before it sends, so a pause of 0 gives a message the same time as
  // the one before. The facts come last and can replace the content or the time.
  const say = (sender: Account, content: string, facts: Partial<StoredMessage> = {}, pause = 2) => {
    at += pause * minute;
    return conversations.send(talk, sender, { content, at, ...facts });
  };
  const cards = cardsOf(world, [viewer, friend]);
  const friends = cardsOf(world, [friend, viewer]);

  // Even numbers are the friend's, who therefore opens each evening. Message 30 is sent a day and
  // two minutes after the beginning.
  for (let index = 0; index < 90; index++) {
    // Three evenings of thirty messages.
    if (index % 30 === 0) at = begun + (index / 30) * day;
    say(index % 2 ? viewer : friend, chatter[index % chatter.length] as string);
  }
  // The second message of the second evening. The index holds because the conversation was empty
  // before the loop.
  const plan = talk.messages[31] as StoredMessage;

  at = world.start - 27 * hour;
  say(friend, "", photo("from-the-roof", 900, 1_200));
  const look = say(friend, "The view from up here. Look at it!", {}, 0);
  say(viewer, "Where IS this?? 😍", { answered: look });
  say(viewer, "", { type: cardTypes.link_share, card: cards.upscore }, 40);
  const proud = say(viewer, "Finally!! I have been chasing this one since the spring", {}, 0);
  say(friend, "🎉🎉🎉");
  say(friend, "That's not fair, I only just caught up", { answered: proud });
  say(friend, "", { type: cardTypes.challenge_card, card: friends.challenge }, 5);
  // The edit time is worked out before say moves the clock: sent at +2 minutes, edited at +3, so
  // one minute later.
  say(viewer, "Challenge accepted.", { editedAt: at + 3 * minute });
  unsend(talk, say(viewer, "I'm not even scared"));
  say(friend, "", { type: cardTypes.share, card: () => friends.session() }, 90);
  say(friend, "Good evening! My legs disagree.", {}, 0);

  // The pauses below add up to 108 minutes, so the talk ends 42 minutes before the world's start.
  at = world.start - 2.5 * hour;
  // Only once somebody reads of it: the player's lists take their time.
  const shareWarmUp = lazy(() => {
    const { warmUp } = songListsOf(world);
    return warmUp && sharedListsOf(world).share(warmUp, talk);
  });
  say(viewer, "", { type: cardTypes.list_share, card: () => cards.list(shareWarmUp()) });
  say(viewer, "Something for the warm-up. The last one is a trap, so leave it for later.", {}, 0);
  say(friend, "I trust you and I shouldn't", {}, 7);
  const hop = { shareType: "hour_of_power", leaderboardEligible: true };
  say(friend, "", { type: cardTypes.share, card: () => friends.session(hop) }, 30);
  say(viewer, "", photo("arcade-street", 1_600, 900), 12);
  say(viewer, "On my way, the bus takes the scenic route today");
  say(friend, "", { type: cardTypes.link_share, card: friends.post }, 20);
  say(friend, "", { type: cardTypes.link_share, card: friends.story }, 3);
  say(friend, "", { type: cardTypes.note_thread, card: friends.note }, 8);
  // Looked up before this answer is added, so it is the note just above.
  say(viewer, "Sunday mornings? Who are you?", { answered: talk.messages.at(-1) });
  say(friend, "👟 STOMP! Your turn.", { type: "stomp" }, 4);
  say(viewer, "👟 STOMP! Your turn.", { type: "stomp" });
  say(friend, "https://tavoro.example/events/harbour-arcade-spring-road-trip-2026-registration");
  const train = say(
    friend,
    "The train leaves at 8:40 from platform 3. I have both tickets, so please don't be late, or I'll have to dance your songs as well as mine, and nobody wants to see that.",
  );
  say(viewer, "I'll be there at 8:39", { answered: train });
  say(friend, "That is what I'm afraid of");
  say(viewer, "😇");
  say(friend, "See you tomorrow!", {}, 6);

  // Each pin goes to the front, which leaves train, proud, plan: latest first.
  for (const message of [plan, proud, train]) pin(talk, message, true);
  proud.reactions.set(friend, "fire");
  train.reactions.set(viewer, "laugh").set(friend, "pump");
  // A kind that the app doesn't know.
  look.reactions.set(viewer, "high-five");
  // Sending marks a message as seen for its sender alone, so the friend's last line would still be
  // unread for the viewer.
  for (const member of talk.members.values()) member.seen = talk.messages.length;
}
