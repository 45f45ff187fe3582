import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent } from "react";
import { type createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { startWrite, useWrite } from "@/ui/useWrite";
import type { ThreadChange } from "./createChanges";
import {
  emptied,
  type Pressed,
  type Writing,
  withoutReturned,
  withReturned,
  withText,
} from "./writing";

/** A message on its way. */
export type Sent<Message, Thread> = ThreadChange<Thread> & Pressed<Message>;

type ComposerOptions<About, Message, Thread, Answer> = Parameters<
  typeof useWrite<Sent<Message, Thread>, Answer>
>[0] & {
  /** The conversation's id. */
  item: string;
  /** By author and conversation. */
  drafts: ReturnType<typeof createDrafts<Writing<About>>>;
  author: string;
  /** How long a text may be. */
  most?: number;
  messageOf: (written: Writing<About>) => Message;
  patchOf: (message: Message) => (thread: Thread) => Thread;
  /** How many messages say this in the thread as the service last told it; nothing, if it hasn't been loaded. */
  countAlike: (message: Message, since: number) => number | undefined;
  /** Called once the thread shows a message that had failed. */
  onFound?: (message: Message) => void;
};

/**
 * The composer of a conversation, and what it sends. A text that has failed comes back to it. It may have arrived all the
 * same: pressed again, it is looked for first, and once the thread shows it, it has been sent.
 */
export function useComposer<About, Message, Thread, Answer>(
  options: ComposerOptions<About, Message, Thread, Answer>,
) {
  const { drafts, author, item, most, messageOf, patchOf, countAlike, onFound } = options;
  const client = useQueryClient();
  const [writing, change] = useDraft(drafts, author, item);
  const write = {
    ...options,
    // Those in sight are others, which may be said again.
    identity: ({ message, alike }: Sent<Message, Thread>) => ({ message, alike }),
  };
  const { isPending, error, input, forgetError } = useWrite(write);

  const { returned } = writing as { returned?: Pressed<Message> };
  const found = [returned, error ? input : undefined].find(
    (failed) => failed && (countAlike(failed.message, failed.since) ?? 0) > failed.alike,
  );
  const settle = useEffectEvent((arrived: Pressed<Message>) => {
    forgetError();
    if (arrived === returned) change((now) => withoutReturned(now, most));
    onFound?.(arrived.message);
  });
  useEffect(() => {
    if (found) settle(found);
  }, [found]);

  function press(message: Message) {
    const alike = countAlike(message, 0);
    const pressed = { message, alike: alike ?? 0, since: alike === undefined ? Date.now() : 0 };
    const sent = { ...pressed, conversationId: item, patch: patchOf(message) };
    return { pressed, answer: startWrite(client, write, sent) };
  }
  return {
    writing,
    change,
    isPending,
    error,
    forgetError,
    setText(next: string) {
      // Whoever clears the field is done with what could not be sent.
      if (!next) forgetError();
      change((now) => withText(now, next, most));
    },
    /** For messages that aren't typed. */
    send: (message: Message) => press(message).answer,
    sendText() {
      // A second press may come before the field is drawn empty.
      const { returned: _, ...now } = draftOf(drafts, author, item);
      const text = now.text.trim();
      if (!text) return;
      const { pressed, answer } = press(messageOf({ ...now, text }));
      if (!answer) return;
      change((each) => emptied(each, most));
      // Not in `onError`: also at the end of a session, the text goes back to its author's drafts.
      answer.catch(() =>
        change((left) => ({ ...withReturned(left, now, most), returned: { ...pressed, text } })),
      );
    },
  };
}
