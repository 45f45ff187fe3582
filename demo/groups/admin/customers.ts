import type {
  CustomerPayment,
  RateTier,
  VenueCustomer,
  VenueCustomerDetail,
  VenueCustomerList,
} from "@/api/records/customers";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { sum } from "@/lib/numbers";
import { addDays } from "@/lib/time/days";
import { ukTodayKey } from "@/lib/time/venueClock";
import { type Call, type Endpoints, refuse, venueAdministrator } from "../../call.ts";
import type { Account } from "../../world/accounts.ts";
import { day, serverTime } from "../../world/time.ts";
import { accessOf, type Member } from "../../world/venue/access.ts";
import { paymentsOf } from "../../world/venue/payments.ts";
import { visitsOf } from "../../world/venue/visits.ts";
import type { World } from "../../world/world.ts";
import { rateOf } from "../venue/access.ts";

const graceDays = 14;
const tiers: readonly RateTier[] = ["founder", "early", "standard"];

/** Who pays by bank transfer, or has done so. Some have no account. */
const transfers: readonly (readonly [name: string, active: boolean, due_day: number])[] = [
  ["anders", true, 1],
  ["okonkwo", true, 15],
  ["mossy", true, 28],
  ["walnut", false, 5],
  ["Gwendolyn Ashdown-Featherstonehaugh", true, 1],
  ["Old Tom, Tuesdays", true, 3],
  ["Priya N.", false, 12],
];

/** How many payments are on record from before the start. Everybody else has a few. */
const payments: Record<string, number> = { mina: 25, dax: 0, mossy: 0, cobalt: 14 };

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

  function paidBy(name: string, member?: Member): CustomerPayment[] {
    const { subscription, passes = [], account } = member ?? {};
    const manual = manualOf(name);
    const months = payments[name] ?? (subscription || manual ? 4 : 0);
    const recent = account ? paymentsOf(world).of(account) : [];
    return [
      ...recent
        .filter(({ status }) => status === "succeeded")
        .map(({ title, pence, updated }) => ({
          source: "website",
          label: title,
          at: serverTime(updated),
          amount_pence: pence,
        })),
      ...passes.map((pass) => ({
        source: "website",
        label: "Day pass",
        at: pass.day,
        amount_pence: 1_200,
      })),
      ...Array.from({ length: months }, (_, at) => ({
        source: at > 18 ? "ledger" : manual ? "bank" : "website",
        label: at > 18 ? "From the old cash book" : (plan?.name ?? "Membership"),
        at: addDays(subscription?.from ?? today, -30 * at),
        amount_pence: 11_000,
      })),
    ];
  }

  function rowOf(name: string, member?: Member): VenueCustomer {
    const { account, subscription, passes = [], tier = "standard" } = member ?? {};
    const manual = manualOf(name);
    const kinds = [
      subscription && "website",
      manual && "bank",
      passes.length > 0 && "day_pass",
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
      paid_total_pence: sum(paidBy(name, member).map(({ amount_pence = 0 }) => amount_pence)),
      rate: member && subscription ? { tier, amount: amountFor(member) } : null,
      membership: member ? membershipOf(member) : { status: "none" },
      manual: manual && { active: manual.active },
    };
  }

  const amountFor = (member: Member) => rateOf(member, price, !!access.running(member)).rate_amount;

  return {
    list(): VenueCustomerList {
      const members = world.accounts.map(access.of);
      const paying = members.filter(
        ({ account, subscription, passes }) =>
          subscription || passes.length || manualOf(account.username),
      );
      const guests = transfers.filter(([name]) => !world.byName(name));
      return {
        customers: [
          ...paying.map((member) => rowOf(member.account.username, member)),
          ...guests.map(([name]) => rowOf(name)),
        ],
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
        payments: paidBy(account.username, member),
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

  function atVenue(c: Call) {
    venueAdministrator(c);
    return c.req.param("slug") === VENUE_SLUG ? world() : refuse(404, "There is no such venue");
  }
  function memberIn(c: Call) {
    const { accounts } = atVenue(c);
    const account = accounts.find(({ id }) => id === c.req.param("id"));
    return accessOf(world()).of(account ?? refuse(404, "There is no such customer"));
  }

  app.get(base, (c) => c.json(booksOf(atVenue(c)).list()));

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
