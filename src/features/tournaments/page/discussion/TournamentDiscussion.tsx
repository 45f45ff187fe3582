/*
 * Puts the composer above the list of threads and connects the two. The reply target lives here: a
 * thread's reply button sets it, and the composer reads and clears it. Someone who isn't signed in
 * can read the threads but gets a line of text in place of the composer.
 */
import { useReplyTarget } from "@/kit/comments/useReplyTarget";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { useAuth } from "@/shell/session";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { useSameEnd } from "../../queries";
import { DiscussionThread } from "./DiscussionThread";
import { MessageComposer } from "./MessageComposer";
import { authorOf } from "./messages";
import { discussionQuery, draftItem } from "./queries";

/** What people write about a tournament, in threads with one level of replies. */
export function TournamentDiscussion({ tournamentId }: { tournamentId: string }) {
  const { user } = useAuth();
  // The discussion is read again every 30 seconds while it is open, so messages of others turn up
  // without a reload.
  const query = usePageQuery({ ...discussionQuery(tournamentId), refetchInterval: 30_000 });
  useSameEnd(tournamentId, query);
  // The empty state is judged by this filtered list and not by the query's data: if blocked people
  // wrote all the threads, the page says there are no messages.
  const threads = useHideBlocked(query.data, authorOf);
  // The target is kept under the same item as the draft, so the text and the thread it answers
  // belong together.
  const reply = useReplyTarget(draftItem(tournamentId));
  const [, setTarget] = reply;
  return (
    <Column gap="l">
      {user ? (
        <MessageComposer tournamentId={tournamentId} reply={reply} />
      ) : (
        <Txt color="textMuted">Sign in to join the discussion.</Txt>
      )}
      <QueryView
        query={query}
        errorText="Could not load the discussion."
        isEmpty={() => threads.length === 0}
        empty={<EmptyState title="No messages yet. Be the first." />}
      >
        {() =>
          threads.map((thread) => (
            <DiscussionThread
              key={thread.id}
              tournamentId={tournamentId}
              thread={thread}
              onReply={() => setTarget({ id: thread.id, username: thread.username })}
            />
          ))
        }
      </QueryView>
    </Column>
  );
}
