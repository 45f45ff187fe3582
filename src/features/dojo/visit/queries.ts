/*
 * Reads and sends a user's application to visit the venue. Each answer from the server is reduced
 * in the same way, whether it comes from a read, a sending or the look after a lost reply. What is
 * typed lives in a draft for each user until a sending succeeds.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { refreshAll, setCached } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import type { VisitApplication } from "@/api/records/venueAccess";
import { venueAccessApi } from "@/api/registry";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { createDrafts, useDraft } from "@/lib/drafts";
import { isSame } from "@/lib/isSame";
import { plainRecord } from "@/lib/recordReader";
import { asRecord, recordFrom } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "visit-application": [slug: string, userId: string];
  }
}

/** Null for whoever has never applied. */
function applicationFrom(answer: { application?: VisitApplication | null }) {
  const application = asRecord(recordFrom(answer).application);
  return application && plainRecord(application);
}

const fetchApplication = async () =>
  applicationFrom(await venueAccessApi.myVisitApplication(VENUE_SLUG));

export const visitApplicationQuery = (userId: string) =>
  queryOptions({
    queryKey: ["visit-application", VENUE_SLUG, userId],
    queryFn: fetchApplication,
    // Whoever comes from the notice of their approval must not read that they still have to wait.
    staleTime: 0,
  });

const noAnswers = { experience: "", preferred_date: "", message: "" };
const drafts = createDrafts("visit-application", noAnswers);

/**
 * Brings typed answers and a stored application into the same shape, so that they can be compared:
 * S16 typed with spaces around it equals a stored S16.
 */
const answersIn = (source: Partial<VisitApplication>) => ({
  experience: source.experience?.trim() ?? "",
  preferred_date: source.preferred_date?.trim() ?? "",
  message: source.message?.trim() ?? "",
});

/** The applicant's answers, which are a draft until they are sent. */
export function useApplication(userId: string) {
  const client = useQueryClient();
  const [answers, setAnswers] = useDraft(drafts, userId);
  const { write, isPending, error } = useWrite({
    name: "apply-for-visit",
    failureTitle: "Your application was not sent",
    mutationFn: async (sent: typeof noAnswers) =>
      applicationFrom(
        await venueAccessApi.submitVisitApplication({ venue_slug: VENUE_SLUG, ...answersIn(sent) }),
      ),
    // Reads the application again to learn whether the sending arrived. A declined one with the
    // same answers is an earlier one and doesn't count.
    recover: (sent) =>
      lookWhether(
        fetchApplication,
        // Another one may have come from another phone.
        (application) =>
          application?.status === "pending" && isSame(answersIn(application), answersIn(sent)),
      ),
    onSuccess(application, sent) {
      // The reply goes in under the query's own key, so the screen needn't wait for another read
      // to show it.
      setCached(client, visitApplicationQuery(userId).queryKey, application);
      // Compares the objects themselves: each change makes a new one, so what was typed during the
      // sending is kept.
      setAnswers((now) => (now === sent ? noAnswers : now));
      refreshAll(client);
    },
  });
  return {
    answers,
    change: (changes: Partial<typeof noAnswers>) => setAnswers((now) => ({ ...now, ...changes })),
    // Hands over the draft itself. With a copy, the comparison after a success would fail and the
    // draft would stay.
    send: () => write(answers),
    isSending: isPending,
    error,
  };
}
