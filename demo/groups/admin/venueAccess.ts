/*
 * Runs the venue's back office: an overview with monthly figures, plans, payments, member details,
 * discounts, approvals, grants and revocations. Handlers check the caller's role, then work on
 * live objects from the access state and the ledger, so a change needs no separate save. Payments
 * and passes are each merged from two sources into one list, which the overview filters by month.
 * Grants write both a ledger entry and the member's pass or subscription, and look up the member
 * and plan before writing anything.
 */
import { isSameId } from "@/api/address";
import type { DiscountInput, NewPlan } from "@/api/groups/admin/venue";
import type { GrantedDiscount, VenueAccessOverview, VenueDayPass } from "@/api/records/adminVenue";
import type { VenuePayment, VenueSubscription } from "@/api/records/venueAccess";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { sum } from "@/lib/numbers";
import { addDays, utcMidnight } from "@/lib/time/days";
import { monthTitle, shiftMonth } from "@/lib/time/months";
import { ukTodayKey } from "@/lib/time/venueClock";
import { type Call, type Endpoints, refuse, venueAdministrator } from "../../call.ts";
import type { Account } from "../../world/accounts.ts";
import { withId } from "../../world/ids.ts";
import { pageOf } from "../../world/paging.ts";
import { day, serverTime } from "../../world/time.ts";
import { accessOf, type Member } from "../../world/venue/access.ts";
import { applicationsOf } from "../../world/venue/applications.ts";
import { ladderOf } from "../../world/venue/belts.ts";
import { ledgerOf } from "../../world/venue/ledger.ts";
import { paymentsOf } from "../../world/venue/payments.ts";
import { venues } from "../../world/venue/venue.ts";
import { visitsOf } from "../../world/venue/visits.ts";

const base = "/api/venue-access/admin";
/**
 * This can be undefined as far as the types go, which is why the overview tests it before reading
 * its id.
 */
const [venue] = venues;

/** Refuses whoever doesn't run the venue. */
export function atVenue(c: Call) {
  // The role comes first, then the slug. Nothing is returned, so callers rely on refuse to throw
  // and stop the request. Routes without a slug call venueAdministrator directly instead.
  venueAdministrator(c);
  if (c.req.param("slug") !== VENUE_SLUG) refuse(404, "There is no such venue");
}

