import { useState } from "react";
import { isSameId } from "@/api/address";
import type { Comment } from "@/api/records/moderation";

/** Which comment the viewer answers. It ends with that comment. */
export function useReply(comments: readonly Comment[]) {
  const [chosen, setChosen] = useState<{ to: Comment; opener: Comment }>();
  const answered = comments.some(({ id }) => isSameId(id, chosen?.to.id)) ? chosen : undefined;
  return {
    /** Every reply goes to the comment that began the conversation. */
    parentId: answered?.opener.id,
    name: answered && (answered.to.username || "anonymous"),
    begin: (to: Comment, opener: Comment) => setChosen({ to, opener }),
    /** Leaves alone what was chosen since. */
    cancel: () => setChosen((now) => (now === chosen ? undefined : now)),
  };
}

export type Reply = ReturnType<typeof useReply>;
