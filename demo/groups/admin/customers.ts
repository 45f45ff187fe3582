/*
 * Works out who pays the venue, by which means and at which rate, and lets staff change a
 * customer's rate tier. A customer may be an account, an entry in the roster of members or both,
 * joined by `user_id`. `customersOf` gathers roster, book rows, receipts and plans, and its inner
 * functions share them; the routes call it anew for each request, so prices and the current day
 * are fresh. The list and the detail view build on the same helpers for payments, membership and
 * rate.
 */
import type {
  CustomerPayment,
  RateTier,
  VenueCustomer,
  VenueCustomerDetail,
  VenueCustomerList,
} from "@/api/records/customers";
import { sum } from "@/lib/numbers";
import { addDays } from "@/lib/time/days";
import { ukTodayKey } from "@/lib/time/venueClock";
import { type Call, type Endpoints, refuse } from "../../call.ts";
import type { Account } from "../../world/accounts.ts";
import { day, serverTime } from "../../world/time.ts";
import { accessOf, firstPrice, type Member } from "../../world/venue/access.ts";
import { booksOf, rowsOf } from "../../world/venue/books.ts";
import { receiptsOf } from "../../world/venue/receipts.ts";
import type { RosterMember } from "../../world/venue/roster.ts";
import { visitsOf } from "../../world/venue/visits.ts";
import type { World } from "../../world/world.ts";
import { rateOf } from "../venue/access.ts";
import { atVenue } from "./venueAccess.ts";

const graceDays = 14;
const tiers: readonly RateTier[] = ["founder", "early", "standard"];

