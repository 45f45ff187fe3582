import { useEffect, useEffectEvent } from "react";
import { type Id, isSameId } from "@/api/address";
import { createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { typedTexts } from "../moderation/useGatedSend";
import type { ReplyTarget } from "./comments";

const targets = createDrafts<ReplyTarget | undefined>("comment-reply", undefined);

/**
 * The comment that is answered, as long as it is among those that are shown. Kept with the text, which would otherwise go
 * out as a comment of its own: both by the same `item`.
 */
export function useReplyTarget(item: string, comments: readonly { id: Id }[] | undefined) {
  const { user } = useAuth();
  const [chosen, setTarget] = useDraft(targets, user?.id, item);
  const isGone = comments?.every(({ id }) => !isSameId(id, chosen?.id));
  const target = isGone ? undefined : chosen;
  // Whoever comes back without having written anything may want to answer nobody.
  const forgetEmpty = useEffectEvent(() => {
    if (!draftOf(typedTexts, user?.id, item)) setTarget(undefined);
  });
  useEffect(() => forgetEmpty(), []);
  return [target, setTarget] as const;
}

export type Reply = ReturnType<typeof useReplyTarget>;
