import { useQueryClient } from "@tanstack/react-query";
import { useIsFocused, usePreventRemove } from "expo-router";
import { useEffect, useState } from "react";
import { Keyboard } from "react-native";
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { trainingPlansApi } from "@/api/registry";
import { refreshPlan } from "@/kit/plan/queries";
import { createDrafts, useDraft } from "@/lib/drafts";
import { createStore, useStore } from "@/lib/store";
import { links } from "@/shell/links";
import { returnTo } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { confirmAction, notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { changesOf, loadSetupForm } from "./loading";
import { planBody, settingsBody } from "./saving";
import type { PlanSetupForm } from "./setupForm";

export type ChangeForm = (edit: (form: PlanSetupForm) => PlanSetupForm) => void;

/** Only what the player has changed: the rest is always as it stands now, also after a coach has been there. */
const drafts = createDrafts<Partial<PlanSetupForm> | null>("plan", null);

/** How often a plan was saved. An open page ends with the next time, whichever page it was sent from. */
const saves = createStore(0);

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
  const form = { ...start, ...draft };

  const { write, isPending } = useWrite({
    name: "save-plan",
    item: planId ?? "new",
    mutationFn: savePlan,
    onSuccess(_, saved) {
      setStart(saved);
      setDraft(() => null);
      saves.set((count) => count + 1);
      // Forgotten, as they would show the former plan, or offer to build one, until the next read succeeds.
      void client.resetQueries({ queryKey: ["training-plan-overview"] });
      void client.resetQueries({ queryKey: ["training-plan-day"] });
      refreshPlan(client);
    },
    onError(problem) {
      // The settings may have been saved, and the plan too if only its answer was lost.
      refreshPlan(client);
      notifyFailure(planId ? "Could not save the plan" : "Could not start the plan", problem);
    },
  });

  const savesNow = useStore(saves);
  const [savesBefore] = useState(savesNow);
  const isSaved = savesNow > savesBefore;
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
    if (!isPending) setDraft((now) => changesOf(edit({ ...start, ...now }), start));
  };
  return {
    form,
    change,
    isSaving: isPending,
    save() {
      Keyboard.dismiss();
      write(form);
    },
  };
}
