import { useRef } from "react";
import type { Comment } from "@/api/records/moderation";
import { useAuth } from "@/shell/session";

/** Scrolls to the comment that the viewer has just written, which is often below the visible part of the list. */
export function useOwnCommentInView(comments: readonly Comment[], scrollToEnd: () => void) {
  const { user } = useAuth();
  const shown = useRef(comments.length);
  return () => {
    const grown = shown.current > 0 && comments.length > shown.current;
    shown.current = comments.length;
    if (grown && String(comments.at(-1)?.user_id) === String(user?.id)) scrollToEnd();
  };
}
