/*
 * Lets an admin give a user a day pass or a membership without a payment. The chosen kind decides
 * nearly everything else: the plan, the field for a date or a duration, the lookup and the
 * request. The plan isn't picked by hand but found among the venue's plans, and without one
 * nothing can be granted. Before sending, the code looks for access the user already has, so that
 * it isn't granted twice.
 */
import { useQueryClient } from "@tanstack/react-query";
import type { VenueAccessPlan } from "@/api/records/venueAccess";
import { adminApi } from "@/api/registry";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { unlessDone } from "@/kit/admin/unlessDone";
import { plural } from "@/lib/labels";
import { DateField } from "@/ui/DateField";
import { Select } from "@/ui/Select";
import { Txt } from "@/ui/Txt";
import { activePlanFor } from "./plans";
import { lookForPass, lookForSubscription } from "./queries";
import type { TabProps } from "./tabProps";
import { type PickedUser, UserForm } from "./UserForm";
import { useTyped } from "./useTyped";

/**
 * The const assertion keeps the values as literals, from which the form takes the type of its
 * kind.
 */
const kinds = [
  { value: "day_pass", label: "Day pass" },
  { value: "subscription", label: "Subscription" },
] as const;

/**
 * The select works with strings, so three months has the value "3" and is turned back into a
 * number when sent.
 */
const durations = [1, 2, 3, 6, 12].map((months) => ({
  value: String(months),
  label: plural(months, "month"),
}));

/**
 * Plans are undefined until they are loaded. That is why the line about the plan is shown only
 * once they are there, even if none fits.
 */
type GrantTabProps = TabProps & { plans: readonly VenueAccessPlan[] | undefined };

/** Access for somebody who doesn't pay for it. */
export function GrantTab({ venueId, writes, plans }: GrantTabProps) {
  const { busy } = writes;
  const client = useQueryClient();
  const form = useTyped("grant", {
    user: null as PickedUser | null,
    kind: "day_pass" as (typeof kinds)[number]["value"],
    day: "",
    months: "1",
  });
  const { user, kind, day, months } = form.values;
  const isPass = kind === "day_pass";
  // Worked out anew on each render, so it follows the kind as soon as that is switched.
  const plan = activePlanFor(kind, plans);
  const what = isPass ? "day pass" : "membership";

  function grant() {
    if (!user || !venueId) return;
    // Only a pass needs a day; a membership has its months from the start. The missing date is
    // told before the missing plan, so one message comes at a time.
    if (isPass && !day) return writes.tell({ error: "Enter the day pass date as YYYY-MM-DD." });
    if (!plan) return writes.tell({ error: `No active ${what} plan is configured.` });
    const access = { user_id: user.id, venue_id: venueId, plan_id: plan.id };
    const period_months = Number(months);
    // For a pass the day decides and the argument is ignored. For a membership the months narrow
    // the search if they are given.
    const lookFor = (sent?: number) =>
      isPass ? lookForPass(client, user, day) : lookForSubscription(client, user, sent);
    // Called without months, so that a membership of any length stops the grant, not just one of
    // the chosen duration.
    const other = lookFor();
    writes.run<unknown>({
      sentMark: form.sentMark,
      send: () =>
        unlessDone<unknown, unknown>(
          other,
          () => `@${user.username} has a ${what} by now.`,
          () =>
            isPass
              ? adminApi.venue.grantDayPass({ ...access, pass_date: day })
              : adminApi.venue.grantSubscription({ ...access, period_months }),
        ),
      what: { access, kind, term: isPass ? day : months },
      // For a membership of 3 months this passes 3, so that the lookup is for what was sent and
      // not for any membership.
      recover: () => lookFor(period_months),
      done: `${isPass ? "Day pass" : "Subscription"} granted to @${user.username}.`,
      failed: "Could not grant access.",
      // The day goes with the user, as it was meant for that person. Kind and duration stay for
      // the next grant.
      onSuccess: () => form.edit({ user: null, day: "" }),
    });
  }

  return (
    <UserForm
      title="Grant access manually"
      description="Issue access without taking a payment."
      kind={<AdminSegmented options={kinds} {...form.choose("kind")} />}
      {...form.choose("user")}
      sentMark={form.sentMark}
      busy={busy}
      label={isPass ? "Grant day pass" : "Grant subscription"}
      onSubmit={grant}
    >
      {isPass ? (
        <DateField calendar label="Pass date" {...form.bind("day")} />
      ) : (
        <Select label="Duration" options={durations} {...form.choose("months")} />
      )}
      {plans && (
        <Txt kind="small" color="textMuted">
          {plan ? `Uses ${plan.name}.` : `No active ${what} plan configured.`}
        </Txt>
      )}
    </UserForm>
  );
}
