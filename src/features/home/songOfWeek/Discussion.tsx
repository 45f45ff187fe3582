/*
 * Lists a pick's comments in two levels and connects each row to replying and deleting. `query`
 * decides between loading, failure and content, while the rows and the test for emptiness use
 * `comments`, which the caller passes separately. Grouping happens at render through
 * `conversationsOf`, and rights come from `mayDelete`, so no state is held here.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { StyleSheet, View } from "react-native";
import type { Comment } from "@/api/records/moderation";
import type { SongOfWeekPick } from "@/api/records/songOfWeek";
import { type CommentThread, useDeleteComment } from "@/kit/comments/queries";
import { useAuth } from "@/shell/session";
import { confirmAction } from "@/ui/dialogs";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { conversationsOf, mayDelete } from "./conversations";
import { PickComment } from "./PickComment";

type DiscussionProps = {
  pick: SongOfWeekPick;
  thread: CommentThread;
  query: UseQueryResult<Comment[]>;
  comments: readonly Comment[];
  onReply: (to: Comment, opener: Comment) => void;
};

/** What is said about a pick, each reply below the comment that it answers. */
export function Discussion({ pick, thread, query, comments, onReply }: DiscussionProps) {
  const styles = useThemedStyles(makeStyles);
  const { user } = useAuth();
  const deleteComment = useDeleteComment(thread);
  // Pressing Delete removes nothing by itself: the deletion is handed to the dialog as the action
  // to confirm.
  const ask = ({ id }: Comment) =>
    confirmAction("Delete this comment?", "This cannot be undone.", () => deleteComment(id), {
      confirmLabel: "Delete",
      destructive: true,
    });
  // Openers and replies share this row. The opener goes along with the comment because one level
  // of replies is drawn: a new comment has to name an opener as its parent to get a place below
  // it. For an opener both arguments are the same comment. Leaving `onDelete` undefined is what
  // hides the Delete button, so a viewer who owns the pick gets it on every row, and another
  // author on their own rows.
  const row = (comment: Comment, opener: Comment) => (
    <PickComment
      key={String(comment.id)}
      comment={comment}
      onReply={() => onReply(comment, opener)}
      onDelete={mayDelete(comment, pick, user?.id) ? () => ask(comment) : undefined}
    />
  );
  // This count comes with the pick and not from the list, so the two can differ. A count of 0
  // still shows as "(0)"; a missing one leaves the heading bare.
  const { comment_count: count } = pick;
  return (
    <Column gap="m">
      <Txt kind="eyebrow" color="accent" role="heading">
        COMMENTS{typeof count === "number" && ` (${count})`}
      </Txt>
      <QueryView
        query={query}
        errorText="Failed to load comments"
        isEmpty={() => !comments.length}
        empty={
          <Txt color="textMuted">
            No comments yet. {user ? "Be the first to chime in." : "Sign in to leave one."}
          </Txt>
        }
      >
        {() => (
          <InTurn>
            {conversationsOf(comments).map(({ opener, replies }) => (
              <Column key={String(opener.id)} gap="m">
                {row(opener, opener)}
                {replies.length > 0 && (
                  <View style={styles.replies}>{replies.map((reply) => row(reply, opener))}</View>
                )}
              </Column>
            ))}
          </InTurn>
        )}
      </QueryView>
    </Column>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    replies: {
      gap: space.m,
      marginLeft: space.l,
      paddingLeft: space.m,
      borderLeftWidth: 1,
      borderLeftColor: theme.borderStrong,
    },
  });
