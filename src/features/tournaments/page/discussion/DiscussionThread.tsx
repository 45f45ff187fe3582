import { StyleSheet, View } from "react-native";
import { isSameId } from "@/api/address";
import type { TournamentDiscussionMessage } from "@/api/records/tournaments";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { useInSight } from "@/ui/useInSight";
import { DiscussionRow } from "./DiscussionRow";
import { authorOf } from "./messages";

type DiscussionThreadProps = {
  tournamentId: string;
  thread: TournamentDiscussionMessage;
  onReply: () => void;
};

/** A message and the replies to it. */
export function DiscussionThread({ tournamentId, thread, onReply }: DiscussionThreadProps) {
  const { theme } = useTheme();
  const { user } = useAuth();
  const replies = useHideBlocked(thread.replies ?? undefined, authorOf);
  // The composer is at the top of the page.
  const place = useInSight(replies.filter(({ user_id }) => isSameId(user_id, user?.id)).length);
  return (
    <Card>
      <QuietBoundary>
        <DiscussionRow tournamentId={tournamentId} message={thread} onReply={onReply} />
      </QuietBoundary>
      {replies.length > 0 && (
        <View ref={place} style={[styles.replies, { borderLeftColor: theme.border }]}>
          {replies.map((reply) => (
            <QuietBoundary key={reply.id}>
              <DiscussionRow tournamentId={tournamentId} message={reply} />
            </QuietBoundary>
          ))}
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  replies: { gap: space.m, marginLeft: space.l, paddingLeft: space.m, borderLeftWidth: 2 },
});
