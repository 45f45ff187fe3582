/*
 * Works out the loyalty standing of members from their visits and their membership. Days with a
 * check-in, plus those on paper, decide the belt, and the months of a running membership decide
 * the stripes. Neither is stored: both are computed anew on each request. Only vouchers are kept,
 * and those of a belt are issued when somebody reads a standing or the list of vouchers, with a
 * record per member that keeps a belt from paying twice.
 */
import type { BeltLadder, LadderBelt, LoyaltyGrant, LoyaltyStanding } from "@/api/records/loyalty";
import { addDays } from "@/lib/time/days";
import { shiftMonth } from "@/lib/time/months";
import { ukTodayKey } from "@/lib/time/venueClock";
import type { Account } from "../accounts.ts";
import { kept } from "../kept.ts";
import { createRandom } from "../random.ts";
import { day } from "../time.ts";
import type { World } from "../world.ts";
import { accessOf } from "./access.ts";
import { type Visit, visitsOf } from "./visits.ts";

/**
 * The part that a voucher takes over from a reward. The ladder's wording stays behind.
 */
export type Gift = Pick<LoyaltyGrant, "kind" | "value_pence" | "note">;

/** As the ladder names it. */
type Reward = Gift & { text: string };

/**
 * What differs between members or is derived from the key is left out here and added when a ladder
 * is built.
 */
type Belt = Omit<LadderBelt, "rewards" | "earned" | "image"> & {
  tagline: string;
  color: string;
  /** What its holder keeps for as long as they hold it. */
  permanent: string[];
  rewards: Reward[];
};

const friend: Reward = { kind: "guest_pass", text: "Bring a friend for free" };
const weekday: Reward = { kind: "free_weekday_pass", text: "A free weekday entry" };
const month: Reward = { kind: "guest_month", text: "A month to give away" };
const drinks = (pounds: number): Reward => ({
  kind: "fridge_credit",
  value_pence: pounds * 100,
  text: `£${pounds} for the fridge`,
});
const discount: Reward = {
  kind: "punch_discount",
  note: "Half price on one day pass",
  text: "Half price on a day pass",
};

/**
 * The thresholds must rise from entry to entry, because the searches for the current and the next
 * belt stop at the first match from either end.
 */
const belts: readonly Belt[] = [
  {
    key: "white",
    name: "White Belt",
    color: "#e6eef2",
    tagline: "You stepped on the pad.",
    threshold: 1,
    permanent: ["Name on the board"],
    rewards: [],
  },
  {
    key: "yellow",
    name: "Yellow Belt",
    color: "#ffd447",
    tagline: "The regulars know your name.",
    threshold: 10,
    permanent: ["Name on the board"],
    rewards: [friend],
  },
  {
    key: "orange",
    name: "Orange Belt",
    color: "#ff9a4d",
    tagline: "Your shoes live here now.",
    threshold: 25,
    permanent: ["Name on the board", "Shoe shelf"],
    rewards: [drinks(5)],
  },
  {
    key: "green",
    name: "Green Belt",
    color: "#4fdc8a",
    tagline: "Fifty days of sweat, and one more song.",
    threshold: 50,
    permanent: ["Name on the board", "Shoe shelf"],
    rewards: [weekday],
  },
  {
    key: "blue",
    name: "Blue Belt",
    color: "#5cb2ff",
    tagline: "A hundred days. The bar remembers your hands.",
    threshold: 100,
    permanent: ["Name on the board", "Shoe shelf", "Own towel hook"],
    rewards: [discount],
  },
  {
    key: "purple",
    name: "Purple Belt",
    color: "#b98cff",
    tagline: "Beginners watch your feet.",
    threshold: 150,
    permanent: ["Name on the board", "Shoe shelf", "Own towel hook", "Picks the closing song"],
    rewards: [month, drinks(10)],
  },
  {
    key: "brown",
    name: "Brown Belt",
    color: "#d39a6a",
    tagline: "You know which panel sticks when it rains.",
    threshold: 250,
    permanent: ["Name on the board", "Shoe shelf", "Own towel hook", "Picks the closing song"],
    rewards: [month, friend, weekday],
  },
  {
    key: "black",
    name: "Black Belt",
    color: "#ff5d6c",
    tagline: "A year of days. The dojo bows.",
    threshold: 365,
    permanent: ["Name in the floor", "Shoe shelf", "Own towel hook", "Picks the closing song"],
    rewards: [month, drinks(20)],
  },
];

/**
 * The months must rise as well: the next stripe is the first one that asks for more than the
 * member has.
 */
