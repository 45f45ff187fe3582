/*
 * Fills a world with the conversations that exist before anything happens in it. The first regular
 * player is the viewer and gets the pairs, the long talk and the squads; the other regulars then
 * get short talks with people they follow. Messages go through send with a time in the past, and
 * what a member has seen is set afterwards, because sending changes it. The steps share one random
 * source, so their order matters for what each of them draws.
 */
import type { Account } from "../accounts.ts";
import { createRandom, type Random } from "../random.ts";
import { sharedListsOf } from "../songs/sharedLists.ts";
import { day, hour, minute } from "../time.ts";
import type { World } from "../world.ts";
import { cardsOf, cardTypes } from "./cards.ts";
import type { Conversations, StoredConversation, StoredMessage } from "./conversations.ts";
import { addLongTalk } from "./longTalk.ts";
import { asMember, type Role } from "./members.ts";
import { squadTalk, talks } from "./talks.ts";

type Start = { conversations: Conversations; world: World; random: Random };

/** Fills the conversation with a talk in which the two take turns, the other one first. */
function takeTurns(
  conversations: Conversations,
  talk: StoredConversation,
  lines: readonly string[],
  begun: number,
) {
  // Members come in the order in which they joined. In a new conversation the one who was passed
  // to direct first is first here, so the other one opens the talk.
  const [first, second] = [...talk.members.keys()] as [Account, Account];
  talk.createdAt = begun;
  for (const [index, content] of lines.entries()) {
    // Seventeen minutes apart: the fourth line comes 51 minutes after the first.
    const at = begun + index * 17 * minute;
    conversations.send(talk, index % 2 ? first : second, { content, at });
  }
  // Sending updates what its sender has seen and nobody else, so without this the last line would
  // be unread for one of them.
  for (const member of talk.members.values()) member.seen = talk.messages.length;
}

type Habit = {
  daysAgo: number;
  /** What they have written since, unread. */
  unread?: readonly string[];
  /**
   * One more message from the viewer after the talk. What it leaves out, such as the content, gets
   * the defaults of send.
   */
  last?: Partial<StoredMessage>;
  theme?: string;
  isPinned?: boolean;
};

const photo = { url: "/pictures/photo/1200x900/cabinets.svg", width: 1_200, height: 900 };

/** The first player's conversations with one other, by that one's name. */
const pairs: Readonly<Record<string, Habit>> = {
  nine_lives: { daysAgo: 6, isPinned: true },
  mossy: { daysAgo: 2, unread: ["Look who is up early", "안녕!!", "Coffee before doubles? ☕"] },
  "night.bus": {
    daysAgo: 3,
    unread: [
      "ok so",
      "you won't believe this",
      "I was on my way home",
      "and the machine was free",
      "completely free",
      "on a Friday",
      "so of course I stayed",
      "one song, I said",
      "it was nine",
      "NINE",
      "and the last one was a new best",
      "Anyway, how are you? And did you ever find out what that noise on the left pad was, or do we still pretend that it belongs to the music?",
    ],
  },
  otterly: { daysAgo: 9, theme: "kakao" },
  Saffron: { daysAgo: 1 },
  santi: { daysAgo: 16, last: { type: "image", image: photo } },
  juno: { daysAgo: 45, last: { type: "unsent" } },
  grumble: { daysAgo: 10, unread: ["Overrated.", "All of it.", "Hello??"] },
};

function addPairs(start: Start, viewer: Account) {
  const { conversations, world } = start;
  // The index picks the script and shifts the time. A name that the world doesn't know is skipped
  // but still counts, so the others keep their places.
  for (const [index, [name, habit]] of Object.entries(pairs).entries()) {
    const other = world.byName(name);
    if (!other) continue;
    const { daysAgo, unread = [], last, theme = "", isPinned = false } = habit;
    const talk = conversations.direct(viewer, other);
    // For mossy, with index 1 and two days, this is 2 days, 2 hours and 37 minutes before the
    // world's start.
    const begun = world.start - daysAgo * day - 2 * hour - index * 37 * minute;
    takeTurns(conversations, talk, talks[index % talks.length] ?? [], begun);
    talk.theme = theme;
    // Has to come after the talk and before the unread lines: what the viewer has seen stops here,
    // so mossy's three lines count as unread. Replacing the value keeps the viewer's place among
    // the members.
    talk.members.set(viewer, asMember({ isPinned, seen: talk.messages.length }));
    // Eight lines of a script end after 119 minutes, just before this. A longer script would run
    // past it.
    const at = begun + 2 * hour;
    if (last) conversations.send(talk, viewer, { at, ...last });
    for (const [line, content] of unread.entries()) {
      conversations.send(talk, other, { content, at: at + line * minute });
    }
  }
  const newcomer = world.byName("newcomer");
  // No messages here, so its creation time is what places it in the viewer's list.
  if (newcomer) conversations.direct(viewer, newcomer).createdAt = newcomer.created_at + minute;
}

