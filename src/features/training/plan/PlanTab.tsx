import { planOverviewQuery } from "@/kit/plan/queries";
import { QueryView } from "@/ui/QueryView";
import { useNow } from "@/ui/ticker";
import { usePageQuery } from "@/ui/usePageQuery";
import { NoPlan } from "./NoPlan";
import { runningPlan } from "./overview";
import { RunningPlan } from "./RunningPlan";
import { isBehind, todayAt } from "./today";

/** The player's training plan as it stands today, or what a plan would do for them. */
export function PlanTab({ userId }: { userId: string }) {
  const now = useNow();
  const overview = usePageQuery({
    ...planOverviewQuery(userId),
    // After midnight the tab asks until the answer is about the new day.
    refetchInterval: ({ state }) => !!state.data && isBehind(state.data, Date.now()) && 30_000,
  });
  return (
    <QueryView query={overview} errorText="Could not load your plan">
      {(data) => {
        const plan = runningPlan(data);
        return plan ? (
          <RunningPlan
            plan={plan}
            overview={data}
            today={todayAt(data, overview.dataUpdatedAt, now)}
          />
        ) : (
          <NoPlan overview={data} />
        );
      }}
    </QueryView>
  );
}
