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
  return () => {
    const before = shown.current;
    const last = comments.at(-1);
    shown.current = comments;
    const isNew = comments.length > before.length && !isSameId(last?.id, before.at(-1)?.id);
    if (before.length && isNew && isSameId(last?.user_id, user?.id)) scrollToEnd();
  };
}