const stripes = [
  {
    key: "first",
    name: "First Stripe",
    months: 3,
    tagline: "A season without a break.",
    rewards: ["Guest entry each month"],
  },
  {
    key: "second",
    name: "Second Stripe",
    months: 6,
    tagline: "Half a year on the same floor.",
    rewards: [],
  },
  {
    key: "third",
    name: "Third Stripe",
    months: 12,
    tagline: "All four seasons.",
    rewards: ["£115 a month", "Bookings for two"],
  },
  {
    key: "fourth",
    name: "Fourth Stripe",
    months: 24,
    tagline: "The dojo would miss you.",
    rewards: ["Key to the practice room"],
  },
];

const image = (name: string) => `/pictures/belt/${name}.svg`;

/** Visits from the paper cards, before there were check-ins. */
const onPaper = new Map([["theo.pads", 330]]);

/** How often memberships had been renewed when the stand-in started. */
const renewals = new Map([
  ["mina", 13],
  ["theo.pads", 38],
]);

export type Voucher = Gift & {
  id: string;
  member: Account;
  source: "belt_reward" | "staff_issue";
  issued: number;
  /**
   * "some day" marks a voucher as used when the time isn't known. Being truthy, it counts as
   * redeemed like any timestamp does.
   */
  redeemed?: number | "some day";
};

const vouchersOf = kept((world) => {
  const random = createRandom("vouchers");
  const all: Voucher[] = [];
  const issue = (voucher: Omit<Voucher, "id">) => void all.push({ ...voucher, id: random.uuid() });
  issue({
    kind: "guest_month",
    note: "For mending the lights above the pads",
    member: world.byName("mina") as Account,
    source: "staff_issue",
    issued: world.start - 6 * day,
  });
  issue({
    kind: "towel_for_life",
    member: world.byName("theo.pads") as Account,
    source: "staff_issue",
    issued: world.start - 400 * day,
    redeemed: "some day",
  });
  /** The belts whose rewards were issued, by member. */
  return { all, issue, rewarded: new Map<Account, Set<string>>() };
});

/** The check-ins that count: the first of each day in London. */
function countedVisits(world: World, member: Account) {
  // A map keeps the order of insertion, so the result follows the order of the visits. The first
  // visit of a day stays and later ones are passed over; callers use positions in this list to
  // tell when a belt was reached.
  const byDay = new Map<string, Visit>();
  for (const visit of visitsOf(world).of(member)) {
    const key = ukTodayKey(visit.at);
    if (!byDay.has(key)) byDay.set(key, visit);
  }
  return [...byDay.values()];
}

/**
 * With 330 visits on paper, 40 counted days make 370, enough for the black belt at 365.
 */
const countOf = (member: Account, counted: readonly Visit[]) =>
  counted.length + (onPaper.get(member.username) ?? 0);

/**
 * Ten visits give yellow and nine still white. Without any visit there is no belt, and from 365 on
 * there is no next one.
 */
const beltAt = (visits: number) => belts.findLast(({ threshold }) => threshold <= visits);
const beltAfter = (visits: number) => belts.find(({ threshold }) => threshold > visits);

export const giveVoucher = (world: World, member: Account, gift: Gift) =>
  vouchersOf(world).issue({ ...gift, member, source: "staff_issue", issued: Date.now() });

/** Belts issue their rewards by themselves. Mina saves hers; the others use theirs soon, and had the first on paper. */
function issueEarned(world: World, member: Account) {
  const counted = countedVisits(world, member);
  const visits = countOf(member, counted);
  const { issue, rewarded } = vouchersOf(world);
  // The set is shared with the store, so adding to it below is remembered by the next call.
  const known = rewarded.get(member) ?? new Set();
  rewarded.set(member, known);
  for (const { key, threshold, rewards } of belts) {
    if (threshold > visits || known.has(key)) continue;
    // Marked before the age is looked at, so a belt that is skipped as too old isn't considered
    // again.
    known.add(key);
    // Finds the visit that reached the threshold. Without paper visits the tenth is at index 9.
    // With 330 on paper and 40 counted, the threshold of 365 gives 365 - 1 - 370 + 40 = 34, the
    // 35th check-in. A threshold passed on paper gives a negative index, hence no visit, and falls
    // back to 500 days before the start.
    const issued = counted[threshold - 1 - visits + counted.length]?.at ?? world.start - 500 * day;
    // Measured from the start of the world, not from now, so belts reached later have a negative
    // age and their vouchers begin unused.
    const age = member.username === "mina" ? 0 : world.start - issued;
    if (age > 140 * day) continue;
    // A voucher 30 days old at the start was used 16 days before it. The limit of 21 days keeps
    // the use, 14 days after the issue, at least a week before the start.
    const redeemed = age > 21 * day ? issued + 14 * day : undefined;
    for (const { text: _, ...gift } of rewards) {
      issue({ ...gift, member, source: "belt_reward", issued, redeemed });
    }
  }
}

