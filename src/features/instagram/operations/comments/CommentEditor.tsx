/*
 * Offers the actions on one comment: a public reply, a private reply, hiding and deleting. Hiding
 * and deleting go through the shared `run`, which gets the request, a way to check a lost answer,
 * and a change to the cached comments for success. PostComments reads that same cached list, so a
 * change made here shows in the list and decides whether this editor stays mounted.
 */
import { useQueryClient } from "@tanstack/react-query";
import { StyleSheet } from "react-native";
import { isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import { lookForChanged, lookForGone } from "@/api/lostAnswers";
import { instagramApi } from "@/api/registry";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { commentsQuery, fetchComments, type PostComment } from "./queries";
import { ReplyForm } from "./ReplyForm";
import { useReplies } from "./useReplies";

type CommentEditorProps = {
  postId: string;
  comment: PostComment;
  writes: Pick<AdminWrites, "run" | "busy">;
};

/**
 * Shared by hiding, deleting and both reply forms.
 */
const failed = "Instagram could not complete that comment action.";

/** What can be done about one comment. */
export function CommentEditor({ postId, comment, writes }: CommentEditorProps) {
  const { id, hidden, username, text } = comment;
  const { run, busy } = writes;
  const client = useQueryClient();
  const { replies, forget } = useReplies();
  // Fetches the comments anew for the recovery checks, since the cached list would only show what
  // was known before the write.
  const read = () => fetchComments(postId);
  // Changes the cached comments of this post alone. The change has to return a new array, as the
  // callers do with map and filter.
  const show = (change: (comments: PostComment[]) => PostComment[]) =>
    changeCached(client, { queryKey: commentsQuery(postId).queryKey }, change);

  // Takes the wanted state instead of toggling, so the request, the recovery check and the cache
  // change all aim at the same value even if the comment is refreshed meanwhile.
  const setHidden = (next: boolean) =>
    run<unknown>({
      send: () => instagramApi.setCommentHidden(id, next),
      what: { comment: id, hidden: next },
      // `!!` makes an absent flag count as visible, so undoing a hide is recognised when the
      // comment comes back without one.
      recover: () => lookForChanged(read, id, (now) => !!now.hidden === next),
      done: next ? "Comment hidden." : "Comment visible again.",
      failed,
      onSuccess: () =>
        show((all) =>
          all.map((each) => (isSameId(each.id, id) ? { ...each, hidden: next } : each)),
        ),
    });

  async function remove() {
    const isSure = await confirmAdmin(
      "Delete this Instagram comment?",
      "This is permanent on Instagram and cannot be undone from Tavoro.",
    );
    // Nothing has been sent or changed up to here, so declining leaves no trace.
    if (!isSure) return;
    run<unknown>({
      send: () => instagramApi.deleteComment(id),
      what: { deleted: id },
      // A deleted comment cannot be compared, so its absence from a new read is the proof of
      // success.
      recover: () => lookForGone(read, id),
      done: "Comment permanently deleted.",
      failed,
      onSuccess() {
        // The drafts were meant for the comment that is now gone. Left in place they would count
        // as a waiting reply, and PostComments would hold back from choosing the next comment.
        forget(replies);
        // Once the comment has left the list, PostComments no longer finds it as the chosen one
        // and this editor unmounts.
        show((all) => all.filter((each) => !isSameId(each.id, id)));
      },
    });
  }

  // The two forms differ only in `kind`; the rest is the same for both.
  const replying = { postId, comment, writes, failed };
  return (
    <Card title={`@${username}`} description={text}>
      <ReplyForm kind="public" {...replying} />
      <Rule />
      <ReplyForm kind="private" {...replying} />
      <Row gap="s" align="stretch">
        <Column style={styles.share}>
          <Button
            small
            variant="secondary"
            icon="eye.fill"
            label={hidden ? "Unhide comment" : "Hide comment"}
            busy={busy}
            onPress={() => setHidden(!hidden)}
          />
        </Column>
        <Column style={styles.share}>
          <Button
            small
            variant="danger"
            icon="trash"
            label="Delete permanently"
            busy={busy}
            onPress={() => void remove()}
          />
        </Column>
      </Row>
    </Card>
  );
}

// Side by side at every text size: the longer label gets more of the row.
const styles = StyleSheet.create({ share: { flexGrow: 1, flexShrink: 1 } });
