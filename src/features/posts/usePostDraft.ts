/*
 * Keeps the post being written in component state and sends it as one mutation. Sending waits for
 * the guidelines, then creates the post; after that the sent draft is taken out of the current
 * one, and the player's posts and the feed are marked stale.
 */
import { useMutation, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { socialApi } from "@/api/registry";
import { useModeration } from "@/kit/moderation/ModerationProvider";
import { errorText } from "@/lib/errors";
import { FEED_QUERY_ROOT } from "../feed/feedItem";
import { emptyDraft, type PostDraft, withoutSent } from "./draft";

const mutationKey = ["write-post"];

/** The player's unsent post, and its sending. */
export function usePostDraft() {
  const cache = useQueryClient();
  const { ensureGuidelinesAccepted } = useModeration();
  const [draft, setDraft] = useState(emptyDraft);
  const { mutate, isPending, error } = useMutation({
    mutationKey,
    async mutationFn({ text, photos, link }: PostDraft) {
      // Declined guidelines end as a success with false: no error is shown, and onSuccess leaves
      // the draft alone.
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
      // The draft may have changed while the post was on its way, so the current one is the
      // starting point.
      setDraft((now) => withoutSent(now, sent));
      void cache.invalidateQueries({ queryKey: ["my-posts"] });
      void cache.invalidateQueries({ queryKey: FEED_QUERY_ROOT });
    },
  });
  return {
    draft,
    setDraft,
    send() {
      // The cache knows of a running send at once, while isPending changes only with the next
      // render, too late for a quick second tap.
      if (!cache.isMutating({ mutationKey })) mutate(draft);
    },
    sending: isPending,
    error: error && errorText(error, "Could not post. Please try again."),
  };
}
