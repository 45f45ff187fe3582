import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { Keyboard } from "react-native";
import { isSameId } from "@/api/address";
import { lookWhether, readPresent, refusal } from "@/api/lostAnswers";
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { trainingPlansApi } from "@/api/registry";
import { fetchOverview, planOverviewQuery } from "@/kit/plan/queries";
import { hasTaken, isSame } from "@/lib/isSame";
import { links } from "@/shell/links";
import { returnTo } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { useForm } from "@/shell/useForm";
import { useFormPage } from "@/shell/useFormPage";
import { confirmAction, notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { runningPlan } from "../plan/overview";
import { loadSetupForm, settingsFields } from "./loading";
import { planBody, settingsBody } from "./saving";
import type { PlanSetupForm } from "./setupForm";

const cannotStart = "Could not start the plan";

export type ChangeForm = (edit: (form: PlanSetupForm) => PlanSetupForm) => void;

async function savePlan(form: PlanSetupForm) {
  await trainingPlansApi.saveSettings(settingsBody(form));
  const body = planBody(form);
  await (form.plan ? trainingPlansApi.update(form.plan.id, body) : trainingPlansApi.create(body));
}

/** Whether the service has all settings that the form sends. What isn't sent, such as an empty weight, stays as it was. */
function hasSettings({ settings }: TrainingPlanOverview, form: PlanSetupForm) {
  const sent = { ...settings, ...settingsBody(form) };
  return isSame(settingsFields(settings), settingsFields(sent));
}

/** The form of an open page, over the plan as it stands. */
export function usePlanSetup(overview: TrainingPlanOverview, isEdit: boolean) {
  const client = useQueryClient();
  const { user } = useAuth();
  const overviewNow = planOverviewQuery(String(user?.id));
  // A plan that ends elsewhere leaves its fields here, to be started anew.
  const [filledFrom, setFilledFrom] = useState(overview);
  const isRunning = !!runningPlan(overview);
  if (overview !== filledFrom && (isRunning || !runningPlan(filledFrom))) setFilledFrom(overview);
  const filled = loadSetupForm(filledFrom, isEdit);
  const stored = isRunning ? filled : { ...filled, plan: undefined };
  // What has been typed stays with the page, also if a coach replaces the plan meanwhile.
  const [planId] = useState(stored.plan?.id);
  const form = useForm<PlanSetupForm, unknown>({
    name: "save-plan",
    item: planId,
    stored,
    // A new plan ends the one that runs.
    nowOrNever: !stored.plan,
    present:
      stored.plan &&
      (async () => {
        const now = loadSetupForm(await fetchOverview(), true);
        if (isSameId(now.plan?.id, stored.plan?.id)) return now;
        throw refusal("This plan has ended meanwhile, so nothing was saved.", 410);
      }),
    inputOf: (values) => [settingsBody(values), planBody(values)],
    save: savePlan,
    recover({ values }) {
      const former = runningPlan(client.getQueryData(overviewNow.queryKey) ?? overview);
      return lookWhether(fetchOverview, (now) => {
        const saved = loadSetupForm(now, true);
        if (values.plan) return hasSettings(now, values) && hasTaken(saved, values, planBody);
        // A coach may have set one meanwhile.
        return !!saved.plan && saved.plan.id !== former?.id && !now.plan?.created_by_name;
      });
    },
    onSuccess() {
      // Forgotten, as they would show the former plan, or offer to build one, until the next read succeeds.
      void client.resetQueries({ queryKey: ["training-plan-overview"] });
      void client.resetQueries({ queryKey: ["training-plan-day"] });
    },
    onError: (problem) =>
      notifyFailure(stored.plan ? "Could not save the plan" : cannotStart, problem),
  });
  /** A new plan ends the one that runs, which may have been started elsewhere since the page was opened. */
  const look = useWrite({
    name: "look-for-plan",
    nowOrNever: true,
    mutationFn: () => readPresent(client, overviewNow),
    onSuccess(now) {
      const running = runningPlan(now);
      if (!running) return form.save();
      confirmAction(
        `End “${running.name || "My plan"}”?`,
        "It is running, and the new plan takes its place. The history stays in Progress.",
        form.save,
        { confirmLabel: "Start the new plan", destructive: true },
      );
    },
    onError: (problem) => notifyFailure(cannotStart, problem),
  });
  const start = () => {
    Keyboard.dismiss();
    look.write();
  };
  const setup = { ...form, isSaving: form.isSaving || look.isPending };
  useFormPage(setup, () => returnTo(links.training({ tab: "plan" })));
  return { ...setup, save: stored.plan ? form.save : start };
}
