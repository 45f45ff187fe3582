import { useQueryClient } from "@tanstack/react-query";
import { useIsFocused, usePreventRemove } from "expo-router";
import { useEffect, useState } from "react";
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { trainingPlansApi } from "@/api/registry";
import { refreshPlan } from "@/kit/plan/queries";
import { createDrafts, useDraft } from "@/lib/drafts";
import { links } from "@/shell/links";
import { returnTo } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { confirmAction, notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { planBody, settingsBody } from "./saving";
import { loadSetupForm, type PlanSetupForm } from "./setupForm";

export type ChangeForm = (edit: (form: PlanSetupForm) => PlanSetupForm) => void;

/** Only while something is still to be saved. */
const drafts = createDrafts<PlanSetupForm | null>(null);

async function savePlan(form: PlanSetupForm) {
  await trainingPlansApi.saveSettings(settingsBody(form));
  const body = planBody(form);
  await (form.plan ? trainingPlansApi.update(form.plan.id, body) : trainingPlansApi.create(body));
}

/** The form of an open page, from a freshly loaded overview to the saved plan. */
export function usePlanSetup(overview: TrainingPlanOverview, isEdit: boolean) {
  const client = useQueryClient();
  const { user } = useAuth();
  const isFocused = useIsFocused();
  const [start, setStart] = useState(() => loadSetupForm(overview, isEdit));
  const planId = start.plan?.id;
  const [draft, setDraft] = useDraft(drafts, user?.id, planId);
  const form = draft ?? start;

  const { write, isPending } = useWrite({
    name: "save-plan",
    item: planId ?? "new",
    mutationFn: savePlan,
    onSuccess() {
      setDraft(() => null);
      refreshPlan(client);
    },
    onError: (problem) =>
      notifyFailure(planId ? "Could not save the plan" : "Could not start the plan", problem),
  });

  const [isDone, setDone] = useState(false);
  // Opened again while it was being saved: the page ends with that save. A failed one leaves its draft.
  const [isResumed] = useState(isPending);
  const isSaved = isDone || (isResumed && !isPending && !draft);
  useEffect(() => {
    if (isSaved && isFocused) returnTo(links.training({ tab: "plan" }));
  }, [isSaved, isFocused]);

  usePreventRemove(!!draft && !isPending, ({ repeat }) =>
    confirmAction(
      "Discard changes?",
      "This plan has not been saved.",
      () => {
        setDraft(() => null);
        repeat();
      },
      { confirmLabel: "Discard", destructive: true },
    ),
  );

  const change: ChangeForm = (edit) => {
    // What is changed after it was sent would be lost when the page closes.
    if (!isPending) setDraft((now) => edit(now ?? start));
  };
  return {
    form,
    change,
    isSaving: isPending,
    save() {
      setStart(form);
      setDraft(() => form);
      write(form, () => setDone(true));
    },
  };
}
