/*
 * Draws a thread as a card, with its replies indented below the first message. Replies by blocked
 * people are taken out before anything else uses the list, so the rendering and the scrolling work
 * on the same messages. Each message has a boundary of its own, which keeps an error while
 * rendering one from taking the others along. After a render, the viewer's own new message can be
 * scrolled to, unless they are typing.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, View, type ViewInstance } from "react-native";
import type { TournamentDiscussionMessage } from "@/api/records/tournaments";
import { useOwnCommentInView } from "@/kit/comments/useOwnCommentInView";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { typedTexts } from "@/kit/moderation/useGatedSend";
import { draftOf } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { scrollTo } from "@/ui/scrollIntoView";
import { useTheme } from "@/ui/theme";
import { DiscussionRow } from "./DiscussionRow";
import { authorOf } from "./messages";
import { draftItem } from "./queries";

type DiscussionThreadProps = {
  tournamentId: string;
  thread: TournamentDiscussionMessage;
  onReply: () => void;
};

/** A message and the replies to it. */
export function DiscussionThread({ tournamentId, thread, onReply }: DiscussionThreadProps) {
  const { theme } = useTheme();
  const { user } = useAuth();
  // A thread without replies may hold null here, which is turned into undefined for the hook.
  const replies = useHideBlocked(thread.replies ?? undefined, authorOf);
  // The marker is mounted only when there are replies, so this stays null for a thread without
  // them and nothing is scrolled.
  const end = useRef<ViewInstance>(null);
  const showOwn = useOwnCommentInView([thread, ...replies], () => {
    // The composer is at the top of the page: whoever types on stays there.
    const isTyping = draftOf(typedTexts, user?.id, draftItem(tournamentId));
    if (end.current && !isTyping) scrollTo(end.current, space.l);
  });
  // There is no dependency list, so this runs after each render and showOwn gets to see each new
  // list of messages.
  useEffect(showOwn);
  return (
    <Card>
      <QuietBoundary>
        <DiscussionRow tournamentId={tournamentId} message={thread} onReply={onReply} />
      </QuietBoundary>
      {replies.length > 0 && (
        <View style={[styles.replies, { borderLeftColor: theme.border }]}>
          {replies.map((reply) => (
            <QuietBoundary key={reply.id}>
              <DiscussionRow tournamentId={tournamentId} message={reply} />
            </QuietBoundary>
          ))}
          <View ref={end} style={styles.end} />
        </View>
      )}
    </Card>
  );
}

/**
 * The end marker is positioned absolutely, so it sits at the bottom of the replies without adding
 * another gap.
 */
const styles = StyleSheet.create({
  replies: { gap: space.m, marginLeft: space.l, paddingLeft: space.m, borderLeftWidth: 2 },
  end: { position: "absolute", bottom: 0 },
});
