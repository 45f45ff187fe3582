import { useLocalSearchParams, useNavigation } from "expo-router";
import { planDayQuery } from "@/kit/plan/queries";
import { fmtDay } from "@/kit/plan/vocabulary";
import { addDays, dayKeyOf } from "@/lib/time/days";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { PlanPage } from "../PlanPage";
import { DayPage } from "./DayPage";
import { dayLine, statusOn } from "./day";

type Params = { day: string };

/** Left open overnight, the page would still show yesterday as it stood then. */
const isOfFormerDay = ({ state }: { state: { dataUpdatedAt: number } }) =>
  dayKeyOf(state.dataUpdatedAt) !== dayKeyOf(Date.now());

/** One day of the plan: what was planned, what was played, and how they compare. */
export function PlanDayScreen() {
  const { day = "" } = useLocalSearchParams<Params>();
  const { setParams } = useNavigation<{ setParams: (params: Params) => void }>();
  const today = useDay();
  const query = usePageQuery({
    ...planDayQuery(day),
    select: (record) => ({ ...record, status: statusOn(today, day, record.status) }),
    refetchOnMount: true,
    refetchOnWindowFocus: isOfFormerDay,
    refetchInterval: (holder) => !!holder.state.data && isOfFormerDay(holder) && 30_000,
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
      <DayPage key={day} day={day} query={query} />
    </PlanPage>
  );
}
