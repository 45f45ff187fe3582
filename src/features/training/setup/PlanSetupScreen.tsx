import { useLocalSearchParams } from "expo-router";
import { useState } from "react";
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { planOverviewQuery } from "@/kit/plan/queries";
import { useAuth } from "@/shell/session";
import { QueryView } from "@/ui/QueryView";
import { usePageQuery } from "@/ui/usePageQuery";
import { PlanPage } from "../PlanPage";
import { SetupSections } from "./SetupSections";

/** Where a player makes a plan, or changes the running one. */
export function PlanSetupScreen() {
  const { user } = useAuth();
  return user && <Setup userId={user.id} />;
}

/** A plan that was loaded earlier may have been changed since, and saving would bring the old one back. */
function useNewOverview(userId: string) {
  const query = usePageQuery({ ...planOverviewQuery(userId), refetchOnMount: "always" });
  const [openedAt] = useState(() => Date.now());
  // A save that ends meanwhile resets the query, and with it the count of its reads.
  const isNew =
    query.isFetchedAfterMount || Math.max(query.dataUpdatedAt, query.errorUpdatedAt) > openedAt;
  const [data, setData] = useState<TrainingPlanOverview>();
  // It stays until there is a newer one: a form is never taken away.
  if (isNew && query.isSuccess && query.data !== data) setData(query.data);
  const error = isNew ? query.error : null;
  return { ...query, data, error, isPending: !data && !error };
}

function Setup({ userId }: { userId: string }) {
  const { edit, section } = useLocalSearchParams<{ edit?: string; section?: string }>();
  const isEdit = edit === "1";
  const query = useNewOverview(userId);
  const { single, double } = query.data?.competitive ?? {};
  return (
    <PlanPage
      title={isEdit ? "Edit plan" : "Build a plan"}
      sub={
        single?.level && double?.level
          ? `Competitive level S${single.level} · D${double.level}`
          : undefined
      }
    >
      <QueryView
        query={query}
        errorText="Could not load your training profile."
        plainError
        quietRefresh
        fill
      >
        {(overview) => (
          <SetupSections overview={overview} isEdit={isEdit} startsAtBands={section === "bands"} />
        )}
      </QueryView>
    </PlanPage>
  );
}