/** Everybody's, the latest first. */
export function allVouchers(world: World) {
  // Vouchers of belts come into being only when asked for, so everybody's are brought up to date
  // before the list is read.
  for (const member of world.accounts) issueEarned(world, member);
  // Vouchers of accounts that the world no longer finds are left out. The filter makes a new
  // array, so sorting doesn't reorder the store.
  return vouchersOf(world)
    .all.filter(({ member }) => world.account(member.id))
    .sort((a, b) => b.issued - a.issued);
}

export const asGrant = ({ id, kind, value_pence = 0, note }: Voucher) => ({
  id,
  kind,
  value_pence,
  note: note ?? "",
});

/**
 * The share of the way from the current belt to the next: 30 visits lie between 25 and 50, so (30
 * - 25) / (50 - 25) = 0.2. Before the first belt it counts from 0, and at the last belt it is 1.
 */
function progressOf(visits: number) {
  const from = beltAt(visits)?.threshold ?? 0;
  const to = beltAfter(visits)?.threshold;
  return to ? (visits - from) / (to - from) : 1;
}

export function standingOf(world: World, member: Account): LoyaltyStanding {
  // Has to come before the rewards are read below, or a belt just reached would show none.
  issueEarned(world, member);
  const visits = countOf(member, countedVisits(world, member));
  const belt = beltAt(visits);
  const next = beltAfter(visits);
  return {
    belt: belt
      ? {
          name: belt.name,
          image: image(belt.key),
          color: belt.color,
          tagline: belt.tagline,
          permanent: belt.permanent,
        }
      : null,
    next_belt: next
      ? {
          name: next.name,
          image: image(next.key),
          color: next.color,
          visits_to_go: next.threshold - visits,
        }
      : null,
    visits,
    progress: progressOf(visits),
    rewards_ready: vouchersOf(world)
      .all.filter((voucher) => voucher.member === member && !voucher.redeemed)
      .map(asGrant),
  };
}

/** For the answer to a check-in: also tells the belt that it has earned. */
export function standingAfter(world: World, visit: Visit): LoyaltyStanding {
  const { member } = visit;
  const counted = countedVisits(world, member);
  const visits = countOf(member, counted);
  // Only an exact match counts, so a belt is announced on the day it is reached and not on later
  // ones. A second check-in on that day isn't the last counted visit and announces nothing.
  const earned = belts.filter(({ threshold }) => threshold === visits);
  return {
    ...standingOf(world, member),
    newly_awarded: counted.at(-1) === visit ? earned.map(({ key }) => key) : [],
  };
}

/** The same day of a later month. Memberships renew on the 28th at the latest. */
const monthsLater = (from: string, months: number) =>
  `${shiftMonth(from.slice(0, 7), months)}-${from.slice(8) > "28" ? "28" : from.slice(8)}`;

/** The first day of a membership that has been renewed ever since. */
function memberSince(world: World, member: Account) {
  const access = accessOf(world);
  // The current period is moved back by a month for each renewal: 13 renewals put the first day 13
  // months before its start. Without a running membership there is no first day.
  const subscription = access.running(access.of(member));
  return subscription && monthsLater(subscription.from, -(renewals.get(member.username) ?? 0));
}

export function ladderOf(world: World, member: Account): BeltLadder {
  const visits = countOf(member, countedVisits(world, member));
  const belt = beltAt(visits);
  const next = beltAfter(visits);
  const since = memberSince(world, member);
  const today = ukTodayKey();
  let months = 0;
  // Counts full months; day keys compare correctly as text. Each step is taken from the first day.
  // A membership renewed 13 times whose current period began 11 days ago has 13 months, as the
  // fourteenth isn't complete.
  while (since && monthsLater(since, months + 1) <= today) months++;
  // With 13 months this is the stripe at 24. Without a membership it is the first stripe, and its
  // date stays undefined.
  const stripe = stripes.find((each) => each.months > months);
  return {
    belts: belts.map(({ permanent: _, rewards, ...each }) => ({
      ...each,
      image: image(each.key),
      rewards: rewards.map(({ text }) => text),
      earned: each.threshold <= visits,
    })),
    belt: belt
      ? { key: belt.key, name: belt.name, color: belt.color, image: image(belt.key) }
      : null,
    next_belt: next ? { key: next.key } : null,
    visits,
    progress: progressOf(visits),
    tenure: stripes.map((each) => ({
      ...each,
      image: image(`stripe-${each.key}`),
      earned: each.months <= months,
    })),
    next_tenure: stripe
      ? { key: stripe.key, date: since && monthsLater(since, stripe.months) }
      : null,
    member_since: since ?? null,
    tenure_months: months,
    founder: {
      is_founder: accessOf(world).of(member).tier === "founder",
      window_open: false,
      window_end: addDays(ukTodayKey(world.start), -400),
      image: image("founder"),
    },
  };
}
