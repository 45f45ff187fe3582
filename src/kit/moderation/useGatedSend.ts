import { useRef, useState } from "react";
import { errorText } from "@/lib/errors";
import { useModeration } from "./ModerationProvider";

type GatedSendOptions = {
  /** Sends the trimmed text. */
  send: (text: string) => Promise<unknown>;
  onSent?: () => void;
  /** For a failure that says nothing of itself. */
  fallbackError: string;
  /** What is being written about: a failure is shown only there. */
  scope?: string;
};

/**
 * The text of a composer and its sending, for every place where people write for others. One press sends once, after
 * the community guidelines are agreed to; what is typed meanwhile stays, and so does a text that could not be sent.
 */
export function useGatedSend({ send, onSent, fallbackError, scope = "" }: GatedSendOptions) {
  const { ensureGuidelinesAccepted } = useModeration();
  const [text, setText] = useState("");
  const [busy, setBusy] = useState(false);
  const [failure, setFailure] = useState({ scope: "", message: "" });
  const running = useRef(false);

  const submit = async () => {
    const trimmed = text.trim();
    if (!trimmed || running.current) return;
    running.current = true;
    try {
      if (!(await ensureGuidelinesAccepted())) return;
      setBusy(true);
      setFailure({ scope, message: "" });
      await send(trimmed);
      setText((now) => (now === text ? "" : now));
      onSent?.();
    } catch (error) {
      setFailure({ scope, message: errorText(error, fallbackError) });
    } finally {
      running.current = false;
      setBusy(false);
    }
  };

  return {
    text,
    setText,
    submit,
    busy,
    canSend: !!text.trim() && !busy,
    error: failure.scope === scope ? failure.message : "",
  };
}

/** An unsent text, as a composer needs it. */
export type Draft = ReturnType<typeof useGatedSend>;
