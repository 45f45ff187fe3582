import { useRef } from "react";
import { isSameId } from "@/api/address";
import type { Comment } from "@/api/records/moderation";
import { useAuth } from "@/shell/session";

/** Scrolls to the comment that the viewer has just written, which is often below the visible part of the list. */
export function useOwnCommentInView(
  comments: readonly Pick<Comment, "id" | "user_id">[],
  scrollToEnd: () => void,
) {
  const { user } = useAuth();
  const shown = useRef(comments);
  const shownAt = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    const before = shown.current;
    const last = comments.at(-1);
    shown.current = comments;
    if (!before.length || comments.length <= before.length) return;
    if (!isSameId(last?.user_id, user?.id)) return;
    if (!isSameId(last?.id, before.at(-1)?.id)) shownAt.current = performance.now();
    // The read that follows puts what others have written meanwhile before it.
    if (performance.now() - shownAt.current < 5_000) scrollToEnd();
  };
}
