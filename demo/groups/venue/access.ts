/*
 * Tells members what access they hold, prices the plans for them, and sells day passes and
 * memberships. A price is built in two steps: `rateOf` finds the member's own rate, then
 * `discountOf` takes the best discount off it. Both kinds of purchase pass `buyer` and `planOf`,
 * so they use the prices that the plan list shows, and end in `checkout`. That opens or resumes a
 * payment; the pass or membership is written by the callback handed over with it, not by the
 * request. Amounts are in pence, and days are London days.
 */
import type { Checkout, VenueAccess, VenuePlans } from "@/api/records/venueAccess";
import { getMonthlyCadenceOptions } from "@/features/dojo/membership/cadences";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { englishDay } from "@/lib/time/dates";
import { addDays, weekdayOf } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";
import { ukTodayKey } from "@/lib/time/venueClock";
import { type Call, caller, type Endpoints, refuse } from "../../call.ts";
import { serverTime } from "../../world/time.ts";
import { accessOf, firstPrice, type Member, type Subscription } from "../../world/venue/access.ts";
import { alertsOf } from "../../world/venue/alerts.ts";
import { bookingsOf } from "../../world/venue/bookings.ts";
import { ledgerOf } from "../../world/venue/ledger.ts";
import { paymentAddress, paymentsOf } from "../../world/venue/payments.ts";

function subscriptionRecord(subscription: Subscription) {
  const { planName, status, from, until, isRecurring, cancelledAt } = subscription;
  // `until` is the last day covered, so a membership ending today is still active. One ending on
  // 30 June renews on 1 July, and a cancelled one has no renewal day.
  const isOver = status === "active" && until < ukTodayKey();
  return {
    plan_name: planName,
    status: isOver ? "expired" : status,
    current_period_start: from,
    current_period_end: until,
    renews_at: isRecurring && !cancelledAt ? addDays(until, 1) : null,
    cancelled_at: cancelledAt ? serverTime(cancelledAt) : null,
    is_recurring: isRecurring,
  };
}

/** The venue's own price for a member, before any discount. */
export function rateOf(member: Member, price: number, isRunning: boolean, first = price) {
  const { subscription, hasStripe, tier } = member;
  // Rounds to whole pounds: 11900 × 0.88 is 10472 pence, which becomes 10500.
  const reduced = (share: number, from = price) => Math.round((from * share) / 100) * 100;
  // Takes the share of the lower of today's price and the first one, so a later rise doesn't reach
  // these members. With a price of 13000 and a first price of 12000, 0.88 gives 10560, rounded to
  // 10600.
  const kept = (share: number) => reduced(share, Math.min(price, first));
  // The order of the cases decides: a tier wins over the service stripe, and both win over the
  // welcome-back price, so reductions never add up here.
  if (tier && tier !== "standard") {
    return {
      rate_amount: kept(0.88),
      rate_tier: tier,
      rate_label: tier === "founder" ? "Your founder’s price" : "Your early price",
      rate_eligible: true,
    };
  }
  // The stripe counts only while a membership runs uncancelled. Once it is cancelled, the member
  // pays the plain price for the rest of its run.
  if (hasStripe && isRunning && !subscription?.cancelledAt) {
    // The £115 is fixed text. It agrees with a base of 12500 pence, as 12500 × 0.92 = 11500, so
    // the share, the price and this message belong together.
    return {
      rate_amount: kept(0.92),
      rate_tier: "service_stripe",
      service_stripe: { message: "Your service stripe keeps the monthly price at £115." },
    };
  }
  // What remains after this is a member whose former membership no longer runs. Somebody who never
  // had one pays the full price.
  if (!subscription || isRunning) return { rate_amount: price };
  return {
    rate_amount: reduced(0.96),
    rate_tier: "returning",
    rate_label: "Welcome-back price",
    rate_eligible: true,
  };
}

function discountOf({ discounts }: Member, kind: "monthly" | "day_pass", price: number) {
  const percents = discounts
    .filter(({ active, applies_to }) => active && ["all", kind].includes(applies_to))
    .map(({ discount_percent }) => discount_percent);
  // The highest percentage wins and they aren't summed: 10 and 25 give 25. The 0 is needed because
  // `Math.max` of nothing is -Infinity.
  const discount_percent = Math.max(0, ...percents);
  // With no discount the amount is 0 rather than the price, which is why the purchases read it
  // with `||` and fall back to the rate. A rate of 11000 at 25 percent gives 8250.
  return {
    discount_percent,
    discounted_amount: discount_percent && Math.round((price * (100 - discount_percent)) / 100),
  };
}

