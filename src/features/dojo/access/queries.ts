import { queryOptions, useQueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import type { VisitApplication } from "@/api/records/venueAccess";
import { venueAccessApi } from "@/api/registry";
import { plainRecord } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "visit-applications": [slug: string];
  }
}

/** Those that wait for a decision. */
export const visitApplicationsQuery = (slug: string) =>
  queryOptions({
    queryKey: ["visit-applications", slug],
    queryFn: async () => {
      const answer = recordFrom(await venueAccessApi.adminVisitApplications(slug, "pending"));
      return recordsIn(answer.applications).map(plainRecord);
    },
    refetchInterval: 60_000,
  });

type Decision = { id: Id; approve: boolean };

/** One at a time. A failure isn't told: the application stays in the list, and with it its buttons. */
export function useDecision(slug: string) {
  const client = useQueryClient();
  return useWrite({
    name: "decide-visit-application",
    nowOrNever: true,
    mutationFn: ({ id, approve }: Decision) => venueAccessApi.decideVisitApplication(id, approve),
    onSuccess(_, { id }) {
      changeCached(client, visitApplicationsQuery(slug), (applications: VisitApplication[]) =>
        applications.filter((application) => application.id !== id),
      );
      refreshAll(client);
    },
  });
}
