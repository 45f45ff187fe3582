/*
 * Passes what happens at the venue on to the administrators who asked to hear of it. Building the
 * alerts of a world subscribes to its visits and payments, while a cancellation is reported by
 * calling in directly. All of these go through one function that compares the kinds of an event
 * with the switches each account has chosen.
 */
import { formatPence } from "@/lib/money";
import { canSeeControlPanel } from "@/shell/access";
import type { Account } from "../accounts.ts";
import { kept } from "../kept.ts";
import { type News, notify } from "../notify.ts";
import { accessOf } from "./access.ts";
import { paymentsOf } from "./payments.ts";
import { visitsOf } from "./visits.ts";

/** The switches of one group, all off. */
export const floorAlerts = { notify_checkins: false, notify_checkouts: false };
export const accessAlerts = {
  subscribed: false,
  notify_subscription_events: false,
  notify_day_pass_purchases: false,
  notify_payments: false,
};

type Alerts = typeof floorAlerts & typeof accessAlerts;

const floor = "/control-panel?section=venue-activity";
const books = "/control-panel?section=accounting";

/** What each administrator wants to hear of. Nobody hears of anything before they have chosen it. */
export const alertsOf = kept((world) => {
  const chosen = new Map<Account, Alerts>();

  // An account gets the news once, even if several of the kinds are on. The right to see the
  // control panel is asked for at each telling, so a stored choice has no effect while that right
  // is missing.
  const tell = (kinds: readonly (keyof Alerts)[], news: News) => {
    for (const [account, alerts] of chosen) {
      if (canSeeControlPanel(account) && kinds.some((kind) => alerts[kind])) {
        notify(world, account, news);
      }
    }
  };

  visitsOf(world).onChange(({ member, cabinet, until }) => {
    // A visit with an end is a check-out, one without is a check-in.
    const [kind, deed] = until
      ? (["notify_checkouts", "has checked out"] as const)
      : (["notify_checkins", "has checked in"] as const);
    const title = `@${member.username} ${deed}`;
    tell([kind], { from: member, title, message: cabinet.name, link: floor });
  });

  paymentsOf(world).onArrival(({ payer, title, pence, leftPath }) => {
    // The plan is recognised by the start of the payment's title: one that begins with "Corvane
    // membership" counts as a membership, and one that matches no monthly plan as a day pass.
    const isMembership = accessOf(world).plans.some(
      ({ plan_type, name }) => plan_type === "monthly" && title.startsWith(name),
    );
    const access = isMembership ? "notify_subscription_events" : "notify_day_pass_purchases";
    // Payments that didn't leave from the membership page reach only those who listen to payments
    // in general.
    tell(["notify_payments", ...(leftPath === "/membership" ? ([access] as const) : [])], {
      from: payer,
      title: `@${payer.username} has paid ${formatPence(pence)}`,
      message: title,
      link: books,
    });
  });

  const of = (account: Account): Alerts =>
    chosen.get(account) ?? { ...floorAlerts, ...accessAlerts };
  return {
    of,
    tellCancelled: (member: Account, plan: string) =>
      tell(["notify_subscription_events"], {
        from: member,
        title: `@${member.username} has cancelled their membership`,
        message: plan,
        link: "/control-panel?section=venue-access",
      }),
    change(account: Account, changes: Partial<Alerts>) {
      // The floor switches are taken out here so that turning them on doesn't subscribe anybody to
      // the access alerts.
      const { subscribed, notify_checkins: _, notify_checkouts: __, ...access } = changes;
      // Later spreads win. { subscribed: false } clears the four access switches and leaves the
      // floor ones, whereas { subscribed: false, notify_payments: true } ends up subscribed, with
      // payments on.
      chosen.set(account, {
        ...of(account),
        // No switch shows whether somebody is subscribed: it goes with the others.
        ...(subscribed === false && accessAlerts),
        ...changes,
        ...(Object.values(access).includes(true) && { subscribed: true }),
      });
    },
  };
});
