/*
 * Shows the comments of one story in a sheet, with the field for a new one fixed in its footer.
 * The list comes from a query of its own, and the few comments that the story brought along only
 * stand in if that query fails. `StoryCommentsSheet` picks which of the two to show and adds the
 * failure line below, while `Comments` draws the rows and scrolls to the viewer's own. The draft
 * is tied to the story, not to this sheet.
 */
import { useRef } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import type { StoryComment } from "@/api/records/stories";
import { Composer } from "@/kit/comments/Composer";
import { useOwnCommentInView } from "@/kit/comments/useOwnCommentInView";
import { BottomSheet } from "@/ui/BottomSheet";
import { RefreshFailure, useLoadError } from "@/ui/QueryView";
import { space } from "@/ui/scale";
import { EmptyState, LoadingState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { type StoryRef, storyCommentsQuery } from "./queries";
import { SheetPerson } from "./SheetPerson";
import { useCommentDraft } from "./useCommentDraft";

type StoryCommentsSheetProps = {
  story: StoryRef;
  ownerName: string | null | undefined;
  /** The few that came with the story. */
  preview: readonly StoryComment[];
  onClose: () => void;
};

export function StoryCommentsSheet(props: StoryCommentsSheetProps) {
  const { story, ownerName, preview, onClose } = props;
  const query = usePageQuery(storyCommentsQuery(story));
  const error = useLoadError(query);
  const draft = useCommentDraft(story);
  // Loaded comments win, even an empty list or one whose refresh failed. The preview is held back
  // until there is an error, so while the first load runs this is undefined and the loading state
  // shows.
  const comments = query.data ?? (error ? preview : undefined);
  return (
    <BottomSheet
      visible
      onClose={onClose}
      dim={0.58}
      maxHeight="82%"
      eyebrow="COMMENTS"
      title={ownerName || "Story"}
      scroll={false}
      footer={
        <Composer
          draft={draft}
          placeholder={`Comment on ${ownerName || "this story"}`}
          longPlaceholder
          maxLength={280}
        />
      }
    >
      {comments ? <Comments comments={comments} failed={!!error} /> : <LoadingState />}
      {error && (
        <View style={styles.error}>
          <RefreshFailure query={query} errorText="Failed to load comments." />
        </View>
      )}
    </BottomSheet>
  );
}

type CommentsProps = { comments: readonly StoryComment[]; failed: boolean };

function Comments({ comments, failed }: CommentsProps) {
  const list = useRef<FlatList>(null);
  // The returned function runs when the content's size changes, as a new row has been laid out by
  // then. Scrolling sooner would stop at the old end.
  const showOwn = useOwnCommentInView(
    comments.map(({ id = "", user }) => ({ id, user_id: user?.id })),
    () => list.current?.getNativeScrollRef()?.scrollToEnd(),
  );
  // After a failure an empty list proves nothing, so "No comments yet." is left out and the
  // failure line speaks alone.
  if (!comments.length) return !failed && <EmptyState title="No comments yet." />;
  return (
    <FlatList
      ref={list}
      onContentSizeChange={showOwn}
      data={comments}
      keyExtractor={({ id }, place) => String(id ?? place)}
      renderItem={({ item }) => (
        <SheetPerson user={item.user} at={item.created_at}>
          <Txt>{item.content}</Txt>
        </SheetPerson>
      )}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={styles.rows}
    />
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: 330, flexGrow: 0 },
  rows: { gap: space.l, paddingHorizontal: space.l, paddingBottom: space.m },
  error: { paddingHorizontal: space.l, paddingBottom: space.m },
});