/** Everybody who pays, whatever they pay for. */
function customersOf(world: World) {
  const roster = booksOf(world).members;
  const rows = rowsOf(world);
  const receipts = receiptsOf(world);
  const access = accessOf(world);
  const today = ukTodayKey();
  // Without a monthly plan the price is 0 and the list carries no plan, but customers are still
  // shown.
  const plan = access.plans.find(({ plan_type }) => plan_type === "monthly");
  const price = plan?.price_amount ?? 0;
  const first = plan ? firstPrice(plan.id, price) : price;

  const entryOf = (account: Account) => roster.find(({ user_id }) => user_id === account.id);

  /** Nothing for whoever pays on the website. */
  function manualOf(entry?: RosterMember) {
    if (!entry || entry.payment_method === "website") return null;
    const { active, due_day, expected_amount_pence } = entry;
    return { active, due_day, expected_amount_pence };
  }

  function membershipOf({ subscription }: Member) {
    if (!subscription) return { status: "none", covered_until: null, renew_by: null };
    const { status, until } = subscription;
    const renew_by = addDays(until, graceDays);
    // Paid until 1 March, somebody is active through that day, in grace from 2 to 15 March and
    // lapsed from the 16th. A cancelled subscription counts as lapsed at once, whatever its date.
    // The comparisons need day keys that sort in calendar order.
    const isOver = status === "cancelled" || today > renew_by;
    return {
      status: isOver ? "lapsed" : today > until ? "grace" : "active",
      covered_until: until,
      renew_by,
    };
  }

  /** The latest first. */
  function paidBy(account?: Account, entry?: RosterMember): CustomerPayment[] {
    // Receipts are found by account and bank rows by roster entry, so somebody with both gets one
    // merged list. A `legacy` receipt keeps its source, and other receipts go out as `website`.
    return [
      ...receipts
        .filter(({ payer }) => payer === account)
        .map(({ source, title, pence, at }) => ({
          source: source === "legacy" ? source : "website",
          label: title,
          at: serverTime(at),
          amount_pence: pence,
        })),
      ...rows
        .filter(({ source, member_id }) => source === "manual" && member_id === entry?.id)
        .map(({ description, occurred_on, amount_pence }) => ({
          source: "bank",
          label: description,
          at: occurred_on,
          amount_pence,
        })),
    ].sort((a, b) => b.at.localeCompare(a.at));
  }

  // Either argument may be missing: a guest has only a roster entry, and an account needn't have
  // one. The account's name wins over the one in the roster.
  function rowOf(entry?: RosterMember, member?: Member): VenueCustomer {
    const { account, subscription, passes = [], tier = "standard" } = member ?? {};
    const manual = manualOf(entry);
    const name = account?.username ?? entry?.display_name ?? "";
    // A receipt still proves a day pass when `passes` is empty.
    const hasPaidByTheDay = receipts.some(
      ({ payer, category }) => payer === account && category === "day_pass",
    );
    // The conditions leave false, null or undefined where a kind doesn't apply, and the filter
    // below keeps only the strings. `list` drops whoever ends up with no kind, so this decides who
    // is a customer at all.
    const kinds = [
      subscription && "website",
      manual && "bank",
      (passes.length > 0 || hasPaidByTheDay) && "day_pass",
      name.startsWith("Old Tom") && "volunteer",
    ];
    // The list gives a rate only to subscribers, while `detail` works one out for whomever it is
    // asked about.
    return {
      user_id: account?.id ?? null,
      member_id: account?.id ?? entry?.id,
      display_name: name,
      username: account?.username ?? "",
      avatar: account?.avatar ?? null,
      kinds: kinds.filter((kind) => typeof kind === "string"),
      visits_30d: account ? visitsSince(world, account, 30) : 0,
      paid_total_pence: sum(paidBy(account, entry).map(({ amount_pence = 0 }) => amount_pence)),
      rate: member && subscription ? { tier, amount: amountFor(member) } : null,
      membership: member ? membershipOf(member) : { status: "none" },
      manual,
    };
  }

  // Declared after `rowOf`, which uses it, but nothing calls `rowOf` before `customersOf` has
  // returned.
  const amountFor = (member: Member) =>
    rateOf(member, price, !!access.running(member), first).rate_amount;

  return {
    list(): VenueCustomerList {
      const members = world.accounts.map((account) => rowOf(entryOf(account), access.of(account)));
      // Roster entries with an account are already in `members` through `entryOf`; taking them
      // again would list these people twice.
      const guests = roster.filter(({ user_id }) => !world.account(user_id));
      // The locked amount takes 12% off the lower of the two prices and rounds to whole hundreds:
      // 3900 becomes 3432, then 3400.
      return {
        customers: [...members, ...guests.map((each) => rowOf(each))].filter(
          ({ kinds }) => kinds?.length,
        ),
        plan: plan && {
          name: plan.name,
          advertised_amount: price,
          locked_amount: Math.round((Math.min(price, first) * 0.88) / 100) * 100,
        },
        grace_days: graceDays,
      };
    },
    detail(member: Member): VenueCustomerDetail {
      const { account, tier = "standard", tierLostAt, discounts } = member;
      const membership = membershipOf(member);
      const visits = visitsOf(world).of(account);
      // Relies on the visits being in order, the oldest first.
      const last = visits.at(-1);
      // A date for keeping the rate is given only during grace. A discount's own `expires_at`
      // replaces the null, because it is spread after it.
      return {
        user: { username: account.username, email: account.email, avatar: account.avatar },
        usage: {
          last_30: visitsSince(world, account, 30),
          last_90: visitsSince(world, account, 90),
          lifetime: visits.length,
          last_visit: last ? serverTime(last.at) : null,
        },
        rate: {
          tier,
          amount: amountFor(member),
          advertised: price,
          keep_rate_by: membership.status === "grace" ? membership.renew_by : null,
        },
        approval: { rate_tier_lost_at: tierLostAt ?? null },
        membership,
        manual: manualOf(entryOf(account)),
        discounts: discounts.map((discount) => ({
          expires_at: null,
          ...discount,
        })),
        payments: paidBy(account, entryOf(account)),
      };
    },
  };
}

/**
 * The window reaches back from this very moment, not from midnight, so a visit may drop out of the
 * count during a day.
 */
const visitsSince = (world: World, account: Account, days: number) =>
  visitsOf(world)
    .of(account)
    .filter(({ at }) => at > Date.now() - days * day).length;

/** Who pays the venue, and at which rate. */
export const endpoints: Endpoints = (app, world) => {
  const base = "/api/venue-access/admin/customers/:slug";

  // Checks access before the lookup, so outsiders can't learn which ids exist. What it returns is
  // the member kept by the world, which the tier route changes directly.
  const memberIn = (c: Call) => {
    atVenue(c);
    const account = world().account(c.req.param("id")) ?? refuse(404, "There is no such customer");
    return accessOf(world()).of(account);
  };

  app.get(base, (c) => {
    atVenue(c);
    return c.json(customersOf(world()).list());
  });

  app.get(`${base}/:id`, (c) => c.json(customersOf(world()).detail(memberIn(c))));

  app.put(`${base}/:id/tier`, async (c) => {
    const member = memberIn(c);
    const { tier } = await c.req.json<{ tier: RateTier }>();
    if (!tiers.includes(tier)) refuse(400, "There is no such rate.");
    member.tier = tier;
    // Giving `founder` or `early` wipes the record of a lost tier; setting `standard` leaves it in
    // place.
    if (tier !== "standard") member.tierLostAt = undefined;
    return c.json({ ok: true });
  });
};
