import { useEffect, useEffectEvent } from "react";
import { isAnswerLost, Unconfirmed } from "@/api/lostAnswers";
import { type createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { useWrite } from "@/ui/useWrite";
import type { Place } from "./addPending";
import { hasChange, type ThreadChange } from "./createChanges";
import { type ComposerName, sentItemOf, underWay } from "./underWay";
import { type Pressed, type Writing, withoutWords, withReturned, withText } from "./writing";

/** A text on its way. */
export type Sent<Message, Thread> = ThreadChange<Thread> &
  Pressed<Message> & {
    /** It was sent before, and may have arrived. */
    isAgain: boolean;
  };

type ComposerOptions<Message, Thread, Answer> = Parameters<
  typeof useWrite<Sent<Message, Thread>, Answer>
>[0] & {
  name: ComposerName;
  /** The conversation's id. */
  item: string;
  /** By author and conversation. */
  drafts: ReturnType<typeof createDrafts<Writing<Message>>>;
  author: string;
  /** How long a text may be. */
  most?: number;
  /** As the service last told it. */
  thread: Thread | undefined;
  /** Where a text will stand that is sent now. */
  placeOf: (text: string, thread: Thread) => Place;
  patchOf: (pressed: Pressed<Message>) => (thread: Thread) => Thread;
  /** For failures without a message. */
  fallbackError: string;
};

/**
 * The composer of a conversation. A text leaves it at the press, and if it fails it comes back with the reason. It may have
 * arrived all the same: sent again, it is looked for first, and once the thread shows it, it leaves for good.
 */
export function useComposer<Message extends { id: string }, Thread, Answer>(
  options: ComposerOptions<Message, Thread, Answer>,
) {
  const { name, item, drafts, author, most, thread, placeOf, patchOf, fallbackError } = options;
  const [writing, change] = useDraft(drafts, author, item);
  const sentItem = sentItemOf(name, item);
  const [sent, setSent] = useDraft(underWay, author, sentItem);

  const { write, isPending } = useWrite<Sent<Message, Thread>, Answer>({
    ...options,
    // `lost` tells what is repeated, also after a restart.
    identity: () => undefined,
    async mutationFn(text) {
      const found = text.isAgain ? await options.recover?.(text)?.() : undefined;
      return found ?? options.mutationFn(text);
    },
    onSuccess(answer, text) {
      setSent(undefined);
      options.onSuccess?.(answer, text);
    },
    onError(failure, text) {
      giveBack(failure, text.isAgain || isAnswerLost(failure));
      options.onError?.(failure, text);
    },
  });

  function giveBack(failure: Error, isLost: boolean) {
    const pressed = draftOf(underWay, author, sentItem);
    if (!pressed) return;
    const { place: _, isTold: __, ...words } = pressed;
    setSent(undefined);
    change((now) => ({
      ...withReturned(now, words, most),
      failure: errorText(failure, fallbackError),
      lost: isLost ? pressed : undefined,
    }));
  }

  const isForgotten = !!sent && !isPending;
  const onForgotten = useEffectEvent(() => giveBack(new Unconfirmed(""), true));
  useEffect(() => {
    if (isForgotten) onForgotten();
  }, [isForgotten]);

  // Whoever leaves has read it, and it may be none any more when they are back.
  const forgetReason = useEffectEvent(() =>
    change((now) => (now.failure && !now.lost ? { ...now, failure: undefined } : now)),
  );
  useEffect(() => () => forgetReason(), []);

  const { lost } = writing;
  const hasArrived = !!lost && hasChange(thread, patchOf(lost));
  const onArrived = useEffectEvent(() => lost && change((now) => withoutWords(now, lost, most)));
  useEffect(() => {
    if (hasArrived) onArrived();
  }, [hasArrived]);

  return {
    writing,
    change,
    isPending,
    setText: (next: string) => change((now) => withText(now, next, most)),
    /** Where the thread has to be read first, it takes that, and what stood in the composer at the press. */
    sendText(known = thread, typed = draftOf(drafts, author, item)) {
      const { failure: _, lost: earlier, ...words } = typed;
      const text = words.text.trim();
      // A second press may come before the field is drawn empty.
      if (!known || !text || draftOf(underWay, author, sentItem)) return;
      const isAgain = earlier?.text === text && earlier.editing?.id === words.editing?.id;
      const pressed = { ...words, text, place: isAgain ? earlier.place : placeOf(text, known) };
      setSent(pressed as Pressed);
      change((now) => withoutWords(now, words, most));
      write({ conversationId: item, patch: patchOf(pressed), isAgain, ...pressed });
    },
  };
}
