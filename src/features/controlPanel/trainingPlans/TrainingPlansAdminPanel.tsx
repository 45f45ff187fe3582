/*
 * Shows the coaches all running plans with a few figures, a form to assign another, and a button
 * on each row to end it. Everything is drawn from one cached overview, which the form and the rows
 * share. Ending a plan goes from the question through `run` to the service, and on success the
 * plan is taken out of that cache, so that the figures, the form and the list change together.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import type { CoachOverview, CoachPlan } from "@/api/records/coachPlans";
import { trainingPlansApi } from "@/api/registry";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { Told } from "@/ui/Told";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { AssignPlan } from "./AssignPlan";
import { averageAdherence } from "./coaching";
import { PlanRow } from "./PlanRow";
import { coachPlansQuery, fetchCoachPlans } from "./queries";

/** Every member's running plan, for their coaches. */
export function TrainingPlansAdminPanel() {
  const client = useQueryClient();
  const query = useDailyQuery(coachPlansQuery);
  const { busy, run, banner } = useAdminWrites("training-plans");
  // Kept after the write has finished, so a row counts as ending only while `busy` holds too.
  // Without that, a plan whose end had failed would look busy for good.
  const [ending, setEnding] = useState<CoachPlan["plan_id"]>();
  async function end({ plan_id, user }: CoachPlan) {
    const message = `${user?.username || "The member"} keeps their history; the plan stops today.`;
    // Nothing is marked or sent before the coach has confirmed.
    if (!(await confirmAdmin("End this plan?", message))) return;
    setEnding(plan_id);
    // Serves both the search after a lost answer and the change to the cache, so the two can't
    // disagree on which plan is meant.
    const isRunning = (plan: CoachPlan) => isSameId(plan.plan_id, plan_id);
    run<unknown>({
      what: ["end", plan_id],
      // Only the id is sent; which member it concerns follows from the plan.
      send: () => trainingPlansApi.coachEnd(plan_id),
      // With the answer lost, the list is fetched anew: the plan has ended if it is no longer in
      // there.
      recover: () => lookWhether(fetchCoachPlans, ({ plans }) => !plans.some(isRunning)),
      failed: "Failed to end the plan",
      // Takes out just this plan and leaves presets and templates as they are. With three plans
      // cached, the strip and the title of the list both go to 2 without a new read.
      onSuccess: () =>
        changeCached<CoachOverview>(client, coachPlansQuery, (now) => ({
          ...now,
          plans: now.plans.filter((plan) => !isRunning(plan)),
        })),
    });
  }
  // Read outside `QueryView` as well, because the form and the list stand in cards of their own.
  // Until there is data, neither is drawn; `AssignPlan` relies on getting a whole overview.
  const overview = query.data;
  return (
    <>
      <Card
        title="Training plans"
        description="Every active plan, scored from synced plays. Set a member a plan from a preset or a template someone shared."
        right={<RefreshButton query={query} />}
      >
        <QueryView query={query} errorText="Failed to load plans">
          {({ plans, templates }) => (
            <AdminMetricStrip
              metrics={[
                { label: "Active plans", value: plans.length },
                { label: "Coach-set", value: plans.filter((plan) => plan.assigned_by).length },
                { label: "Avg adherence", value: averageAdherence(plans) },
                { label: "Templates", value: templates.length },
              ]}
            />
          )}
        </QueryView>
        <Told {...banner} />
      </Card>
      {overview && (
        <>
          <AssignPlan overview={overview} />
          <Card
            title={`Active plans (${overview.plans.length})`}
            description="Adherence is the last 28 days: done counts in full, partial counts half."
          >
            <Column>
              {overview.plans.map((plan) => (
                <QuietBoundary key={plan.plan_id}>
                  <PlanRow
                    plan={plan}
                    isEnding={busy && ending === plan.plan_id}
                    disabled={busy}
                    onEnd={end}
                  />
                </QuietBoundary>
              ))}
            </Column>
            {!overview.plans.length && <AdminEmpty>Nobody has a plan yet.</AdminEmpty>}
          </Card>
        </>
      )}
    </>
  );
}
