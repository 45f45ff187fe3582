/*
 * Lays out a loaded pick as a scrolling page with the comment box fixed below it. The comments and
 * the reply state are held here because two siblings share them: `Discussion` begins a reply, and
 * `CommentBox` shows, sends or cancels it. Both work on the one thread made from `id`.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { useRef } from "react";
import { type ScrollViewInstance, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { SongOfWeekPick } from "@/api/records/songOfWeek";
import { useComments } from "@/kit/comments/queries";
import { useOwnCommentInView } from "@/kit/comments/useOwnCommentInView";
import { keyboardLift } from "@/lib/keyboard";
import { PageScroll } from "@/ui/PageScroll";
import { RefreshFailure } from "@/ui/QueryView";
import { space } from "@/ui/scale";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { Challenge } from "./Challenge";
import { CommentBox } from "./CommentBox";
import { Discussion } from "./Discussion";
import { OwnersPlay } from "./OwnersPlay";
import { PickHead } from "./PickHead";
import { pickThread } from "./queries";
import { useReply } from "./useReply";

/**
 * `pick` is already loaded; `query` comes along so that a failed refresh can be reported above
 * content that stays on screen.
 */
type PickPageProps = { id: string; pick: SongOfWeekPick; query: UseQueryResult<SongOfWeekPick> };

/** One player's song of the week, with what others say and score on it. */
export function PickPage({ id, pick, query }: PickPageProps) {
  const { bottom } = useSafeAreaInsets();
  const { marginBottom } = keyboardLift(useKeyboardHeight(), 0, 0);
  const thread = pickThread(id);
  // `query` carries the loading state and `visible` the comments to list, so `Discussion` needs
  // both.
  const { query: comments, comments: visible } = useComments(thread);
  const reply = useReply(thread);
  const page = useRef<ScrollViewInstance>(null);
  // Called when the content changes size, not when a comment is sent: before the new row is laid
  // out, the end of the page would still be the old one.
  const showOwn = useOwnCommentInView(visible, () => page.current?.scrollToEnd());
  // The margin sits on the outer view, so the scrolling part gives up the room and the comment box
  // moves up with it.
  return (
    <View style={[styles.page, { marginBottom }]}>
      <PageScroll ref={page} onContentSizeChange={showOwn} contentContainerStyle={styles.content}>
        <RefreshFailure query={query} errorText="Pick not found." />
        <PickHead id={id} pick={pick} />
        {pick.linked_play && <OwnersPlay play={pick.linked_play} />}
        {!!pick.is_challenge && <Challenge pick={pick} />}
        <Discussion
          pick={pick}
          thread={thread}
          query={comments}
          comments={visible}
          onReply={reply.begin}
        />
      </PageScroll>
      <CommentBox thread={thread} reply={reply} bottom={bottom} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: space.l, gap: space.l },
});
