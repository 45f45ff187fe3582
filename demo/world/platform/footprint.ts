/*
 * Adds up the whole world into one report, with a function for each of community, venue, live
 * rooms and money. Nothing is stored here: each call counts again from the stores that the other
 * modules keep. Where a thing can be reached by several ways, a Set makes it count once.
 */
import { sum } from "@/lib/numbers";
import { ukTodayKey } from "@/lib/time/venueClock";
import { achievementsOf } from "../achievements.ts";
import { type Challenge, challengesOf } from "../challenges/challenges.ts";
import { commentsOf } from "../comments.ts";
import { eventsOf } from "../events.ts";
import { feedOf } from "../feed/feed.ts";
import { healthOf } from "../health.ts";
import { everybody } from "../idle.ts";
import { liveRoomsOf } from "../live/rooms.ts";
import { conversationsOf } from "../messages/messages.ts";
import { songListsOf } from "../songs/lists.ts";
import { serverTime } from "../time.ts";
import { accessOf } from "../venue/access.ts";
import { ladderOf } from "../venue/belts.ts";
import { drinksIn, fridgeOf } from "../venue/fridge.ts";
import { ledgerOf } from "../venue/ledger.ts";
import { receiptsOf } from "../venue/receipts.ts";
import { visitsOf } from "../venue/visits.ts";
import type { World } from "../world.ts";
import { stepsIn } from "./playFigures.ts";

/**
 * Copies the list first, since Sets and other iterables have no map of their own.
 */
const total = <T>(list: Iterable<T>, count: (each: T) => number) => sum([...list].map(count));

/** Everything that has been in the feed, however old. */
export function feedItemsOf(world: World) {
  const { recent, postsOf } = feedOf(world);
  // An item may be both among the recent ones and among its author's posts. The Set drops the
  // second only if it is the same object.
  return new Set([...recent(), ...world.accounts.flatMap(postsOf)]);
}

/** What members do with each other. */
function communityOf(world: World) {
  const { accounts } = world;
  const items = feedItemsOf(world);
  // Comments come from two sides: those on feed items, whatever their age, and all others since
  // the start. The Set counts those found on both sides once.
  const { on, all } = commentsOf(world);
  // Threads of other things are made up when they are first read, which must not change the total.
  const comments = new Set([
    ...[...items].flatMap(on),
    ...all().filter(({ at }) => at >= world.start),
  ]);
  // Pumps on comments count as well as those on feed items.
  const pumps = total([...items, ...comments], (each) => each.pumps.size);
  const follows = total(accounts, (account) => account.follows.size);
  // A conversation turns up for each account that takes part, but must count once, also for its
  // messages.
  const conversations = new Set(accounts.flatMap((each) => conversationsOf(world).of(each)));
  const lists = songListsOf(world).all;
  // The notifications are worked out, not looked up: 10 pumps, 4 comments, 3 follows and 5 members
  // make 22.
  return {
    posts: total(items, ({ type }) => Number(type === "post")),
    pumps,
    comments: comments.size,
    follows,
    // Each of these has been told to somebody, and everybody was welcomed.
    notifications: pumps + comments.size + follows + everybody(world).length,
    conversations: conversations.size,
    messages: total(conversations, ({ messages }) => messages.length),
    lists: lists.length,
    list_items: total(lists, ({ items: charts }) => charts.length),
  };
}

/** What has happened at the venue. */
function dojoOf(world: World) {
  const { accounts } = world;
  const events = eventsOf(world);
  // Passes that members hold. Those in the ledger, known by their day, are added below.
  const held = total(accessOf(world).members(), ({ passes }) => passes.length);
  const entriesOf = ({ entries }: Challenge) => [...entries.main, ...entries.coop];
  // Accounts whose ladder has no belts add 0, and belts that aren't earned yet don't count.
  // Challenge plays are the attempts of all entries, main and co-op, not the number of entries.
  return {
    checkins: visitsOf(world).all.length,
    events: events.length,
    rsvps: total(events, ({ rsvps }) => rsvps.size),
    day_passes: held + total(ledgerOf(world).all, ({ passDay }) => Number(!!passDay)),
    achievements_awarded: total(accounts, (each) => achievementsOf(world, each).length),
    belts_granted: total(
      accounts,
      (each) => ladderOf(world, each).belts?.filter(({ earned }) => earned).length ?? 0,
    ),
    weekly_challenge_plays: total(challengesOf(world).flatMap(entriesOf), (each) => each.attempts),
    cardio_sessions: total(accounts, (each) => healthOf(world)(each).sessions.length),
  };
}

function liveOf(world: World) {
  const rooms = liveRoomsOf(world).all;
  // Each room counts one person besides its cohosts, so a room with two cohosts has 3
  // participants.
  return {
    sessions: rooms.length,
    participants: total(rooms, ({ cohosts }) => 1 + cohosts.length),
    plays: total(rooms, ({ plays }) => plays.length),
    steps: total(
      rooms.flatMap(({ plays }) => plays),
      ({ result }) => stepsIn(result),
    ),
    messages: total(rooms, ({ chat }) => chat.length),
  };
}

/** The money that has arrived, and what the staff have given away. */
function commerceOf(world: World) {
  const receipts = Map.groupBy(receiptsOf(world), ({ category }) => category);
  // Takes several categories at once and gives an empty list for those without receipts, so their
  // sums are 0.
  const of = (...categories: string[]) => categories.flatMap((each) => receipts.get(each) ?? []);
  const taken = (all: readonly { pence: number }[]) => total(all, ({ pence }) => pence);
  const access = of("membership", "day_pass");
  // Drinks on tabs that are still open. They are reported as a count and aren't part of the pence.
  const open = [...fridgeOf(world).tabs.values()].flatMap(({ lines }) => lines);
  // The total covers every category of receipt, also those that have no figure of their own below.
  // Comped are ledger entries that succeeded with no pence, which the receipts' sums wouldn't
  // show.
  return {
    total_pence: taken([...receipts.values()].flat()),
    venue: {
      pence: taken(access),
      paid: access.length,
      comped: total(ledgerOf(world).all, ({ pence, status }) =>
        Number(!pence && status === "succeeded"),
      ),
    },
    shop: { pence: taken(of("shop")), orders: of("shop").length },
    fridge: {
      pence: taken(of("fridge")),
      open_entries: drinksIn(open),
    },
  };
}

/** All that there is, whenever it was. */
export function footprintOf(world: World) {
  // The earliest of these is the first signup, so there has to be at least one member.
  const joined = everybody(world).map(({ created_at }) => created_at);
  // The first seven characters of a day's key are its year and month: "2026-07-25" becomes
  // "2026-07". Sorting these as text puts them in order of time. Months without signups don't
  // appear.
  const months = Map.groupBy(joined, (at) => ukTodayKey(at).slice(0, 7));
  return {
    first_signup: serverTime(Math.min(...joined)),
    registered_users: joined.length,
    community: communityOf(world),
    dojo: dojoOf(world),
    live: liveOf(world),
    commerce: commerceOf(world),
    signups_by_month: [...months]
      .sort(([a], [b]) => a.localeCompare(b))
      .map(([month, { length: users }]) => ({ month, users })),
  };
}
