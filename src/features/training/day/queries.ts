import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import type { Id } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import type {
  DayKey,
  DayStatus,
  PlanDayEntry,
  PlanSession,
  SessionType,
  TrainingPlanDay,
  TrainingPlanOverview,
} from "@/api/records/trainingPlans";
import { trainingPlansApi } from "@/api/registry";
import { fetchPlanDay, planDayQuery } from "@/kit/plan/queries";
import { fmtDay } from "@/kit/plan/vocabulary";
import { addDays } from "@/lib/time/days";
import { links } from "@/shell/links";
import { isOpen } from "@/shell/routes";
import { notifyFailure } from "@/ui/dialogs";
import { useIsWriting, useWrite } from "@/ui/useWrite";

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
function changePlanned(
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

/** Looks at what is planned for a day after a lost answer. */
const lookAtSession = (day: DayKey, isDone: (session: PlanSession) => boolean) =>
  lookWhether(
    () => fetchPlanDay(day),
    ({ session }) => !!session && isDone(session),
  );

/** A player who has gone on to another day is told which one it was. The plan itself has buttons for today only. */
const tellFailure = (title: string, day: DayKey) => (error: Error) => {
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
    recover: (type) => lookAtSession(day, (session) => session.type === type),
    onSuccess(_, type) {
      changePlanned(client, day, (session) => {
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
      refreshAll(client);
    },
    onError: tellFailure("Could not swap the session", day),
  });
}

export function useSkipDay(planId: Id, day: DayKey) {
  const client = useQueryClient();
  return useWrite({
    name: "skip-session",
    item: `${planId} ${day}`,
    queued: true,
    mutationFn: (skipped: boolean) => trainingPlansApi.skip(planId, day, skipped),
    recover: (skipped) => lookAtSession(day, (session) => !!session.skipped === skipped),
    onSuccess(_, skipped) {
      changePlanned(client, day, (session) =>
        !!session.skipped === skipped ? session : { ...session, skipped },
      );
      refreshAll(client);
    },
    onError: tellFailure("Could not update the day", day),
  });
}

const chartsOf = (session?: PlanSession | null) =>
  String(session?.charts?.map(({ chart_id }) => chart_id) ?? "");

const filling = "fill-set-list";

/** Whether a set list is being built, or waits to be read. */
export const useIsFilling = (planId: Id | null | undefined, day: DayKey) =>
  useIsWriting(filling, `${planId} ${day}`);

/** Builds the set list, or replaces it with another. */
export function useFillSetList(planId: Id, day: DayKey) {
  const client = useQueryClient();
  return useWrite({
    name: filling,
    item: `${planId} ${day}`,
    mutationFn: (reshuffle: boolean) => trainingPlansApi.fill(planId, day, reshuffle),
    recover() {
      const known = client.getQueryData(planDayQuery(day).queryKey)?.session;
      return lookAtSession(day, (session) => chartsOf(session) !== chartsOf(known));
    },
    onSuccess: () => refreshAll(client, { marksOnly: true }),
    // Only a read tells which charts were chosen.
    settledBy: { queryKey: ["training-plan-day", day] },
    onError: tellFailure("Could not build the set list", day),
  });
}
