import { useState } from "react";
import type { CoachPlan } from "@/api/records/coachPlans";
import { trainingPlansApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { Told } from "@/kit/admin/Told";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { confirmAsync } from "@/ui/dialogs";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { usePageQuery } from "@/ui/usePageQuery";
import { AssignPlan } from "./AssignPlan";
import { averageAdherence, planDetail } from "./coaching";
import { coachPlansQuery } from "./queries";

/** Every member's running plan, for their coaches. */
export function TrainingPlansAdminPanel() {
  const query = usePageQuery(coachPlansQuery());
  const { busy, run, banner } = useAdminWrites("training-plans");
  const [ending, setEnding] = useState<CoachPlan["plan_id"]>();
  async function end({ plan_id, user }: CoachPlan) {
    const message = `${user?.username ?? "The member"} keeps their history; the plan stops today.`;
    const options = { confirmLabel: "Confirm", destructive: true };
    if (!(await confirmAsync("End this plan?", message, options))) return;
    setEnding(plan_id);
    run({ send: () => trainingPlansApi.coachEnd(plan_id), failed: "Failed to end the plan" });
  }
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
              {overview.plans.map((plan) => {
                const { plan_id, user, name, adherence_28d } = plan;
                const pct = adherence_28d?.pct;
                return (
                  <AdminDataRow
                    key={plan_id}
                    title={`${user?.username ?? "Member"} · ${name}`}
                    detail={planDetail(plan)}
                    detailLines={6}
                    meta={pct == null ? "new" : `${pct}%`}
                    actions={
                      <Button
                        small
                        variant="quiet"
                        label="End"
                        busy={busy && ending === plan_id}
                        disabled={busy && ending !== plan_id}
                        onPress={() => void end(plan)}
                      />
                    }
                  />
                );
              })}
            </Column>
            {!overview.plans.length && <AdminEmpty>Nobody has a plan yet.</AdminEmpty>}
          </Card>
        </>
      )}
    </>
  );
}
