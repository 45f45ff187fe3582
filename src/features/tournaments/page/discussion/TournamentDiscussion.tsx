import { View } from "react-native";
import { isSameId } from "@/api/address";
import { useReplyTarget } from "@/kit/comments/useReplyTarget";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { useAuth } from "@/shell/session";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useInSight } from "@/ui/useInSight";
import { usePageQuery } from "@/ui/usePageQuery";
import { useSameEnd } from "../../queries";
import { DiscussionThread } from "./DiscussionThread";
import { MessageComposer } from "./MessageComposer";
import { authorOf } from "./messages";
import { discussionQuery, draftItem } from "./queries";

/** What people write about a tournament, in threads with one level of replies. */
export function TournamentDiscussion({ tournamentId }: { tournamentId: string }) {
  const { user } = useAuth();
  const query = usePageQuery({ ...discussionQuery(tournamentId), refetchInterval: 30_000 });
  useSameEnd(tournamentId, query);
  const threads = useHideBlocked(query.data, authorOf);
  const reply = useReplyTarget(draftItem(tournamentId));
  const [target, setTarget] = reply;
  // Not in the composer, which moves into the thread that is answered.
  const place = useInSight(target);
  const answered = threads.find(({ id }) => isSameId(id, target?.id));
  const composer = user ? (
    <View ref={place}>
      <MessageComposer tournamentId={tournamentId} reply={reply} />
    </View>
  ) : (
    <Txt color="textMuted">Sign in to join the discussion.</Txt>
  );
  return (
    <Column gap="l">
      {!answered && composer}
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
            >
              {thread === answered && composer}
            </DiscussionThread>
          ))
        }
      </QueryView>
    </Column>
  );
}