/** Where the payment page leads back to. */
const way = { paidPath: "/membership?payment=success", leftPath: "/membership" };

/** Who may play at the venue, and the sale of passes and memberships. */
export const endpoints: Endpoints = (app, world) => {
  const memberOf = (c: Call) => accessOf(world()).of(caller(c));
  const atVenue = (c: Call) =>
    c.req.param("slug") === VENUE_SLUG ? memberOf(c) : refuse(404, "There is no such venue");

  app.get("/api/venue-access/config", (c) => c.json({ payments_configured: true }));

  app.get("/api/venue-access/my-access/:slug", (c) => {
    const { subscription, passes, discounts, account } = atVenue(c);
    const right = accessOf(world()).rightOf(account);
    // Passes come latest day first, and today's pass still counts as active. Discounts are sent
    // without their id and flag, and inactive ones not at all.
    const answer: VenueAccess = {
      has_access: !!right,
      access_type: right ?? "",
      subscription: subscription ? subscriptionRecord(subscription) : null,
      day_passes: passes
        .map(({ id, day }) => ({
          id,
          pass_date: day,
          status: day < ukTodayKey() ? "used" : "active",
        }))
        .sort((a, b) => b.pass_date.localeCompare(a.pass_date)),
      discounts: discounts
        .filter(({ active }) => active)
        .map(({ id: _, active: __, ...discount }) => discount),
    };
    return c.json(answer);
  });

  /** The plans at the member's own prices. */
  function plansFor(member: Member) {
    const { plans, running } = accessOf(world());
    // The discount applies to the reduced rate, not to the list price: a founder's 12500 becomes
    // 11000, and 10 percent off that leaves 9900.
    const priced = (kind: "monthly" | "day_pass", price: number, first = price) => {
      const rate =
        kind === "monthly"
          ? rateOf(member, price, !!running(member), first)
          : { rate_amount: price };
      return { ...rate, ...discountOf(member, kind, rate.rate_amount) };
    };
    // The member's prices are spread last, over the plan's own fields. A cadence is priced by
    // itself, with the first price looked up under its key, and is not derived from the monthly
    // amount.
    return plans
      .filter(({ active }) => active)
      .map((plan) =>
        plan.plan_type === "monthly"
          ? {
              ...plan,
              ...priced("monthly", plan.price_amount, firstPrice(plan.id, plan.price_amount)),
              monthly_cadences: plan.monthly_cadences?.map((cadence) => {
                const { key, price_amount: price = 0 } = cadence;
                return { ...cadence, ...priced("monthly", price, firstPrice(plan.id, price, key)) };
              }),
            }
          : { ...plan, ...priced("day_pass", plan.price_amount) },
      );
  }

  app.get("/api/venue-access/plans/:slug", (c) => {
    const member = atVenue(c);
    const answer: VenuePlans = { plans: plansFor(member), approved: member.isApproved };
    return c.json(answer);
  });

  // `paidPath` tells payments begun here from others in the same list. Both "open" and "sent" are
  // shown as pending.
  app.get("/api/venue-access/my-payments", (c) =>
    c.json({
      payments: paymentsOf(world())
        .of(caller(c))
        .filter(({ paidPath }) => paidPath === way.paidPath)
        .map(({ id, status, created, updated }) => ({
          id,
          status: status === "open" || status === "sent" ? "pending" : status,
          created_at: serverTime(created),
          updated_at: serverTime(updated),
        })),
    }),
  );

  function buyer(c: Call) {
    const member = memberOf(c);
    return member.isApproved
      ? member
      : refuse(403, "You need to be approved by the venue before you can buy access.");
  }

  function planOf(member: Member, id: unknown, isSold: (type: string) => boolean) {
    // Searches the active plans as priced for this member, so the result carries the amount to
    // charge. Ids are compared as text because the body may hold a number or a string.
    const plan = plansFor(member).find((each) => String(each.id) === String(id));
    return plan && isSold(plan.plan_type) ? plan : refuse(404, "This plan is no longer on sale.");
  }

  /** An unfinished purchase of the same is handed back, and so is one whose money is still on its way. */
  function checkout(c: Call, { account }: Member, title: string, pence: number, give: () => void) {
    // What was paid before the start follows from what members hold: it has to be noted before that changes.
    ledgerOf(world());
    const payments = paymentsOf(world());
    // The title identifies the purchase, so it must hold everything that sets two apart, such as
    // the day of a pass.
    const same = payments.of(account).filter((each) => each.title === title);
    // Has to run before the search below, which goes by status alone and doesn't compare the price
    // again.
    for (const outdated of same.filter((each) => each.pence !== pence)) payments.cancel(outdated);
    const earlier = same.find(({ status }) => ["open", "sent"].includes(status));
    // When an earlier payment is resumed, the `give` of this request goes unused.
    const payment =
      earlier ?? payments.open({ payer: account, title, pence, ...way, onPaid: give });
    const answer: Checkout = {
      checkout_url: paymentAddress(payment, c.req.url),
      resumed: !!earlier,
    };
    return c.json(answer);
  }

  app.post("/api/venue-access/purchase/day-pass", async (c) => {
    const member = buyer(c);
    const { plan_id, pass_date } = await c.req.json<{ plan_id: number; pass_date: string }>();
    // Weekdays run from 0 for Sunday to 6 for Saturday, so the remainder is 0 on just those two:
    // Wednesday gives 3, a weekday pass. The plan must be of the type that the date calls for.
    const type = weekdayOf(pass_date) % 6 ? "day_pass_weekday" : "day_pass_weekend";
    const plan = planOf(member, plan_id, (each) => each === type);
    if (pass_date < ukTodayKey()) {
      return refuse(400, "This day has already passed in London. Please choose a later one.");
    }
    if (bookingsOf(world()).isClosed(pass_date)) {
      return refuse(409, "The dojo is closed on this day. Please choose another one.");
    }
    if (member.passes.some(({ day }) => day === pass_date)) {
      return refuse(409, "You already have a pass for this day.");
    }
    const title = `${plan.name}, ${englishDay(readTime(pass_date))}`;
    return checkout(c, member, title, plan.discounted_amount || plan.rate_amount, () => {
      // The id is drawn when the payment goes through, so abandoned purchases use none up.
      const id = accessOf(world()).nextId();
      member.passes.push({ id, day: pass_date, name: plan.name, soldAt: Date.now() });
    });
  });

  app.post("/api/venue-access/purchase/subscription", async (c) => {
    const member = buyer(c);
    const { plan_id, cadence_key } = await c.req.json<{ plan_id: number; cadence_key: string }>();
    const { nextId, running } = accessOf(world());
    const plan = planOf(member, plan_id, (each) => each === "monthly");
    // The options are built from the plan with the member's prices already in it.
    const option =
      getMonthlyCadenceOptions(plan).find(({ key }) => key === cadence_key) ??
      refuse(404, "This membership is no longer on sale.");
    if (running(member)) return refuse(409, "You already have a membership.");
    const price = option.discounted_amount || option.rate_amount || 0;
    return checkout(c, member, `${plan.name}, ${option.label}`, price, () => {
      // Read inside the callback: the membership starts on the day it is paid for, not on the day
      // it was asked for.
      const from = ukTodayKey();
      // Replaces the former membership whole, including its cancellation. The - 1 makes `until`
      // the last day covered: three months without `duration_days` are 90 days, from 1 June to 29
      // August.
      member.subscription = {
        id: nextId(),
        planId: Number(plan.id),
        planName: plan.name,
        status: "active",
        from,
        until: addDays(from, (option.duration_days || option.months * 30) - 1),
        isRecurring: !!option.is_recurring,
      };
    });
  });

  app.post("/api/venue-access/cancel-subscription", (c) => {
    const member = memberOf(c);
    const subscription =
      accessOf(world()).running(member) ?? refuse(409, "You have no running membership.");
    // Cancelling again changes nothing and sends no second alert. The status and the end date stay
    // as they are; only the renewal falls away.
    if (!subscription.cancelledAt) {
      subscription.cancelledAt = Date.now();
      alertsOf(world()).tellCancelled(member.account, subscription.planName);
    }
    return c.json({ ok: true });
  });
};
