import { useSyncExternalStore } from "react";
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { planOverviewQuery } from "@/kit/plan/queries";
import { QueryView } from "@/ui/QueryView";
import { usePageQuery } from "@/ui/usePageQuery";
import { NoPlan } from "./NoPlan";
import { runningPlan } from "./overview";
import { RunningPlan } from "./RunningPlan";
import { dayOf, isNewDayDue, todayOn } from "./today";

type Holder = { state: { data?: TrainingPlanOverview; dataUpdatedAt: number } };

const needsNewDay = ({ state }: Holder) => isNewDayDue(state.data, state.dataUpdatedAt, Date.now());

function everySecond(look: () => void) {
  const timer = setInterval(look, 1_000);
  return () => clearInterval(timer);
}

/** The player's training plan as it stands today, or what a plan would do for them. */
export function PlanTab({ userId }: { userId: string }) {
  const overview = usePageQuery({
    ...planOverviewQuery(userId),
    refetchOnMount: true,
    refetchOnWindowFocus: needsNewDay,
    refetchInterval: (query) => needsNewDay(query) && 30_000,
  });
  // A phone that has slept past midnight must not show yesterday's session when it wakes.
  const day = useSyncExternalStore(everySecond, () => dayOf(overview.data, Date.now()));
  return (
    <QueryView query={overview} errorText="Could not load your plan">
      {(data) => {
        const plan = runningPlan(data);
        return plan ? (
          <RunningPlan plan={plan} overview={data} today={todayOn(day, data)} />
        ) : (
          <NoPlan overview={data} />
        );
      }}
    </QueryView>
  );
}
