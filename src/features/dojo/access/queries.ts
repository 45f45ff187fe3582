/*
 * Reads a venue's pending visit applications and records decisions on them. The query turns the
 * answer into plain records and asks again every minute; the write sends one decision, and on
 * success takes the application out of that same cached list before everything is refreshed.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { changeCached, refreshAll } from "@/api/cache";
import { isAnswerLost } from "@/api/lostAnswers";
import type { VisitApplication } from "@/api/records/venueAccess";
import { venueAccessApi } from "@/api/registry";
import { decideApplication, lookForDecision } from "@/kit/venue/applications";
import { plainRecord } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";

/**
 * Adds this key to the shared interface; the tuple types what follows the name, here the venue's
 * slug.
 */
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

type Decision = { application: VisitApplication; approve: boolean };

/** One at a time. A lost answer isn't told: the application stays in the list, with its buttons. */
export function useDecision(slug: string) {
  // The same client serves both steps after a success, the change to the cached list and the
  // refresh.
  const client = useQueryClient();
  return useWrite({
    name: "decide-visit-application",
    nowOrNever: true,
    // Takes the same pair as the recovery below, which needs to know both the application and the
    // choice made to look for that very decision.
    mutationFn: ({ application, approve }: Decision) => decideApplication(application, approve),
    recover: ({ application, approve }) => lookForDecision(application, approve),
    onSuccess(_, { application }) {
      changeCached(client, visitApplicationsQuery(slug), (applications: VisitApplication[]) =>
        applications.filter(({ id }) => id !== application.id),
      );
      // Comes after the removal, so the decided application is already gone while fresh answers
      // are on their way.
      refreshAll(client);
    },
    onError: (error) =>
      !isAnswerLost(error) && notifyFailure("Could not record that decision", error),
  });
}