type Squad = {
  title: string;
  /**
   * Includes the viewer.
   */
  size: number;
  role: Role;
  /** How many messages it has, if not the usual few. */
  said?: number;
  unread: number;
  /**
   * The last message is five minutes older than this.
   */
  hoursAgo: number;
};

const squads: readonly Squad[] = [
  { title: "Thursday doubles", size: 6, role: "creator", unread: 5, hoursAgo: 0.5 },
  { title: "Singles above 20", size: 14, role: "moderator", said: 130, unread: 0, hoursAgo: 32 },
  {
    title: "Road trip to the Harbour Arcade, spring and summer",
    size: 4,
    role: "member",
    unread: 0,
    hoursAgo: 62,
  },
];

/** Something for each kind of activity that a squad collects, behind some talk and before the last word. */
function squadMessages(squad: StoredConversation, world: World, count: number) {
  const cards = cardsOf(world, [...squad.members.keys()]);
  // Whoever of the squad comes last among the world's players. As sender in the facts, this one
  // replaces the sender that addSquad picks.
  const rival = world.players.findLast((each) => squad.members.has(each)) as Account;
  const shared: Partial<StoredMessage>[] = [
    { type: cardTypes.link_share, card: cards.replay },
    { type: cardTypes.link_share, card: cards.score },
    { type: cardTypes.share, card: () => cards.session() },
    { type: cardTypes.list_share, card: () => cards.list(sharedListsOf(world).of(squad)[0]) },
    { type: cardTypes.challenge_card, sender: rival, card: cardsOf(world, [rival]).challenge },
  ];
  // The shared ones count towards the total: of 16 messages 11 are talk, ten before the five
  // shared ones and one after. The squad's size shifts the first line, so squads of different
  // sizes can begin differently.
  const said = Array.from({ length: count - shared.length }, (_, line) => ({
    content: squadTalk[(line + squad.members.size) % squadTalk.length],
  }));
  return [...said.slice(0, -1), ...shared, ...said.slice(-1)];
}

function addSquad({ conversations, world, random }: Start, viewer: Account, plan: Squad) {
  const { title, size, role, said = 16, unread, hoursAgo } = plan;
  const others = world.regulars.filter((each) => each !== viewer && each.username !== "grumble");
  const friends = random.sample(others, size - 1);
  // The first one becomes the creator, so the viewer goes first in a squad of their own and last
  // in any other.
  const members = role === "creator" ? [viewer, ...friends] : [...friends, viewer];
  const squad = conversations.start(members, {
    title,
    avatar: `/pictures/jacket/${encodeURIComponent(title)}.svg`,
    createdAt: world.start - 90 * day,
  });
  const messages = squadMessages(squad, world, said);
  for (const [line, facts] of messages.entries()) {
    const at = world.start - hoursAgo * hour - (messages.length - line) * 5 * minute;
    // The last one has never looked in: a badge of 99+.
    conversations.send(squad, random.pick(friends.slice(0, -1)), { ...facts, at });
  }
  // Set after sending, since a message sent in the viewer's name would move it. With 16 messages
  // and 5 unread, the viewer has seen 11. This is also what makes the viewer a moderator.
  squad.members.set(viewer, asMember({ role, seen: messages.length - unread }));
}

/** The conversations from before the start. The first player has some of every kind. */
export function addStartingTalks(conversations: Conversations, world: World) {
  const [viewer, ...others] = world.regulars as [Account, ...Account[]];
  const start = { conversations, world, random: createRandom(15) };
  addPairs(start, viewer);
  addLongTalk(conversations, world, viewer);
  for (const plan of squads) addSquad(start, viewer, plan);
  // A squad in which nobody has written yet, with the viewer as a plain member.
  conversations.start([others[0] as Account, viewer], {
    title: "Sunday beginners",
    createdAt: world.start - 12 * day,
  });
  for (const account of others) {
    // Ids without an account are dropped.
    const friends = [...account.follows].flatMap((id) => world.account(id) ?? []);
    for (const friend of friends.filter((each) => each !== viewer).slice(0, 2)) {
      const known = conversations.direct(account, friend);
      // Two players who follow each other share one conversation, which comes up from both sides.
      // It is filled the first time and left alone the second.
      if (known.messages.length) continue;
      const { pick, int } = start.random;
      takeTurns(conversations, known, pick(talks), world.start - int(1, 40) * day);
    }
  }
}