/** What the staff see and change of the venue's plans, passes, memberships, discounts and payments. */
export const endpoints: Endpoints = (app, world) => {
  const access = () => accessOf(world());
  // Goes from a user id to the account and on to its member record. Callers change the record they
  // get, for example by pushing a discount or clearing the approval.
  const memberWith = (id: unknown) =>
    access().of(world().account(id) ?? refuse(404, "There is no such user"));
  const person = ({ username, avatar }: Account) => ({ username, avatar });

  /** The latest first. */
  function allPayments() {
    const memberships = access().plans.filter(({ plan_type }) => plan_type === "monthly");
    // Purchases are recognised by the path they left from. They don't say what was bought, so the
    // type is read from the title: one that starts with a monthly plan's name is a subscription,
    // the rest are day passes. Open and sent payments both show as pending.
    const bought = paymentsOf(world())
      .all.filter(({ leftPath }) => leftPath === "/membership")
      .map(({ status, ...payment }) => ({
        ...payment,
        type: memberships.some(({ name }) => payment.title.startsWith(name))
          ? "subscription"
          : "day_pass",
        status: status === "open" || status === "sent" ? "pending" : status,
        at: payment.created,
      }));
    // Ledger entries already have the type, status and time that were just added to the purchases,
    // so both can share one mapping. Sorting has to come before it, while the time is still a
    // number.
    return [...bought, ...ledgerOf(world()).all]
      .sort((a, b) => b.at - a.at)
      .map(({ id, payer, type, title, pence, status, at }) => ({
        id,
        ...person(payer),
        amount: pence,
        currency: "gbp",
        payment_type: type,
        description: title,
        status,
        created_at: serverTime(at),
      }));
  }

  /** The latest day first. */
  function allPasses() {
    // Passes that members hold now. Name and sale time are renamed to match the ledger's fields,
    // so that the two lists can be joined.
    const held = access()
      .members()
      .flatMap(({ account: payer, passes }) =>
        passes.map(({ name, soldAt, ...pass }) => ({ ...pass, payer, title: name, at: soldAt })),
      );
    // Ledger entries with a pass day are passes too. The empty array makes flatMap drop the
    // others.
    const past = ledgerOf(world()).all.flatMap(({ passDay, ...entry }) =>
      passDay ? { ...entry, day: passDay } : [],
    );
    // Days are YYYY-MM-DD keys, so comparing them as text sorts them by date. A pass for today is
    // still active and counts as used from tomorrow, whether or not its holder came.
    return [...held, ...past]
      .sort((a, b) => b.day.localeCompare(a.day))
      .map(({ id, payer, day, title, at }) => ({
        id,
        ...person(payer),
        pass_date: day,
        plan_name: title,
        status: day < ukTodayKey() ? "used" : "active",
        created_at: serverTime(at),
      }));
  }

  // Also accepts a member without a subscription: the fields taken from it are then undefined and
  // drop out of the JSON.
  const subscriptionOf = ({ account, subscription }: Member): VenueSubscription => ({
    id: subscription?.id,
    user_id: account.id,
    ...person(account),
    plan_name: subscription?.planName,
    status: subscription?.status,
    created_at: subscription?.from,
    current_period_end: subscription?.until,
    cancelled_at: subscription?.cancelledAt ? serverTime(subscription.cancelledAt) : null,
    is_recurring: subscription?.isRecurring,
  });

  app.get(`${base}/overview/:slug`, (c) => {
    atVenue(c);
    // The first seven characters are the year and month, as in 2025-03, which is the form the
    // month helpers and the prefix filters below work with.
    const now = serverTime(Date.now()).slice(0, 7);
    const month = c.req.query("month") || now;
    const payments = allPayments();
    const passes = allPasses();
    // Matching by prefix lets one filter serve different spans: 2025-03 finds a month and
    // 2025-03-14 a single day. The passes below use it both ways.
    const paymentsIn = (key: string) =>
      payments.filter(({ created_at }) => created_at.startsWith(key));
    const passesIn = (key: string): VenueDayPass[] =>
      passes.filter(({ pass_date }) => pass_date?.startsWith(key));
    // Amounts that haven't succeeded add nothing here, though the payment counts include them. One
    // payment of 1000 pence that succeeded and one of 500 that is pending make a revenue of 1000
    // from 2 payments.
    const revenue = (list: VenuePayment[]) =>
      sum(list.map(({ status, amount = 0 }) => (status === "succeeded" ? amount : 0)));
    const subscribers = access()
      .members()
      .filter((member) => access().running(member));
    const answer: VenueAccessOverview = {
      venue: venue && { id: venue.id, name: venue.name },
      selected_month_label: monthTitle(month),
      stats: {
        selected_month_revenue: revenue(paymentsIn(month)),
        selected_month_payments: paymentsIn(month).length,
        selected_month_day_passes: passesIn(month).length,
        selected_month_subscriptions: subscribers.filter(({ subscription }) =>
          subscription?.from.startsWith(month),
        ).length,
        today_day_passes: passesIn(ukTodayKey()).length,
        active_subscriptions: subscribers.length,
        total_revenue: revenue(payments),
      },
      month_cards: Array.from({ length: 13 }, (_, ago) => {
        // The cards run from the current month back to the same month a year ago, 13 in all. They
        // start from now, not from the month that was asked for.
        const month_key = shiftMonth(now, -ago);
        return {
          month_key,
          month_label: monthTitle(month_key),
          revenue: revenue(paymentsIn(month_key)),
          payment_count: paymentsIn(month_key).length,
          day_pass_count: passesIn(month_key).length,
        };
      }),
      payments: paymentsIn(month),
      day_passes: passesIn(month),
      active_subscribers: subscribers.map(subscriptionOf),
      plans: access().plans,
    };
    return c.json(answer);
  });

  app.get(`${base}/plans/:slug`, (c) => {
    atVenue(c);
    return c.json({ plans: access().plans });
  });

  // Returns the plan itself and not a copy, so the update below can change it in place.
  const planWith = (id: unknown) =>
    withId(access().plans, id) ?? refuse(404, "There is no such plan");

  /** Options that come without a key get one, and keep it. */
  const withKeys = ({ monthly_cadences }: Partial<NewPlan>) =>
    monthly_cadences && {
      monthly_cadences: monthly_cadences.map((option) => ({
        ...option,
        key: option.key || `option-${access().nextId()}`,
      })),
      monthly_cadences_json: null,
    };

  app.post(`${base}/plans`, async (c) => {
    venueAdministrator(c);
    const plan = await c.req.json<NewPlan>();
    // The order of the spreads matters. A plan is active unless the request says otherwise,
    // options with keys replace those sent without, and the id comes last so that the request
    // can't set it.
    access().plans.push({ active: true, ...plan, ...withKeys(plan), id: access().nextId() });
    return c.json({ ok: true }, 201);
  });

  app.put(`${base}/plans/:id`, async (c) => {
    venueAdministrator(c);
    const plan = planWith(c.req.param("id"));
    const changes = await c.req.json<Partial<NewPlan>>();
    // The form leaves out an empty one.
    if (changes.name) plan.square_plan_variation_id = null;
    // This follows the reset above, so a variation id in the request wins over the null. Without a
    // name in the request, as when a single field is changed, the stored id stays.
    Object.assign(plan, changes, withKeys(changes));
    return c.json({ ok: true });
  });

  app.get(`${base}/payments/:slug`, (c) => {
    atVenue(c);
    const { rows, total_pages } = pageOf(allPayments(), c.req.query());
    return c.json({ payments: rows, total_pages });
  });

  app.get(`${base}/member-details/:slug/:id`, (c) => {
    atVenue(c);
    const member = memberWith(c.req.param("id"));
    const { account, subscription } = member;
    // The rows no longer have the account itself, so they are matched by username.
    const payments = allPayments().filter(({ username }) => username === account.username);
    // The subscription terms paid for. Granted months are missing here, because give records them
    // under another type. Each entry counts as one month in the total below.
    const terms = ledgerOf(world()).all.filter(
      ({ payer, type, status }) =>
        payer === account && type === "subscription" && status === "succeeded",
    );
    const visits = visitsOf(world()).of(account);
    // 84 days are 12 weeks, hence the division by 12 below: 18 visits in that time make 1.5 a
    // week.
    const recent = visits.filter(({ at }) => at > Date.now() - 84 * day);
    return c.json({
      member: {
        ...person(account),
        first_subscribed_at: ladderOf(world(), account).member_since ?? subscription?.from,
        total_subscribed_months: terms.length,
        average_visits_per_week: recent.length / 12,
        total_spent: sum(
          payments.map(({ status, amount }) => (status === "succeeded" ? amount : 0)),
        ),
      },
      subscriptions: [
        ...(subscription ? [subscriptionOf(member)] : []),
        ...terms.slice(1).map(({ id, at }) => {
          // A term covers 30 days with both ends included, so one paid on 1 March ends on 30
          // March, 29 days later.
          const from = ukTodayKey(at);
          return {
            id,
            subscription_cadence_label: "Monthly",
            status: "renewed",
            created_at: from,
            current_period_end: addDays(from, 29),
          };
        }),
      ],
      payments,
      checkins: visits.toReversed().map(({ id, cabinet, at }) => ({
        id: String(id),
        machine_name: cabinet.name,
        checked_in_at: serverTime(at),
      })),
    });
  });

  app.get(`${base}/discounts/:slug`, (c) => {
    atVenue(c);
    // Each discount is copied together with its holder's name and avatar, so the sort below works
    // on a new list and leaves the members' own arrays in their order.
    const discounts: GrantedDiscount[] = access()
      .members()
      .flatMap(({ account, discounts }) =>
        discounts.map((discount) => ({ ...discount, ...person(account) })),
      );
    return c.json({ discounts: discounts.sort((a, b) => Number(b.id) - Number(a.id)) });
  });

  app.post(`${base}/discounts`, async (c) => {
    venueAdministrator(c);
    const { user_id, discount_percent, applies_to, note } = await c.req.json<DiscountInput>();
    const id = access().nextId();
    // A discount starts active. Withdrawing it later clears this flag and keeps the record, so it
    // stays in the list.
    const discount = { id, discount_percent, applies_to, note, active: true };
    memberWith(user_id).discounts.push(discount);
    return c.json({ ok: true }, 201);
  });

  app.delete(`${base}/discounts/:id`, (c) => {
    venueAdministrator(c);
    // The address has the discount's id but not its holder, so the discounts of all members are
    // searched.
    const all = access()
      .members()
      .flatMap(({ discounts }) => discounts);
    const discount = withId(all, c.req.param("id")) ?? refuse(404, "There is no such discount");
    discount.active = false;
    return c.json({ ok: true });
  });

  app.post(`${base}/approved-users`, async (c) => {
    const by = venueAdministrator(c).username;
    const { user_id, note } = await c.req.json<{ user_id: string; note?: string }>();
    const { account } = memberWith(user_id);
    const applications = applicationsOf(world());
    // Only the latest application is considered, and only while it is pending. In any other case
    // the member is approved directly. Mind the arguments: decide takes the note before the name
    // of whoever decided, approve takes them the other way round.
    const application = applications.latestOf(account);
    // Whoever has asked to come is answered by this, too.
    if (application?.status === "pending") applications.decide(application, true, note, by);
    else access().approve(account, by, note);
    return c.json({ ok: true }, 201);
  });

  app.delete(`${base}/approved-users/:venue/:id`, (c) => {
    venueAdministrator(c);
    // Takes back the approval alone. Passes, discounts and a subscription stay as they are.
    memberWith(c.req.param("id")).isApproved = false;
    return c.json({ ok: true });
  });

  // Puts a grant into the payment list as succeeded but at 0 pence, so it shows up there and
  // counts as a payment without changing the revenue.
  const give = (payer: Account, title: string) =>
    ledgerOf(world()).add({
      payer,
      type: "admin_grant",
      title,
      pence: 0,
      status: "succeeded",
      at: Date.now(),
    });

  app.post(`${base}/grant-day-pass`, async (c) => {
    venueAdministrator(c);
    const { user_id, plan_id, pass_date } = await c.req.json<Record<string, string>>();
    const member = memberWith(user_id);
    // The day has to be present, readable and in the exact form of a key. Adding zero days writes
    // it out anew, so a text that comes back different is refused. Later comparisons of days as
    // text depend on this.
    if (!pass_date || utcMidnight(pass_date) === undefined || addDays(pass_date, 0) !== pass_date) {
      return refuse(400, "The pass date has to be a day, as YYYY-MM-DD.");
    }
    if (member.passes.some((pass) => pass.day === pass_date)) {
      return refuse(409, `@${member.account.username} already has a pass for this day.`);
    }
    // The plan is looked up before anything is written, so an unknown one leaves neither a ledger
    // entry nor a pass. The ledger entry gets no pass day, otherwise allPasses would list this
    // pass twice.
    const { name } = planWith(plan_id);
    give(member.account, name);
    member.passes.push({ id: access().nextId(), day: pass_date, name, soldAt: Date.now() });
    return c.json({ ok: true }, 201);
  });

  app.post(`${base}/grant-subscription`, async (c) => {
    venueAdministrator(c);
    const { user_id, plan_id, period_months } = await c.req.json<Record<string, string>>();
    const member = memberWith(user_id);
    const plan = planWith(plan_id);
    // A month counts as 30 days here, so 3 months add 90.
    const days = Number(period_months) * 30;
    give(member.account, plan.name);
    const running = access().running(member);
    // A running subscription is extended from its end, so no days are lost. Otherwise a new one
    // starts today and replaces whatever the member had. Today counts as its first day, hence one
    // day less: a month from 1 March lasts until 30 March, and a further one until 29 April.
    if (running) {
      running.until = addDays(running.until, days);
    } else {
      member.subscription = {
        id: access().nextId(),
        planId: Number(plan.id),
        planName: plan.name,
        status: "active",
        from: ukTodayKey(),
        until: addDays(ukTodayKey(), days - 1),
        isRecurring: false,
      };
    }
    return c.json({ ok: true }, 201);
  });

  app.post(`${base}/revoke/:kind/:id`, (c) => {
    venueAdministrator(c);
    const { kind, id } = c.req.param();
    const members = access().members();
    if (kind === "subscription") {
      // These are the members' own subscription objects, so setting the status below is enough.
      // The end date isn't touched.
      const held = members.flatMap(({ subscription }) => subscription ?? []);
      const subscription = withId(held, id) ?? refuse(404, "There is no such subscription");
      subscription.status = "cancelled";
    } else {
      // Any kind other than a subscription is taken as a pass. One that a member holds is removed
      // from their passes. One from the ledger just loses its day, which takes it out of allPasses
      // but keeps the payment.
      const holder = members.find(({ passes }) => withId(passes, id));
      const past = withId(ledgerOf(world()).all, id);
      if (holder) holder.passes = holder.passes.filter((pass) => !isSameId(pass.id, id));
      else if (past?.passDay) past.passDay = undefined;
      else refuse(404, "There is no such pass");
    }
    return c.json({ ok: true });
  });
};
