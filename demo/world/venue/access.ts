import type { Id } from "@/api/address";
import type { RateTier } from "@/api/records/customers";
import type { VenueAccessPlan, VenueDiscount } from "@/api/records/venueAccess";
import { addDays, weekdayOf } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";
import { ukTodayKey } from "@/lib/time/venueClock";
import { DOJO_MEMBER_GROUP_NAME, DOJO_VISITOR_GROUP_NAME, hasGroup, isAdmin } from "@/shell/access";
import type { Account } from "../accounts.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import { hour } from "../time.ts";
import type { World } from "../world.ts";
import { approved } from "./approved.ts";

export type Subscription = {
  id: number;
  planId: number;
  planName: string;
  /** "active", "past_due" or "cancelled". Whether an active one has ended, its days tell. */
  status: string;
  /** Days of the venue's calendar; the last one is still covered. */
  from: string;
  until: string;
  isRecurring: boolean;
  cancelledAt?: number;
};

type DayPassSold = { id: number; day: string; name: string; soldAt: number };

export const passName = (day: string) => (weekdayOf(day) % 6 ? "Weekday pass" : "Weekend pass");

/** One that has been revoked is kept, but lowers no price. */
type Discount = VenueDiscount & { id: number; active: boolean };

/** What the venue knows of somebody. */
export type Member = {
  account: Account;
  /** Whether they may buy anything. */
  isApproved: boolean;
  /** How they came to be, as far as it is known. */
  approval?: { at: number; by?: string; note?: string };
  subscription?: Subscription;
  passes: DayPassSold[];
  discounts: Discount[];
  /** A year of membership without a gap has earned them a lower price, for as long as it goes on. */
  hasStripe?: boolean;
  /** Early members keep their price, whatever the plan costs by now. */
  tier?: RateTier;
  /** The day on which they lost it. */
  tierLostAt?: string;
};

const cadence = (key: string, label: string, months: number, price_amount: number) => ({
  key,
  label,
  months,
  duration_days: 0,
  price_amount,
  currency: "gbp",
});

const seededPlans: readonly VenueAccessPlan[] = [
  { id: 1, plan_type: "day_pass_weekday", name: "Weekday pass", price_amount: 1_200 },
  { id: 2, plan_type: "day_pass_weekend", name: "Weekend pass", price_amount: 1_600 },
  {
    id: 3,
    plan_type: "monthly",
    name: "Corvane membership",
    price_amount: 12_500,
    monthly_cadences: [
      { ...cadence("monthly", "Monthly", 1, 12_500), square_plan_variation_id: "MONTHLY" },
      { ...cadence("quarterly", "", 3, 34_500), square_plan_variation_id: "QUARTERLY" },
      { ...cadence("week", "", 1, 4_500), duration_days: 7, square_plan_variation_id: "" },
    ],
  },
  { id: 4, plan_type: "monthly", name: "Mornings only", price_amount: 6_000 },
  {
    id: 5,
    plan_type: "monthly",
    name: "Summer holidays",
    price_amount: 9_000,
    active: false,
    monthly_cadences_json: '[{"label":"Six we',
  },
];

const firstPrices = new Map(
  seededPlans.flatMap(({ id, price_amount, monthly_cadences }) => [
    [`${id}`, price_amount] as const,
    ...(monthly_cadences ?? []).map((each) => [`${id} ${each.key}`, each.price_amount] as const),
  ]),
);

/** What it cost at the start. Members with a price of their own keep that one when the staff raise it. */
export const firstPrice = (planId: Id, price: number, cadence?: string) =>
  firstPrices.get(cadence ? `${planId} ${cadence}` : `${planId}`) ?? price;

/** Subscriptions that began so many days ago and last so many. Each is of another kind. */
const subscriptions: readonly (readonly [
  name: string,
  began: number,
  days: number,
  more?: Partial<Subscription>,
])[] = [
  ["mina", 11, 30],
  ["theo.pads", 33, 31, { status: "past_due" }],
  ["dax", 28, 30, { isRecurring: false }],
  ["Saffron", 70, 30, { status: "cancelled" }],
  ["marisol", 52, 30, { cancelledAt: -40 }],
  ["luna-steps", 20, 30, { cancelledAt: -2 }],
  ["cobalt", 29, 30],
  ["mirae", 26, 30],
  ["stompbox", 23, 30],
  ["quietstorm", 35, 30],
  ["okonkwo", 95, 30],
];

const tiers: readonly (readonly [name: string, tier: RateTier, lostAgo?: number])[] = [
  ["theo.pads", "founder"],
  ["cobalt", "founder"],
  ["mirae", "early"],
  ["quietstorm", "early"],
  ["okonkwo", "standard", 52],
];

