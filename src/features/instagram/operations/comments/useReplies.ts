import { createDrafts, useDraft, withoutSent } from "@/lib/drafts";
import { useAuth } from "@/shell/session";

/** They belong to no comment: whoever has typed them chooses whom they go to. */
const drafts = createDrafts("instagram-comment-replies", { public: "", private: "" });

export type Replies = typeof drafts.empty;

/** The viewer's unsent answers to comments. */
export function useReplies() {
  const { user } = useAuth();
  const [replies, change] = useDraft(drafts, user?.id);
  return {
    replies,
    isWaiting: !!(replies.public + replies.private).trim(),
    type: (part: Partial<Replies>) => change((now) => ({ ...now, ...part })),
    /** Leaves what was typed since. */
    forget: (gone: Partial<Replies>) =>
      change((now) => ({
        public: withoutSent(now.public, gone.public ?? ""),
        private: withoutSent(now.private, gone.private ?? ""),
      })),
  };
}
