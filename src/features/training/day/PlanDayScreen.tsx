import { useLocalSearchParams, useNavigation } from "expo-router";
import { planDayQuery } from "@/kit/plan/queries";
import { fmtDay } from "@/kit/plan/vocabulary";
import { addDays, utcMidnight } from "@/lib/time/days";
import { EmptyState } from "@/ui/states";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { useDay } from "@/ui/useDay";
import { PlanPage } from "../PlanPage";
import { DayPage } from "./DayPage";
import { dayLine, statusOn } from "./day";

type Params = { day: string };

/** One day of the plan: what was planned, what was played, and how they compare. */
export function PlanDayScreen() {
  const { day = "" } = useLocalSearchParams<Params>();
  const { setParams } = useNavigation<{ setParams: (params: Params) => void }>();
  const today = useDay();
  const query = useDailyQuery({
    ...planDayQuery(day),
    select: (record) => ({ ...record, status: statusOn(today, day, record.status) }),
  });
  // The page stays and shows another day: back leads to where the player came from, and the arrow keeps the focus.
  const step = (days: number) => () => setParams({ day: addDays(day, days) });
  return (
    <PlanPage
      title={fmtDay(day)}
      sub={query.data && dayLine(query.data)}
      onPrev={step(-1)}
      onNext={step(1)}
      scroll={false}
    >
      {utcMidnight(day) === undefined ? (
        <EmptyState title="That is not a day." fill />
      ) : (
        <DayPage key={day} day={day} query={query} />
      )}
    </PlanPage>
  );
}
