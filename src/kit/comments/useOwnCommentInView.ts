import { useRef } from "react";
import type { Comment } from "@/api/records/moderation";
import { useAuth } from "@/shell/session";

/** Goes to what the viewer has just written: it comes in at the end of the list, often out of sight. */
export function useOwnCommentInView(comments: readonly Comment[], scrollToEnd: () => void) {
  const { user } = useAuth();
  const shown = useRef(comments.length);
  return () => {
    const grown = shown.current > 0 && comments.length > shown.current;
    shown.current = comments.length;
    if (grown && String(comments.at(-1)?.user_id) === String(user?.id)) scrollToEnd();
  };
}
