import { useQueryClient } from "@tanstack/react-query";
import { useIsFocused } from "expo-router";
import type { Ref } from "react";
import { StyleSheet, type TextInputInstance } from "react-native";
import { type CommentLook, CommentRow } from "@/kit/comments/CommentRow";
import { Composer } from "@/kit/comments/Composer";
import { itemThread, useCommentDraft, useComments } from "@/kit/comments/queries";
import { displayUsername } from "@/kit/people/systemAccount";
import { useAuth } from "@/shell/session";
import { Card, SectionHeading } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { InTurn } from "@/ui/InTurn";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { postAge } from "../item/ages";
import { countComment } from "../item/copies";

const look: CommentLook = {
  source: "post-detail",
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
  const { query, comments } = useComments(thread, useIsFocused());
  const draft = useCommentDraft(thread, {
    onSent: () => countComment(cache, { type: "post", id: postId }),
  });
  return (
    <Column gap="m">
      <SectionHeading
        title="Comments"
        right={
          query.data && (
            <Txt kind="label" color="textDim" tabular>
              {comments.length}
            </Txt>
          )
        }
      />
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
    </Column>
  );
}

function NoComments({ onPress }: { onPress: () => void }) {
  const { theme } = useTheme();
  return (
    <Press onPress={onPress}>
      <Card style={styles.none}>
        <IconSymbol name="bubble.left.and.bubble.right.fill" size={22} color={theme.textDim} />
        <Txt kind="label">No comments yet</Txt>
        <Txt kind="small" color="textMuted">
          Be the first to say something.
        </Txt>
      </Card>
    </Press>
  );
}

const styles = StyleSheet.create({ none: { alignItems: "center", gap: space.xs } });
