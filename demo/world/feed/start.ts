import type { Account } from "../accounts.ts";
import { type Challenge, challengesOf, standingOf } from "../challenges/challenges.ts";
import { weekRecap, weekSummary } from "../challenges/reports.ts";
import type { Random } from "../random.ts";
import {
  type Session,
  sessionPlan,
  sessionShare,
  sessionSummary,
  sessionsOf,
} from "../sessions.ts";
import { day, hour } from "../time.ts";
import type { World } from "../world.ts";
import { type PlayNews, playNews } from "./playNews.ts";
import { createPostWriter, type PostCards, type PostWriter, weekPosts } from "./posts.ts";

/** How far back the feed goes. Profiles also show older posts. */
export const reach = 45 * day;

/** A feed item without its id and pumps. */
export type FeedNews = Omit<PlayNews, "type" | "plays"> & {
  type: "post" | PlayNews["type"];
  /** Missing if the account was deleted. */
  owner?: Account;
  plays?: PlayNews["plays"];
};

/** Cards that a player could post at that time: a recent evening, with heart rates if possible, and the last week. */
function cardsAt(
  { plays, songs }: World,
  weeks: readonly Challenge[],
  player: Account,
  at: number,
): PostCards {
  const evenings = sessionsOf(plays, player).filter(({ length }) => length > 3);
  const before = evenings.filter(([{ at: start }]) => start < at - 2 * hour);
  const watched = before.slice(0, 3).find((session) => session.some(({ heart }) => heart));
  const latest = (watched ?? before[0] ?? evenings.at(-1)) as Session;
  const tookPart = ({ entries }: Challenge) => !!standingOf(entries.main, player);
  const last = (weeks.find((week) => week.ends <= at && tookPart(week)) ??
    weeks.findLast(tookPart) ??
    weeks[0]) as Challenge;
  // Getters, since each post only uses one or two.
  return {
    get LIVE() {
      return sessionSummary(latest);
    },
    get WC_SUMMARY() {
      return weekSummary(last, weeks[weeks.indexOf(last) - 1]);
    },
    get WC_PERSONAL() {
      return weekRecap(last, player);
    },
    get SHARE() {
      return sessionShare(latest);
    },
    get SUMMARY() {
      return sessionSummary(before[1] ?? latest);
    },
    get SESSION_PLAN() {
      return sessionPlan(songs, player);
    },
  };
}

type Circle = {
  authors: readonly Account[];
  /** How many feed items they have in total. */
  size: number;
  /** How many rounds of items about plays each of them gets. */
  rounds: number;
  olderPosts?: number;
  write: PostWriter;
};

/** The feed from before the start, unsorted. */
export function createFeedStart(world: World, random: Random) {
  const now = world.start;
  const plays = world.plays.start;
  const weeks = challengesOf(world);

  /** Items about plays, filled up with posts. */
  const tell = ({ authors, size, rounds, olderPosts = 0, write }: Circle): FeedNews[] => {
    const players = authors.filter(({ id }) => plays.of(id).length);
    const played = players.flatMap((owner, index) => {
      const turns = Array.from({ length: rounds }, (_, round) => index * rounds + round);
      const news = playNews(plays, weeks, owner, now - reach, turns);
      return news.map((each) => ({ ...each, owner }));
    });
    const recent = size - played.length;
    const posts = Array.from({ length: recent + olderPosts }, (_, index): FeedNews => {
      const at = now - reach * ((index + random.next()) / recent) ** 1.5;
      const owner = authors[index % authors.length] as Account;
      const cards = () => cardsAt(world, weeks, owner, at);
      const fields = write(players.includes(owner) ? cards : undefined);
      return { type: "post", owner, at, fields, deed: "wrote a post" };
    });
    return [...played, ...posts];
  };

  const [viewer, ...authors] = world.regulars as [Account, ...Account[]];
  const friends = authors.filter(({ id }) => viewer.follows.has(id));
  const strangers = authors.filter((author) => !friends.includes(author));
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
      // Some accounts have been deleted since.
      (news, index) => (index % 12 === 5 ? { ...news, owner: undefined } : news),
    ),
    ...weekPosts.map((writeWeek, index): FeedNews => {
      return {
        type: "post",
        owner: world.accounts.find(({ avatar }) => avatar === "system"),
        at: now - (2 + 7 * index) * day,
        fields: writeWeek(weekSummary(weeks[index + 1] as Challenge, weeks[index])),
        deed: "looked back on the week",
      };
    }),
  ];
}
