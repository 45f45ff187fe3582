/*
 * Holds the list of feed items, latest first, and looks items up in it by owner, type or id. It
 * begins with the news from createFeedStart, which get their ids, links and pumps here. Later
 * posts and imported plays go in front through `add`. The returned functions share `items`, which
 * `add` and `remove` replace with a new array.
 */
import type { Account } from "../accounts.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import { takeBack } from "../notify.ts";
import { createRandom } from "../random.ts";
import { chartName, excerpt, type Topic } from "../topics.ts";
import type { World } from "../world.ts";
import { arrivalNews } from "./playNews.ts";
import type { PostFields } from "./posts.ts";
import { createFeedStart, type FeedNews, reach } from "./start.ts";

export type StoredItem = FeedNews &
  Topic & {
    /** When each player pumped it. */
    pumps: Map<Account, number>;
  };

const names = {
  post: "post",
  upscore: "upscore",
  clear: "clear",
  weekly_challenge: "weekly challenge score",
};

/** The first words of a post; for plays, the chart or how many there are. */
function aboutOf({ fields, plays }: FeedNews) {
  // A single play is named by its chart, several by their number. An empty list falls through to
  // the text.
  const [play, ...others] = plays ?? [];
  if (play) return others.length ? `${others.length + 1} charts` : chartName(play.chart);
  // Cuts out card markers, even those that span lines. A post of cards alone leaves no words, so
  // no excerpt is made.
  const text = fields.content?.replace(/\[\[.*?\]\]/gs, "").trim();
  return text && excerpt(text);
}

/** Pump counts, in rotation. */
const pumpCounts = [3, 0, 7, 1, 12, 2, 0, 40, 5, 19, 1];

function createFeed(world: World) {
  const { accounts, regulars, start } = world;
  const random = createRandom(9);
  const ids = {
    post: createIds("post"),
    upscore: createIds("upscore"),
    clear: createIds("clear"),
    weekly_challenge: createIds("weekly challenge"),
  };
  // Each call draws the next id of its type, so news must become an item only once: the link and
  // `find` depend on that id.
  const createItem = (news: FeedNews, pumps: StoredItem["pumps"] = new Map()): StoredItem => {
    const { type, plays = [] } = news;
    const id = ids[type]();
    // The app has no page for weekly challenge scores, but one for each play.
    const link = type === "weekly_challenge" ? `/play/${plays[0]?.id}` : `/${type}/${id}`;
    return { ...news, id, name: names[type], about: aboutOf(news), link, pumps };
  };

  /** Latest first. */
  let items = createFeedStart(world, random)
    .sort((a, b) => a.at - b.at)
    .map((news, index) => {
      // The items are still oldest first here, so ids and pump counts are handed out by age. The
      // list is reversed afterwards.
      const count = pumpCounts[index % pumpCounts.length] as number;
      const others = accounts.filter((each) => each !== news.owner && each.created_at < start);
      // Newcomers have only pumped what everybody has.
      const active = others.filter((each) => regulars.includes(each));
      // With 30 others, a count of 12 draws from the regulars among them, but 40 draws from all
      // 30.
      const fans = random.sample(count < others.length ? active : others, count);
      const pumps = fans.map((fan): [Account, number] => {
        return [fan, news.at + (start - news.at) * random.next()];
      });
      return createItem(news, new Map(pumps));
    })
    .reverse();

  // Doesn't sort, so the news has to be later than what is already there.
  const add = (news: FeedNews) => {
    const item = createItem(news);
    items = [item, ...items];
    return item;
  };

  world.plays.onArrival((arrival) => {
    for (const news of arrivalNews(world.plays, arrival)) add({ ...news, owner: arrival.player });
  });

  return {
    /** Everybody's, latest first. */
    recent: () => items.filter(({ at }) => at > start - reach),
    /** All that somebody was pumped for. */
    itemsOf: (owner: Account) => items.filter((item) => item.owner === owner),
    postsOf: (owner: Account) =>
      items.filter((item) => item.type === "post" && item.owner === owner),
    // Ids are compared as text, so a number also matches its digits in an address.
    find: (type: string, id: unknown) =>
      items.find((item) => item.type === type && String(item.id) === String(id)),
    post: (owner: Account, fields: PostFields) =>
      add({ type: "post", owner, at: Date.now(), fields, deed: "wrote a post" }),
    remove(item: StoredItem) {
      // Compares by identity: a copy of the item would remove nothing.
      items = items.filter((each) => each !== item);
      takeBack(world, { link: item.link });
    },
  };
}

/** The feed and what was posted to it. */
export const feedOf = kept(createFeed);
