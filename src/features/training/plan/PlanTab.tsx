/*
 * Reads the plan overview and chooses between the page for a running plan and the one for players
 * without. Today is worked out from the current day together with the overview, so the page can
 * move on at midnight while the loaded overview is still yesterday's.
 */
import { planOverviewQuery } from "@/kit/plan/queries";
import { QueryView } from "@/ui/QueryView";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { useDay } from "@/ui/useDay";
import { NoPlan } from "./NoPlan";
import { runningPlan } from "./overview";
import { RunningPlan } from "./RunningPlan";
import { isNewDayDue, todayOn } from "./today";

/** The player's training plan as it stands today, or what a plan would do for them. */
export function PlanTab({ userId }: { userId: string }) {
  const overview = useDailyQuery(planOverviewQuery(userId), isNewDayDue);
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
