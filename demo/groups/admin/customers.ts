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
import { accessOf, type Member } from "../../world/venue/access.ts";
import { ledgerOf } from "../../world/venue/ledger.ts";
import { paymentsOf } from "../../world/venue/payments.ts";
import { visitsOf } from "../../world/venue/visits.ts";
import type { World } from "../../world/world.ts";
import { rateOf } from "../venue/access.ts";
import { atVenue } from "./venueAccess.ts";

const graceDays = 14;
const tiers: readonly RateTier[] = ["founder", "early", "standard"];

type Transfer = readonly [name: string, active: boolean, due_day: number, months: number];

/** Who pays by bank transfer, or has done so, and for how long. Some have no account. */
const transfers: readonly Transfer[] = [
  ["anders", true, 1, 25],
  ["okonkwo", true, 15, 4],
  ["mossy", true, 28, 3],
  ["nine_lives", true, 28, 0],
  ["Ravi_P", false, 10, 1],
  ["walnut", false, 5, 4],
  ["Gwendolyn Ashdown-Featherstonehaugh", true, 1, 14],
  ["Old Tom, Tuesdays", true, 3, 4],
  ["Priya N.", false, 12, 4],
];

/** The venue's own books: everybody who pays, whatever they pay for. */
function booksOf(world: World) {
  const access = accessOf(world);
  const today = ukTodayKey();
  const plan = access.plans.find(({ plan_type }) => plan_type === "monthly");
  const price = plan?.price_amount ?? 0;

  const manualOf = (name: string) => {
    const [, active, due_day] = transfers.find(([each]) => each === name) ?? [];
    return due_day ? { active, due_day, expected_amount_pence: 11_000 } : null;
  };

  function membershipOf({ subscription }: Member) {
    if (!subscription) return { status: "none", covered_until: null, renew_by: null };
    const { status, until } = subscription;
    const renew_by = addDays(until, graceDays);
    const isOver = status === "cancelled" || today > renew_by;
    return {
      status: isOver ? "lapsed" : today > until ? "grace" : "active",
      covered_until: until,
      renew_by,
    };
  }

  /** The latest first. What the staff have given away isn't among them. */
  function paidBy(name: string, account?: Account): CustomerPayment[] {
    const [, , , months = 0] = transfers.find(([each]) => each === name) ?? [];
    const past = ledgerOf(world)
      .all.filter(({ payer, pence }) => payer === account && pence > 0)
      .map((entry) => ({ ...entry, updated: entry.at }));
    return [
      ...[...(account ? paymentsOf(world).of(account) : []), ...past]
        .filter(({ status }) => status === "succeeded")
        .map(({ title, pence, updated }) => ({
          source: "website",
          label: title,
          at: serverTime(updated),
          amount_pence: pence,
        })),
      ...Array.from({ length: months }, (_, ago) => ({
        source: ago > 18 ? "ledger" : "bank",
        label: ago > 18 ? "From the old cash book" : (plan?.name ?? "Membership"),
        at: addDays(today, -30 * ago),
        amount_pence: 11_000,
      })),
    ].sort((a, b) => b.at.localeCompare(a.at));
  }

  function rowOf(name: string, member?: Member): VenueCustomer {
    const { account, subscription, passes = [], tier = "standard" } = member ?? {};
    const manual = manualOf(name);
    const hasPaidByTheDay = ledgerOf(world).all.some(
      ({ payer, type }) => payer === account && type === "day_pass",
    );
    const kinds = [
      subscription && "website",
      manual && "bank",
      (passes.length > 0 || hasPaidByTheDay) && "day_pass",
      name.startsWith("Old Tom") && "volunteer",
    ];
    return {
      user_id: account?.id ?? null,
      member_id: account?.id ?? name,
      display_name: name,
      username: account?.username ?? "",
      avatar: account?.avatar ?? null,
      kinds: kinds.filter((kind) => typeof kind === "string"),
      visits_30d: account ? visitsSince(world, account, 30) : 0,
      paid_total_pence: sum(paidBy(name, account).map(({ amount_pence = 0 }) => amount_pence)),
      rate: member && subscription ? { tier, amount: amountFor(member) } : null,
      membership: member ? membershipOf(member) : { status: "none" },
      manual: manual && { active: manual.active },
    };
  }

  const amountFor = (member: Member) => rateOf(member, price, !!access.running(member)).rate_amount;

  return {
    list(): VenueCustomerList {
      const members = world.accounts.map((account) => rowOf(account.username, access.of(account)));
      const guests = transfers.filter(([name]) => !world.byName(name));
      return {
        customers: [...members, ...guests.map(([name]) => rowOf(name))].filter(
          ({ kinds }) => kinds?.length,
        ),
        plan: plan && {
          name: plan.name,
          advertised_amount: price,
          locked_amount: Math.round((price * 0.88) / 100) * 100,
        },
        grace_days: graceDays,
      };
    },
    detail(member: Member): VenueCustomerDetail {
      const { account, tier = "standard", tierLostAt, discounts } = member;
      const membership = membershipOf(member);
      const visits = visitsOf(world).of(account);
      const last = visits.at(-1);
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
        manual: manualOf(account.username),
        discounts: discounts.map((discount) => ({
          expires_at: null,
          ...discount,
        })),
        payments: paidBy(account.username, account),
      };
    },
  };
}

const visitsSince = (world: World, account: Account, days: number) =>
  visitsOf(world)
    .of(account)
    .filter(({ at }) => at > Date.now() - days * day).length;

/** Who pays the venue, and at which rate. */
export const endpoints: Endpoints = (app, world) => {
  const base = "/api/venue-access/admin/customers/:slug";

  const memberIn = (c: Call) => {
    atVenue(c);
    const account = world().account(c.req.param("id")) ?? refuse(404, "There is no such customer");
    return accessOf(world()).of(account);
  };

  app.get(base, (c) => {
    atVenue(c);
    return c.json(booksOf(world()).list());
  });

  app.get(`${base}/:id`, (c) => c.json(booksOf(world()).detail(memberIn(c))));

  app.put(`${base}/:id/tier`, async (c) => {
    const member = memberIn(c);
    const { tier } = await c.req.json<{ tier: RateTier }>();
    if (!tiers.includes(tier)) refuse(400, "There is no such rate.");
    member.tier = tier;
    if (tier !== "standard") member.tierLostAt = undefined;
    return c.json({ ok: true });
  });
};
