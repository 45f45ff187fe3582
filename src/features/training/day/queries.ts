import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import type {
  DayKey,
  DayStatus,
  PlanDayEntry,
  SessionType,
  TrainingPlanDay,
  TrainingPlanOverview,
} from "@/api/records/trainingPlans";
import { trainingPlansApi } from "@/api/registry";
import { planDayQuery, refreshPlan } from "@/kit/plan/queries";
import { fmtDay } from "@/kit/plan/vocabulary";
import { addDays } from "@/lib/time/days";
import { links } from "@/shell/links";
import { isOpen } from "@/shell/routes";
import { notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";

/** So that a step to the next day shows it at once. */
export function useDaysAround(day: DayKey, isReady: boolean) {
  const client = useQueryClient();
  useEffect(() => {
    if (!isReady) return;
    for (const step of [1, -1]) void client.prefetchQuery(planDayQuery(addDays(day, step)));
  }, [client, day, isReady]);
}

type Planned = Pick<PlanDayEntry, "type" | "text" | "skipped" | "swapped_from" | "charts">;

/** How a day stands after a change. What was told of its former session no longer holds. */
const standing = (session: Planned, status?: DayStatus) => ({
  adherence: null,
  status: session.skipped
    ? ("skipped" as const)
    : status === "upcoming" || status === "today"
      ? status
      : ("none" as const),
});

/** Changes what is planned for a day, on its own page and in the overview. */
function changeSession(
  client: QueryClient,
  day: DayKey,
  change: <Session extends Planned>(session: Session) => Session,
) {
  changeCached<TrainingPlanDay>(client, { queryKey: ["training-plan-day", day] }, (record) => {
    const session = record.session && change(record.session);
    if (!session || session === record.session) return record;
    return { ...record, session, ...standing(session, record.status) };
  });
  const inEntry = (entry: PlanDayEntry) => {
    const changed = entry.day === day ? change(entry) : entry;
    return changed === entry ? entry : { ...changed, ...standing(changed, entry.status) };
  };
  changeCached<TrainingPlanOverview>(
    client,
    { queryKey: ["training-plan-overview"] },
    ({ today, ...overview }) => ({
      ...overview,
      today: typeof today === "object" && today ? inEntry(today) : today,
      week: overview.week?.map(inEntry),
      upcoming: overview.upcoming?.map(inEntry),
    }),
  );
}

/** A player who has gone on to another day is told which one it was. The plan itself has buttons for today only. */
const tellFailure = (client: QueryClient, title: string, day: DayKey) => (error: Error) => {
  // It may have been done, and only the answer was lost.
  refreshPlan(client);
  const isPlain = [links.planDay(day), links.training()].some(isOpen);
  notifyFailure(isPlain ? title : `${title} (${fmtDay(day)})`, error);
};

export function useSwapSession(planId: Id, day: DayKey) {
  const client = useQueryClient();
  return useWrite({
    name: "swap-session",
    item: `${planId} ${day}`,
    queued: true,
    mutationFn: (type: SessionType) => trainingPlansApi.swap(planId, day, type),
    onSuccess(_, type) {
      changeSession(client, day, (session) => {
        if (session.type === type) return session;
        const first = session.swapped_from || session.type;
        // The words describe the former session, and the service writes new ones.
        return {
          ...session,
          type,
          swapped_from: first === type ? "" : first,
          text: "",
          charts: [],
        };
      });
      refreshPlan(client);
    },
    onError: tellFailure(client, "Could not swap the session", day),
  });
}

export function useSkipDay(planId: Id, day: DayKey) {
  const client = useQueryClient();
  return useWrite({
    name: "skip-session",
    item: `${planId} ${day}`,
    queued: true,
    mutationFn: (skipped: boolean) => trainingPlansApi.skip(planId, day, skipped),
    onSuccess(_, skipped) {
      changeSession(client, day, (session) =>
        !!session.skipped === skipped ? session : { ...session, skipped },
      );
      refreshPlan(client);
    },
    onError: tellFailure(client, "Could not update the day", day),
  });
}

/** Builds the set list, or replaces it with another. */
export function useFillSetList(planId: Id, day: DayKey) {
  const client = useQueryClient();
  return useWrite({
    name: "fill-set-list",
    item: `${planId} ${day}`,
    mutationFn: (reshuffle: boolean) => trainingPlansApi.fill(planId, day, reshuffle),
    onSuccess() {
      // Not `refreshPlan`, which would ask for the day a second time.
      void client.invalidateQueries({ queryKey: ["training-plan-day"], refetchType: "none" });
      void client.invalidateQueries({ queryKey: ["training-plan-overview"] });
      void client.invalidateQueries({ queryKey: ["training-plan-progress"] });
    },
    // Only a read tells which charts were chosen.
    settledBy: { queryKey: ["training-plan-day", day] },
    onError: tellFailure(client, "Could not build the set list", day),
  });
}
