import type { Id } from "@/api/address";
import type { Look } from "@/api/lostAnswers";
import { createDrafts, useDraft, withoutLine } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { useAuth } from "@/shell/session";
import { useMake } from "@/shell/useMake";
import { useModeration } from "./ModerationProvider";

type GatedSendOptions<Answer> = {
  /** What the text is about. Each item has its own draft. */
  item: string;
  /** What the text answers. The same words to somebody else are another text. */
  about?: Id;
  /** Gets the trimmed text. */
  send: (text: string) => Promise<Answer>;
  /** Finds the text at the service if the answer is lost, as in `useWrite`. Otherwise it would be sent twice. */
  recover: (text: string) => Look<Answer>;
  /** Shows what was sent. */
  onSuccess?: (answer: Answer, text: string) => void;
  /** Not called if the composer was closed meanwhile. */
  onSent?: () => void;
  /** For failures without a message. */
  fallbackError: string;
};

/** By author and item. */
export const typedTexts = createDrafts("text", "");

/**
 * The draft and the sending of every text that others will read. One press sends once, after the community guidelines
 * were accepted. Whatever is typed meanwhile stays, and so does a text that could not be sent.
 */
export function useGatedSend<Answer>(options: GatedSendOptions<Answer>) {
  const { item, about, send, recover, onSuccess, onSent, fallbackError } = options;
  const { ensureGuidelinesAccepted } = useModeration();
  const { user } = useAuth();
  const [text, setText] = useDraft(typedTexts, user?.id, item);
  const { write, isPending, error, editing } = useMake({
    name: "send-text",
    item,
    failureTitle: fallbackError,
    mutationFn: (typed: string) => send(typed.trim()),
    recover: (typed) => recover(typed.trim()),
    identity: (typed) => [about, typed],
    onSuccess(answer, typed) {
      setText((now) => withoutLine(now, typed));
      onSuccess?.(answer, typed.trim());
    },
  });
  return {
    text,
    setText: editing<string>(setText),
    async submit() {
      if (text.trim() && (await ensureGuidelinesAccepted())) write(text, onSent);
    },
    busy: isPending,
    canSend: !!text.trim() && !isPending,
    error: error && errorText(error, fallbackError),
  };
}

export type Draft = ReturnType<typeof useGatedSend>;