/** Approved as well, who have never been there. */
const alsoApproved =
  "mossy okonkwo lemonade Siti.R zed.zed cobalt mirae stompbox parkj Indra_S twelve quietstorm yuna.k";

/** What members hold, and what the venue sells. */
export const accessOf = kept((world: World) => {
  const { accounts, byName, start } = world;
  const nextId = createIds("venue access");
  const today = ukTodayKey(start);
  const members = new Map<string, Member>();
  const of = (account: Account) => {
    const member = members.get(account.id) ?? {
      account,
      isApproved: false,
      passes: [],
      discounts: [],
    };
    members.set(account.id, member);
    return member;
  };
  const named = (name: string) => of(byName(name) as Account);
  const noteApproval = (account: Account, by?: string, note?: string, at = Date.now()) =>
    Object.assign(of(account), { isApproved: true, approval: { at, by, note } });

  for (const [index, name] of `${approved} ${alsoApproved}`.split(" ").entries()) {
    noteApproval(
      named(name).account,
      index % 4 ? "bellhop" : undefined,
      index % 5 ? undefined : "Came to the open day",
      start - (400 - index * 15) * 86_400_000,
    );
  }
  for (const [name, began, days, more] of subscriptions) {
    const from = addDays(today, -began);
    named(name).isApproved = true;
    named(name).subscription = {
      id: nextId(),
      planId: 3,
      planName: "Corvane membership",
      status: "active",
      from,
      until: addDays(from, days - 1),
      isRecurring: true,
      ...more,
      cancelledAt: more?.cancelledAt && start + more.cancelledAt * 86_400_000,
    };
  }
  for (const [name, tier, lostAgo] of tiers) {
    named(name).tier = tier;
    if (lostAgo) named(name).tierLostAt = addDays(today, -lostAgo);
  }
  named("mina").hasStripe = true;
  /** Bought in the morning, or a moment ago. Ahead of the day, each at another hour. */
  const pass = (ago: number, ahead = 0): DayPassSold => {
    const day = addDays(today, -ago);
    const soldAt = Math.min(readTime(day) + 9 * hour, start - hour) - ahead * 23 * hour;
    return { id: nextId(), day, name: passName(day), soldAt };
  };
  named("otterly").passes.push(pass(0), pass(9), pass(16));
  named("brickfoot").passes.push(pass(-2, 5));
  // They are there today, as the visits tell.
  for (const [place, name] of ["kwon_ji", "marisol", "Saffron"].entries()) {
    named(name).passes.push(pass(0, place + 1));
  }
  const discount = (
    name: string,
    discount_percent: number,
    applies_to: string,
    note: string | null,
    active = true,
  ) => named(name).discounts.push({ id: nextId(), discount_percent, applies_to, note, active });
  discount("otterly", 10, "day_pass", null);
  discount("brickfoot", 20, "all", "Carried the new pads up the stairs");
  discount("marisol", 15, "monthly", "");
  discount("okonkwo", 50, "all", "Paints the wall behind the second cabinet");
  discount("brickfoot", 50, "day_pass", "Open day", false);
  discount("theo.pads", 20, "monthly", null, false);

  /** Nothing for a membership that has ended. */
  const running = ({ subscription }: Member, day = ukTodayKey()) =>
    subscription &&
    (subscription.status === "past_due" ||
      (subscription.status === "active" && subscription.until >= day))
      ? subscription
      : undefined;

  /** What gives somebody the right to play today, if anything does. */
  function rightOf(account: Account) {
    const member = of(account);
    if (running(member)) return "monthly";
    if (hasGroup(account, DOJO_MEMBER_GROUP_NAME)) return "group_member";
    if (member.passes.some(({ day }) => day === ukTodayKey())) return "day_pass";
    if (hasGroup(account, DOJO_VISITOR_GROUP_NAME)) return "dojo_visitor";
    return isAdmin(account) ? "staff" : undefined;
  }

  return {
    nextId,
    of,
    members: () => [...members.values()],
    plans: seededPlans.map((plan) => ({ active: true, ...plan })),
    running,
    rightOf,
    /** Day passes and visitors walk in; members can hold a cabinet. */
    isMember: (account: Account) =>
      ["monthly", "group_member", "staff"].includes(rightOf(account) ?? ""),
    /** From now on they can buy, and check in. */
    approve(account: Account, by: string | undefined, note: string | undefined) {
      noteApproval(account, by, note);
      account.feature_access = { ...account.feature_access, checkin: 1 };
    },
    approved: () => accounts.filter((account) => of(account).isApproved),
  };
});
