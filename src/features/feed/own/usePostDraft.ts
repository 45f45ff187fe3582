import { useIsMutating, useMutation, useQueryClient } from "@tanstack/react-query";
import { socialApi } from "@/api/registry";
import { useModeration } from "@/kit/moderation/ModerationProvider";
import { errorText } from "@/lib/errors";
import { useAuth } from "@/shell/session";
import { FEED_QUERY_ROOT } from "../item/feedItem";
import { OWN_POSTS_ROOT } from "../item/queries";
import { type PostDraft, withoutSent } from "./draft";
import { useDraftOf } from "./useDraftOf";

const mutationKey = ["write-post"];

/** The player's unsent post, and its sending. */
export function usePostDraft() {
  const cache = useQueryClient();
  const { ensureGuidelinesAccepted } = useModeration();
  const { user } = useAuth();
  const [draft, setDraft] = useDraftOf(user?.id ?? "");
  // Also counts what was sent before the screen was left and built anew.
  const sending = useIsMutating({ mutationKey }) > 0;
  const { mutate, error } = useMutation({
    mutationKey,
    async mutationFn({ text, photos, link }: PostDraft) {
      if (!(await ensureGuidelinesAccepted())) return false;
      await socialApi.createPost({
        content: text.trim(),
        images: photos.map(({ upload }) => upload),
        youtubeUrl: link.trim(),
      });
      return true;
    },
    onSuccess(published, sent) {
      if (!published) return;
      setDraft((now) => withoutSent(now, sent));
      void cache.invalidateQueries({ queryKey: OWN_POSTS_ROOT });
      void cache.invalidateQueries({ queryKey: FEED_QUERY_ROOT });
    },
  });
  return {
    draft,
    setDraft,
    send() {
      if (!cache.isMutating({ mutationKey })) mutate(draft);
    },
    sending,
    error: error && errorText(error, "Could not post. Please try again."),
  };
}
