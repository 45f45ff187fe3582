import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { planOverviewQuery } from "@/kit/plan/queries";
import { QueryView } from "@/ui/QueryView";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { NoPlan } from "./NoPlan";
import { runningPlan } from "./overview";
import { RunningPlan } from "./RunningPlan";
import { isNewDayDue, todayOn } from "./today";

type Holder = { state: { data?: TrainingPlanOverview; dataUpdatedAt: number } };

const needsNewDay = ({ state }: Holder) => isNewDayDue(state.data, state.dataUpdatedAt, Date.now());

/** The player's training plan as it stands today, or what a plan would do for them. */
export function PlanTab({ userId }: { userId: string }) {
  const overview = usePageQuery({
    ...planOverviewQuery(userId),
    // It polls only until the new day is there, so a return alone is no reason to ask.
    refetchOnMount: true,
    refetchOnWindowFocus: needsNewDay,
    refetchInterval: (query) => needsNewDay(query) && 30_000,
  });
  const day = useDay();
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
