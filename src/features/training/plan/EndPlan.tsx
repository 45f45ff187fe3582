/*
 * Ends a running plan once the player has confirmed it. A press on the button opens a dialog, and
 * the write starts from there. On success the cached overview loses the plan at once, and then
 * everything is read again.
 */
import { useQueryClient } from "@tanstack/react-query";
import { changeCached, refreshAll } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import type { TrainingPlan, TrainingPlanOverview } from "@/api/records/trainingPlans";
import { trainingPlansApi } from "@/api/registry";
import { fetchOverview } from "@/kit/plan/queries";
import { Button } from "@/ui/Button";
import { confirmAction, notifyFailure } from "@/ui/dialogs";
import { Row } from "@/ui/Row";
import { useWrite } from "@/ui/useWrite";
import { runningPlan } from "./overview";

export function EndPlan({ plan }: { plan: TrainingPlan }) {
  const client = useQueryClient();
  const { write, isPending } = useWrite({
    name: "end-training-plan",
    item: plan.id,
    nowOrNever: true,
    mutationFn: () => trainingPlansApi.end(plan.id, "abandoned"),
    // When the answer got lost, a fresh overview settles it: plan 7 counts as ended if no plan is
    // running or if the running one has another id.
    recover: () => lookWhether(fetchOverview, (overview) => runningPlan(overview)?.id !== plan.id),
    onSuccess() {
      // Done before the refresh, so that the page changes without waiting for a read. An overview
      // that already holds another plan stays as it is.
      changeCached<TrainingPlanOverview>(
        client,
        { queryKey: ["training-plan-overview"] },
        (overview) =>
          overview.plan?.id === plan.id ? { ...overview, has_plan: false, plan: null } : overview,
      );
      refreshAll(client);
    },
    onError: (error) => notifyFailure("Could not end the plan", error),
  });
  const ask = () =>
    confirmAction(
      "End this plan?",
      "The history stays in Progress. You can start a new plan any time.",
      () => write(),
      { confirmLabel: "End plan", destructive: true },
    );
  return (
    <Row justify="center">
      <Button label="End plan" variant="dangerText" small busy={isPending} onPress={ask} />
    </Row>
  );
}
