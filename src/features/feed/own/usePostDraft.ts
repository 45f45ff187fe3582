import { useQueryClient } from "@tanstack/react-query";
import { socialApi } from "@/api/registry";
import { useModeration } from "@/kit/moderation/ModerationProvider";
import { createDrafts, useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { useAuth } from "@/shell/session";
import { useWrite } from "@/ui/useWrite";
import { FEED_QUERY_ROOT } from "../item/feedItem";
import { OWN_POSTS_ROOT } from "../item/queries";
import { emptyDraft, type PostDraft, withoutSentPost } from "./draft";

const drafts = createDrafts(emptyDraft);

/** The player's unsent post, and its sending. */
export function usePostDraft() {
  const client = useQueryClient();
  const { ensureGuidelinesAccepted } = useModeration();
  const { user } = useAuth();
  const [draft, setDraft] = useDraft(drafts, user?.id);
  const { write, isPending, error } = useWrite({
    name: "write-post",
    failureTitle: "Could not post",
    mutationFn: ({ text, photos, link }: PostDraft) =>
      socialApi.createPost({
        content: text.trim(),
        images: photos.map(({ upload }) => upload),
        youtubeUrl: link.trim(),
      }),
    onSuccess(_, sent) {
      setDraft((now) => withoutSentPost(now, sent));
      void client.invalidateQueries({ queryKey: OWN_POSTS_ROOT });
      void client.invalidateQueries({ queryKey: FEED_QUERY_ROOT });
    },
  });
  return {
    draft,
    setDraft,
    async send() {
      if (await ensureGuidelinesAccepted()) write(draft);
    },
    sending: isPending,
    error: error && errorText(error, "Could not post. Please try again."),
  };
}
