import { isSameId } from "@/api/address";
import type { Comment } from "@/api/records/moderation";
import { type CommentThread, draftItem } from "@/kit/comments/queries";
import { useReplyTarget } from "@/kit/comments/useReplyTarget";

/** Which comment the viewer answers. It ends with that comment. */
export function useReply(thread: CommentThread, comments: readonly Comment[]) {
  const [chosen, setChosen] = useReplyTarget(draftItem(thread));
  const answered = comments.some(({ id }) => isSameId(id, chosen?.id)) ? chosen : undefined;
  return {
    /** Every reply goes to the comment that began the conversation. */
    parentId: answered?.parent_id ?? undefined,
    name: answered && (answered.username || "anonymous"),
    begin: ({ id, username }: Comment, opener: Comment) =>
      setChosen({ id, username, parent_id: opener.id }),
    /** Leaves alone what was chosen since. */
    cancel: () => setChosen((now) => (now === chosen ? undefined : now)),
  };
}

export type Reply = ReturnType<typeof useReply>;
