import { createDrafts, useDraft, withoutSent } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { useAuth } from "@/shell/session";
import { useWrite } from "@/ui/useWrite";
import { useModeration } from "./ModerationProvider";

type GatedSendOptions = {
  /** What is being written about. Each has a text of its own. */
  item: string;
  /** Sends the trimmed text. */
  send: (text: string) => Promise<unknown>;
  /** Not called once the composer has gone. */
  onSent?: () => void;
  /** For a failure that says nothing of itself. */
  fallbackError: string;
};

const texts = createDrafts("");

/**
 * The text of a composer and its sending, for every place where people write for others. One press sends once, after
 * the community guidelines are agreed to; what is typed meanwhile stays, and so does a text that could not be sent.
 */
export function useGatedSend({ item, send, onSent, fallbackError }: GatedSendOptions) {
  const { ensureGuidelinesAccepted } = useModeration();
  const { user } = useAuth();
  const [text, setText] = useDraft(texts, user?.id, item);
  const { write, isPending, error } = useWrite({
    name: "send-text",
    item,
    failureTitle: fallbackError,
    mutationFn: (typed: string) => send(typed.trim()),
    onSuccess: (_, typed) => setText((now) => withoutSent(now, typed)),
  });
  return {
    text,
    setText: (next: string) => setText(() => next),
    async submit() {
      if (text.trim() && (await ensureGuidelinesAccepted())) write(text, onSent);
    },
    busy: isPending,
    canSend: !!text.trim() && !isPending,
    error: error && errorText(error, fallbackError),
  };
}

/** An unsent text, as a composer needs it. */
export type Draft = ReturnType<typeof useGatedSend>;
