import { queryOptions } from "@tanstack/react-query";
import { trainingPlansApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";
import { readProgress } from "./progress";

/** Without a span the service takes the plan's weeks. */
export const progressQuery = (weeks?: number) =>
  queryOptions({
    queryKey: ["training-plan-progress", weeks],
    queryFn: async () => readProgress(recordFrom(await trainingPlansApi.progress(weeks))),
  });
