/*
 * Lists the comments on one post and, for a signed-in user, offers a field to add one. The same
 * thread value drives both the list and the draft, so what is read and what is written belong to
 * one conversation. The field's ref comes from the page, which lets a press elsewhere on it move
 * the focus here.
 */
import { useQueryClient } from "@tanstack/react-query";
import type { Ref } from "react";
import type { TextInputInstance } from "react-native";
import { type CommentLook, CommentRow } from "@/kit/comments/CommentRow";
import { Composer } from "@/kit/comments/Composer";
import { itemThread, useCommentDraft, useComments } from "@/kit/comments/queries";
import { displayUsername } from "@/kit/people/systemAccount";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Section } from "@/ui/Section";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { postAge } from "../item/ages";
import { countComment } from "../item/copies";

/**
 * Kept outside the component, so every row gets the same object on each render.
 */
const look: CommentLook = {
  source: "post-detail",
  // An empty display name also falls back to "anonymous", since the check is for a falsy value.
  name: (username) => displayUsername(username) || "anonymous",
  age: postAge,
  avatar: 28,
  menu: 15,
  replyOpacity: 0.85,
  linksToProfile: true,
};

type PostCommentsProps = {
  postId: string;
  field: Ref<TextInputInstance>;
  /** Focuses the field. */
  onWrite: () => void;
};

/** The comments on a post, and the field to write one. */
export function PostComments(props: PostCommentsProps) {
  const { postId, field, onWrite } = props;
  const { user } = useAuth();
  const cache = useQueryClient();
  const thread = itemThread("post", postId);
  const { query, comments } = useComments(thread);
  // The draft outlives a single render of the composer, as it is held here and handed down.
  const draft = useCommentDraft(thread, {
    // Runs after a comment was posted and passes the query cache on, so the post's count can
    // follow without this component knowing where the post is held.
    onPosted: () => countComment(cache, { type: "post", id: postId }),
  });
  // The heading gets no count until the query has data, so an unfinished load doesn't read as 0.
  // Emptiness is judged by the comments from the hook, not by the raw query data.
  return (
    <Section title="Comments" count={query.data && comments.length}>
      <QueryView
        query={query}
        errorText="Failed to load comments"
        isEmpty={() => !comments.length}
        empty={<NoComments onPress={onWrite} />}
      >
        {() => (
          <Card>
            <InTurn>
              {comments.map((comment) => (
                <CommentRow key={String(comment.id)} look={look} kind="post" comment={comment} />
              ))}
            </InTurn>
          </Card>
        )}
      </QueryView>
      {user ? (
        <Composer
          enterSends
          draft={draft}
          inputRef={field}
          placeholder="Add a comment"
          label="Write a comment"
          sendLabel="Post comment"
          maxLength={2000}
        />
      ) : (
        <Txt color="textMuted">Sign in to comment.</Txt>
      )}
    </Section>
  );
}

/**
 * The whole card is pressable and leads to the field, by the same callback as the page's other
 * ways to write.
 */
const NoComments = ({ onPress }: { onPress: () => void }) => (
  <Card padded={false} onPress={onPress}>
    <EmptyState
      icon="bubble.left.and.bubble.right.fill"
      title="No comments yet"
      body="Be the first to say something."
    />
  </Card>
);
