import type { Comment } from "@/api/records/moderation";
import { type CommentThread, draftItem } from "@/kit/comments/queries";
import { useReplyTarget } from "@/kit/comments/useReplyTarget";

/** Which comment the viewer answers. */
export function useReply(thread: CommentThread) {
  const [answered, setAnswered] = useReplyTarget(draftItem(thread));
  return {
    /** Every reply goes to the comment that began the conversation. */
    parentId: answered?.parent_id ?? undefined,
    name: answered && (answered.username || "anonymous"),
    begin: ({ id, username }: Comment, opener: Comment) =>
      setAnswered({ id, username, parent_id: opener.id }),
    /** Leaves alone what was chosen since. */
    cancel: () => setAnswered((now) => (now === answered ? undefined : now)),
  };
}

export type Reply = ReturnType<typeof useReply>;
