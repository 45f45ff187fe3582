/*
 * Shows the waiting skill suggestions page by page and sends an administrator's decision on one of
 * them. The page number chooses the query, whose answer gives the rows and the total from which
 * the number of pages follows. A decision passes from a row through review() into the shared admin
 * write, and its success clears the row's note and takes the suggestion out of the cached queue.
 * One write state serves the whole panel, so while it is busy the other rows and the pagination
 * are locked.
 */
import { keepPreviousData, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { SkillReview } from "@/api/records/adminSongs";
import { songAdminApi } from "@/api/registry";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { AdminPagination } from "@/kit/admin/AdminPagination";
import { takeOff } from "@/kit/admin/asShown";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { LoadingState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import {
  findReview,
  pagesOf,
  type SkillReviewPage,
  skillReviewsQuery,
  withoutReview,
} from "./queries";
import { type Decision, SuggestionReviewRow } from "./SuggestionReviewRow";

/**
 * The keys are the values of Decision, so review() can look up both the request and its message by
 * the decision alone.
 */
const decisions = {
  approve: {
    send: songAdminApi.approveChartSkillSuggestion,
    done: "Suggestion approved. The chart now uses the proposed skill chips.",
  },
  reject: {
    send: songAdminApi.rejectChartSkillSuggestion,
    done: "Suggestion rejected. The player can revise and resubmit it.",
  },
};

/** What players propose as the skills of charts, for an administrator to publish or to send back. */
export function SkillSuggestionsAdminPanel() {
  const client = useQueryClient();
  const [page, setPage] = useState(1);
  const query = usePageQuery({ ...skillReviewsQuery(page), placeholderData: keepPreviousData });
  const known = query.data;
  // While another page loads, the data is still that of the page before. The rows are then
  // replaced by a loading state, so that nobody decides on a suggestion from the page they have
  // just left.
  const isTurning = query.isPlaceholderData;
  // Until a total is known the current page counts as the last one, which keeps the check below
  // from turning back too early.
  const totalPages = known ? pagesOf(known.total) : page;
  const { busy, run, banner } = useAdminWrites("skill-reviews");
  // This stays set after the write has ended, so it only means something together with "busy".
  const [reviewed, setReviewed] = useState<{ id: Id; decision: Decision }>();
  // Reviewing can empty the last page. With 26 suggestions there are two pages; after the one on
  // page 2 is reviewed, 25 are left, pagesOf gives 1 and the panel turns back. Setting state while
  // rendering doesn't loop here, because the condition is false once the page is corrected.
  if (page > totalPages) setPage(totalPages);

  const review = (
    suggestion: SkillReview,
    decision: Decision,
    note: string,
    onDone: () => void,
  ) => {
    const { id } = suggestion;
    const { send, done } = decisions[decision];
    // Remembered before the write starts, so that the right row shows its busy button as soon as
    // "busy" turns true.
    setReviewed({ id, decision });
    run({
      ...takeOff(suggestion, {
        // A suggestion that has been reviewed can't be found any more, which is how a fresh read
        // tells that a decision has arrived.
        read: () => findReview(id),
        send: () => send(id, note),
      }),
      done,
      failed: "Could not review this suggestion.",
      onSuccess() {
        onDone();
        // The key leaves out the page number, since the suggestion may lie in the cache of more
        // than one page. A page without it comes back from withoutReview as it was.
        changeCached(client, { queryKey: ["skill-reviews"] }, (queue: SkillReviewPage) =>
          withoutReview(queue, id),
        );
        // It follows new scores only.
        void client.invalidateQueries({ queryKey: ["songs-library"] });
      },
    });
  };
  return (
    <>
      <Card
        title={`Skill suggestions${known ? ` (${known.total})` : ""}`}
        description="Review the complete chip set against the current chart. Approval replaces the public skill chips; rejection sends the player back to revise."
        right={<RefreshButton query={query} />}
      >
        <AdminFeedback {...banner} />
      </Card>
      <QueryView
        query={query}
        errorText="Could not load skill suggestions."
        isEmpty={({ suggestions }) => !suggestions.length && !isTurning}
        empty={<AdminEmpty>No skill suggestions are waiting for review.</AdminEmpty>}
      >
        {({ suggestions, offset, total }) =>
          isTurning ? (
            <LoadingState />
          ) : (
            <>
              {suggestions.map((suggestion) => {
                // The row under review shows which button is working, while the others are merely
                // disabled.
                const isReviewed = reviewed?.id === suggestion.id;
                return (
                  <QuietBoundary key={suggestion.id}>
                    <SuggestionReviewRow
                      suggestion={suggestion}
                      busyDecision={busy && isReviewed ? reviewed.decision : undefined}
                      disabled={busy && !isReviewed}
                      onReview={(...answer) => review(suggestion, ...answer)}
                    />
                  </QuietBoundary>
                );
              })}
              {total > suggestions.length && (
                <Txt kind="small" color="textMuted" align="right">
                  {`Showing ${offset + 1}–${Math.min(offset + suggestions.length, total)} of ${total}`}
                </Txt>
              )}
            </>
          )
        }
      </QueryView>
      <AdminPagination
        page={page}
        totalPages={totalPages}
        disabled={query.isFetching || busy}
        onChange={setPage}
      />
    </>
  );
}
