import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { lookWhether } from "@/api/lostAnswers";
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { trainingPlansApi } from "@/api/registry";
import { fetchOverview } from "@/kit/plan/queries";
import { links } from "@/shell/links";
import { returnTo } from "@/shell/openPath";
import { useForm } from "@/shell/useForm";
import { useFormPage } from "@/shell/useFormPage";
import { notifyFailure } from "@/ui/dialogs";
import { runningPlan } from "../plan/overview";
import { loadSetupForm } from "./loading";
import { planBody, settingsBody } from "./saving";
import type { PlanSetupForm } from "./setupForm";

export type ChangeForm = (edit: (form: PlanSetupForm) => PlanSetupForm) => void;

async function savePlan(form: PlanSetupForm) {
  await trainingPlansApi.saveSettings(settingsBody(form));
  const body = planBody(form);
  await (form.plan ? trainingPlansApi.update(form.plan.id, body) : trainingPlansApi.create(body));
}

/** The form of an open page, over the plan as it stands. */
export function usePlanSetup(overview: TrainingPlanOverview, isEdit: boolean) {
  const client = useQueryClient();
  const stored = loadSetupForm(overview, isEdit);
  // What has been typed stays with the page, also if a coach replaces the plan meanwhile.
  const [planId] = useState(stored.plan?.id);
  const form = useForm<PlanSetupForm, unknown>({
    name: "save-plan",
    item: planId,
    stored,
    save: savePlan,
    recover: ({ values }) =>
      lookWhether(fetchOverview, (now) => {
        const saved = loadSetupForm(now, true);
        return values.plan
          ? JSON.stringify(planBody(saved)) === JSON.stringify(planBody(values))
          : !!saved.plan && saved.plan.id !== runningPlan(overview)?.id;
      }),
    onSuccess() {
      // Forgotten, as they would show the former plan, or offer to build one, until the next read succeeds.
      void client.resetQueries({ queryKey: ["training-plan-overview"] });
      void client.resetQueries({ queryKey: ["training-plan-day"] });
    },
    onError: (problem) =>
      notifyFailure(planId ? "Could not save the plan" : "Could not start the plan", problem),
  });
  useFormPage(form, () => returnTo(links.training({ tab: "plan" })));
  return form;
}
