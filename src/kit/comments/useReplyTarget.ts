import { useEffect, useEffectEvent } from "react";
import { createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { typedTexts } from "../moderation/useGatedSend";
import type { ReplyTarget } from "./comments";

const targets = createDrafts<ReplyTarget | undefined>("comment-reply", undefined);

/** The comment that is answered. Kept with the text, both by the same `item`: alone, it would go out as one of its own. */
export function useReplyTarget(item: string) {
  const { user } = useAuth();
  const [target, setTarget] = useDraft(targets, user?.id, item);
  // Whoever comes back without having written anything may want to answer nobody.
  const forgetEmpty = useEffectEvent(() => {
    if (!draftOf(typedTexts, user?.id, item)) setTarget(undefined);
  });
  useEffect(() => forgetEmpty(), []);
  return [target, setTarget] as const;
}

export type Reply = ReturnType<typeof useReplyTarget>;
