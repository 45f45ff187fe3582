import type { MessageEmbedPayload } from "@/api/records/embeds";
import { challenge, scoreShare } from "@/kit/embeds/scoreEmbeds";
import type { Account } from "./accounts.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { asPlay } from "./plays.ts";
import { createRandom, type Random } from "./random.ts";
import { day, hour, minute } from "./time.ts";
import type { World } from "./world.ts";

export type StoredMessage = {
  id: string;
  sender: Account;
  /** "text", or the kind of its card. */
  type: string;
  content: string;
  at: number;
  /** Called when the message is read, since most tests don't need the songs and plays behind it. */
  card?: () => MessageEmbedPayload | undefined;
};

export type StoredConversation = {
  id: string;
  /** Only squads have one. */
  title?: string;
  avatar?: string;
  createdAt: number;
  /** The first one created the squad. */
  members: Account[];
  messages: StoredMessage[];
  /** How many messages each member has seen. */
  seen: Map<Account, number>;
};

/** A conversation in which two people take turns. */
const talks = [
  ["Are you at the venue tonight?", "From seven. Save me a round of doubles?", "Deal 🤝"],
  ["그 채보 드디어 깼어요!!", "와 대박 축하해요 🎉", "다음엔 같이 해요"],
  ["Which shoes are those?", "Old running shoes, soles sanded flat."],
  ["¿Jugamos el jueves?", "Sí, pero sin dobles, mis rodillas…"],
  ["You left your water bottle on cabinet 2.", "Again?! I'll pick it up tomorrow, thank you."],
  ["Your score on the weekly chart is rude.", "It took eleven tries 😅"],
  ["Besok latihan bareng?", "Boleh, jam berapa?", "Jam lima ya", "Oke, sampai ketemu!"],
  [
    "Could you look at my replay? I lose the run in the second chorus every single time, and I can't tell whether it is the crossover before it or just my breath.",
    "You turn too early. Stay on the left pad for two more steps.",
    "That was the whole problem.",
  ],
];

const squadTalk = [
  "Who's in for Thursday?",
  "Me!",
  "Count me in, but I'll be late.",
  "Cabinet 1's right pad has been fixed, finally.",
  "저도 갈게요 🙋",
  "Somebody bring tape.",
  "New songs are up, has anybody tried them?",
  "All of them. Don't ask about my legs.",
];

const squads = [
  { title: "Thursday doubles", size: 6 },
  { title: "Singles above 20", size: 14 },
  { title: "Road trip to the Harbour Arcade, spring and summer", size: 4 },
];

const latest = ({ messages, createdAt }: StoredConversation) => messages.at(-1)?.at ?? createdAt;

function createConversations() {
  const nextId = createIds("conversation");
  const all: StoredConversation[] = [];
  const isDirect = ({ title, members }: StoredConversation, a: Account, b: Account) =>
    !title && members.includes(a) && members.includes(b);

  return {
    /** A player's conversations, latest first. */
    of: (user: Account) =>
      all.filter(({ members }) => members.includes(user)).sort((a, b) => latest(b) - latest(a)),
    start(members: Account[], facts: Partial<StoredConversation> = {}) {
      const id = String(nextId());
      const empty = { messages: [], seen: new Map(), createdAt: Date.now() };
      const conversation: StoredConversation = { id, members, ...empty, ...facts };
      all.push(conversation);
      return conversation;
    },
    direct(from: Account, to: Account) {
      return all.find((each) => isDirect(each, from, to)) ?? this.start([from, to]);
    },
    send(to: StoredConversation, sender: Account, message: Partial<StoredMessage>) {
      const id = `${to.id}-${to.messages.length + 1}`;
      to.messages.push({ id, sender, type: "text", content: "", at: Date.now(), ...message });
      to.seen.set(sender, to.messages.length);
    },
  };
}

type Conversations = ReturnType<typeof createConversations>;

function addTalks(conversations: Conversations, random: Random, world: World, now: number) {
  for (const account of world.regulars) {
    const friends = [...account.follows].slice(0, account.username === "mina" ? 9 : 2);
    for (const friend of friends.flatMap((id) => world.account(id) ?? [])) {
      const talk = conversations.direct(account, friend);
      const begun = now - random.int(1, 40) * day;
      talk.createdAt = begun;
      for (const [index, content] of random.pick(talks).entries()) {
        const at = begun + index * 17 * minute;
        conversations.send(talk, index % 2 ? friend : account, { content, at });
      }
      talk.seen.set(account, talk.messages.length).set(friend, talk.messages.length);
    }
  }
}

function addSquads(conversations: Conversations, random: Random, world: World, now: number) {
  const [founder, ...others] = world.regulars as [Account];
  /** Something to share, for members without plays. */
  const playOf = (members: readonly Account[]) => {
    const [play] = members.flatMap(({ id }) => [...world.plays.bests(id).values()]);
    return play ? asPlay(play) : {};
  };
  for (const [index, { title, size }] of squads.entries()) {
    const members = random.sample<Account>(others, size - 1);
    const avatar = index ? undefined : `/pictures/jacket/${encodeURIComponent(title)}.svg`;
    const createdAt = now - 90 * day;
    const squad = conversations.start([founder, ...members], { title, avatar, createdAt });
    const begun = now - (index * 30 + 2) * hour;
    for (const [line, content] of squadTalk.entries()) {
      conversations.send(squad, random.pick(members), { content, at: begun + line * 5 * minute });
    }
    const [sharer, rival] = members as [Account, Account];
    conversations.send(squad, sharer, {
      type: "link_share",
      card: () => scoreShare(playOf(members)),
      at: begun + 50 * minute,
    });
    conversations.send(squad, rival, {
      type: "challenge_card",
      card: () => challenge(playOf(members)),
      at: begun + 55 * minute,
    });
    squad.seen.set(founder, squad.messages.length - (index ? 0 : 5));
  }
}

export const conversationsOf = kept((world) => {
  const conversations = createConversations();
  const random = createRandom(15);
  addTalks(conversations, random, world, world.start);
  addSquads(conversations, random, world, world.start);
  return conversations;
});
