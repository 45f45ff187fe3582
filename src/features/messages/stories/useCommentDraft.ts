/*
 * Joins a story's stored comment draft to the request that sends it, in the shape a `Draft` has.
 * Text is kept per user and story, and a successful send takes the sent words out of it.
 */
import type { Draft } from "@/kit/moderation/useGatedSend";
import { createDrafts, useDraft, withoutLine } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { useAuth } from "@/shell/session";
import { type StoryRef, useWriteComment } from "./queries";

const texts = createDrafts("story-comment", "");

/** The viewer's unsent comment on a story. */
export function useCommentDraft(story: StoryRef): Draft {
  const { user } = useAuth();
  const [text, setText] = useDraft(texts, user?.id, story.storyId);
  const { write, isPending, error, editing } = useWriteComment(story, (typed) =>
    setText((now) => withoutLine(now, typed)),
  );
  return {
    text,
    setText: editing(setText),
    // Blank text is ignored here too, whatever `canSend` says. The text goes out untrimmed, so the
    // words handed back match the draft.
    async submit() {
      if (text.trim()) write(text);
    },
    busy: isPending,
    canSend: !!text.trim() && !isPending,
    error: error && errorText(error, "Failed to send comment."),
  };
}
