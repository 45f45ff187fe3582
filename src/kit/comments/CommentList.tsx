/*
 * Shows the comments of one thread in a scrolling list and leaves the composer to the host. The
 * thread picks the query as well as the pump and delete handlers, and each row hands its own
 * comment's id back to them. The list is mounted inside QueryView, which also gets the error text
 * and the caller's empty view.
 */
import { type ReactNode, useRef } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import type { Comment } from "@/api/records/moderation";
import { QueryView } from "@/ui/QueryView";
import { space } from "@/ui/scale";
import { type CommentLook, CommentRow } from "./CommentRow";
import { type CommentThread, useComments, useDeleteComment, usePumpComment } from "./queries";
import { useOwnCommentInView } from "./useOwnCommentInView";

type CommentListProps = {
  thread: CommentThread;
  look: CommentLook;
  empty: ReactNode;
  /**
   * Asked for each row. Left out or answering false, it leaves the row without a delete handler,
   * and so without a trash button.
   */
  canDelete?: (comment: Comment) => boolean;
  /** Called before an author's profile opens. */
  onLeave?: () => void;
};

export function CommentList({ thread, look, empty, canDelete, onLeave }: CommentListProps) {
  const { query, comments } = useComments(thread);
  const list = useRef<FlatList>(null);
  // Tied to onContentSizeChange, so that the end scrolled to already counts a row that has just
  // been added. The ref is null while no list is mounted, hence the optional calls.
  const showOwn = useOwnCommentInView(comments, () =>
    // The list's own method relies on estimated sizes.
    list.current?.getNativeScrollRef()?.scrollToEnd(),
  );
  // One handler serves the whole list. A closure made for each item could be a new prop on every
  // render and undo the row's memo.
  const pump = usePumpComment(thread);
  const deleteComment = useDeleteComment(thread);
  return (
    <View style={styles.frame}>
      <View style={styles.body}>
        <QueryView
          query={query}
          errorText="Failed to load comments"
          atEdges
          isEmpty={() => !comments.length}
          empty={empty}
        >
          {() => (
            <FlatList
              ref={list}
              onContentSizeChange={showOwn}
              data={comments}
              keyExtractor={({ id }) => String(id)}
              renderItem={({ item }) => (
                <CommentRow
                  look={look}
                  kind={thread.kind}
                  comment={item}
                  onLeave={onLeave}
                  onPump={pump}
                  onDelete={canDelete?.(item) ? deleteComment : undefined}
                />
              )}
              keyboardShouldPersistTaps="handled"
              style={styles.list}
              contentContainerStyle={styles.rows}
            />
          )}
        </QueryView>
      </View>
      <View style={styles.usualHeight} />
    </View>
  );
}

/**
 * The empty column beside the list gives the frame its usual height: a list of 60 still stands in
 * 190, and one of 900 stops at 480 and scrolls.
 */
const styles = StyleSheet.create({
  frame: { flexDirection: "row", flexShrink: 1 },
  body: { flex: 1 },
  // A minimum height would not shrink for the keyboard, and would leave the last comments behind the composer.
  usualHeight: { height: 190 },
  list: { maxHeight: 480, flexGrow: 0 },
  rows: { paddingHorizontal: space.l, paddingBottom: space.m, gap: space.l },
});
