import type { FeedItem } from "@/api/records/social";
import type { Account } from "./accounts.ts";
import { playNews } from "./playNews.ts";
import {
  createPostWriter,
  type PostCards,
  type PostFields,
  type PostWriter,
  weekPosts,
} from "./posts.ts";
import { createRandom, type Random } from "./random.ts";
import { type Session, sessionPlan, sessionShare, sessionSummary, sessionsOf } from "./sessions.ts";
import { day, hour } from "./time.ts";
import { createWeeks, weekKeyOf, weekRecap, weekSummary } from "./weeks.ts";
import type { World } from "./world.ts";

type News = {
  type: "post" | "upscore" | "clear" | "weekly_challenge";
  /** Nobody, where the account is gone. */
  owner?: Account;
  at: number;
  fields: Partial<FeedItem>;
  /** What the owner did, in a few words. */
  deed: string;
};

export type StoredItem = News & {
  id: number;
  /** When each player pumped it. */
  pumps: Map<Account, number>;
};

/** How far back the feed goes. A player's own posts are kept for good. */
const reach = 45 * day;

type Weeks = ReturnType<typeof createWeeks>;
type Week = Parameters<typeof weekSummary>;

/** What a player can show at that time: a recent evening, with heart rates if there is one, and the last week. */
function cardsAt(world: World, weeks: Weeks, player: Account, at: number): PostCards {
  const evenings = sessionsOf(world.plays, player).filter(({ length }) => length > 6);
  const before = evenings.filter(([{ at: start }]) => start < at - 2 * hour);
  const watched = before.slice(0, 3).find((session) => session.some(({ heart }) => heart));
  const latest = (watched ?? before[0] ?? evenings.at(-1)) as Session;
  const ownWeeks = [...weeks].filter(([, week]) => week.some(({ play }) => play.player === player));
  const last = ownWeeks.find(([key]) => key < weekKeyOf(at)) ?? (ownWeeks.at(-1) as Week);
  return {
    LIVE: sessionSummary(latest),
    WC_SUMMARY: weekSummary(...last),
    WC_PERSONAL: weekRecap(...last, player),
    SHARE: sessionShare(latest),
    SUMMARY: sessionSummary(before[1] ?? latest),
    SESSION_PLAN: sessionPlan(world.songs, player),
  };
}

type Circle = {
  authors: readonly Account[];
  /** How many items the feed has of them all. */
  size: number;
  /** How often each one's plays are told of. */
  rounds: number;
  olderPosts?: number;
  write: PostWriter;
};

function createNews(world: World, random: Random, now: number) {
  const weeks = createWeeks(world.plays.all);

  /** Posts fill up what the plays leave. */
  const tell = ({ authors, size, rounds, olderPosts = 0, write }: Circle): News[] => {
    const players = authors.filter(({ id }) => world.plays.of(id).length);
    const plays = players.flatMap((owner, index) => {
      const turns = Array.from({ length: rounds }, (_, round) => index * rounds + round);
      const news = playNews(world.plays, weeks, owner, now - reach, turns);
      return news.map((each) => ({ ...each, owner }));
    });
    const recent = size - plays.length;
    const posts = Array.from({ length: recent + olderPosts }, (_, index): News => {
      const at = now - reach * ((index + random.next()) / recent) ** 1.5;
      const owner = authors[index % authors.length] as Account;
      const cards = () => cardsAt(world, weeks, owner, at);
      const fields = write(players.includes(owner) ? cards : undefined);
      return { type: "post", owner, at, fields, deed: "wrote a post" };
    });
    return [...plays, ...posts];
  };

  const [viewer, ...accounts] = world.accounts as [Account, ...Account[]];
  const authors = accounts.filter(({ follows }) => follows.size);
  const friends = authors.filter(({ id }) => viewer.follows.has(id));
  const strangers = authors.filter((author) => !friends.includes(author));
  const pastWeeks = [...weeks].filter(([key]) => key < weekKeyOf(now));
  const write = createPostWriter(random, 15);
  return [
    ...tell({
      authors: [viewer],
      size: 12,
      rounds: 2,
      olderPosts: 18,
      write: createPostWriter(random, 0),
    }),
    ...tell({ authors: friends, size: 65, rounds: 1, write }),
    ...tell({ authors: strangers, size: 53 - weekPosts.length, rounds: 4, write }).map(
      // Some have left since.
      (news, index) => (index % 12 === 5 ? { ...news, owner: undefined } : news),
    ),
    ...weekPosts.map(
      (writeWeek, index): News => ({
        type: "post",
        owner: accounts.find(({ avatar }) => avatar === "system"),
        at: now - (2 + 7 * index) * day,
        fields: writeWeek(weekSummary(...(pastWeeks[index] as Week))),
        deed: "looked back on the week",
      }),
    ),
  ];
}

/** How many players have pumped an item, in turn. */
const pumpCounts = [3, 0, 7, 1, 12, 2, 0, 40, 5, 19, 1];

function createFeed(world: World, now: number) {
  const random = createRandom(9);
  const lastIds = new Map<string, number>();
  const number = (news: News, pumps: StoredItem["pumps"]): StoredItem => {
    const id = (lastIds.get(news.type) ?? 0) + 1;
    lastIds.set(news.type, id);
    return { ...news, id, pumps };
  };
  let items = createNews(world, random, now)
    .sort((a, b) => a.at - b.at)
    .map((news, index) => {
      const count = pumpCounts[index % pumpCounts.length] as number;
      const others = world.accounts.filter((account) => account !== news.owner);
      // Newcomers haven't pumped anything yet, except for what everybody has.
      const active = others.filter(({ follows }) => follows.size);
      const fans = random.sample(count < others.length ? active : others, count);
      const pumps = fans.map((fan): [Account, number] => {
        return [fan, news.at + (now - news.at) * random.next()];
      });
      return number(news, new Map(pumps));
    })
    .reverse();

  return {
    begun: now,
    /** Those that were attached since the start; the others are drawn. */
    photos: [] as Blob[],
    /** Everybody's, the latest first. */
    recent: () => items.filter(({ at }) => at > now - reach),
    postsOf: (owner: Account) =>
      items.filter((item) => item.type === "post" && item.owner === owner),
    find: (type: string, id: string) =>
      items.find((item) => item.type === type && String(item.id) === id),
    post(owner: Account, fields: PostFields) {
      const news: News = { type: "post", owner, at: Date.now(), fields, deed: "wrote a post" };
      const item = number(news, new Map());
      items = [item, ...items];
      return item;
    },
    remove(item: StoredItem) {
      items = items.filter((each) => each !== item);
    },
  };
}

const made = new WeakMap<World, ReturnType<typeof createFeed>>();

/** The feed of a world; a reset forgets it with the rest. */
export function feedOf(world: World) {
  const feed = made.get(world) ?? createFeed(world, Date.now());
  made.set(world, feed);
  return feed;
}
