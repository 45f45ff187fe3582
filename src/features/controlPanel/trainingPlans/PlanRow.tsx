/*
 * Draws one running plan as a row with its member, standing and adherence, and a button that hands
 * the whole plan back to the panel, which does the asking and sending.
 */
import type { CoachPlan } from "@/api/records/coachPlans";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { Button } from "@/ui/Button";
import { planDetail } from "./coaching";

type PlanRowProps = {
  plan: CoachPlan;
  isEnding: boolean;
  disabled: boolean;
  onEnd: (plan: CoachPlan) => void;
};

export function PlanRow({ plan, isEnding, disabled, onEnd }: PlanRowProps) {
  const { user, name, adherence_28d } = plan;
  const member = user?.username || "Member";
  // Compared with null further down, not by truthiness: a measured 0 reads "0%", and only a
  // missing value reads "new".
  const pct = adherence_28d?.pct;
  return (
    <AdminDataRow
      title={[member, name].filter(Boolean).join(" · ")}
      detail={planDetail(plan)}
      detailLines={6}
      meta={pct == null ? "new" : `${pct}%`}
      actions={
        <Button
          small
          variant="quiet"
          label="End"
          accessibilityLabel={`End ${member}'s plan`}
          busy={isEnding}
          disabled={disabled}
          onPress={() => onEnd(plan)}
        />
      }
    />
  );
}
