import { useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import type { InstagramSendInput } from "@/api/groups/instagram";
import type { User } from "@/api/records/account";
import type { InstagramMessage } from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import { emptied, type Writing, withReturned } from "@/kit/chat/writing";
import { createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { startWrite, useWrite } from "@/ui/useWrite";
import { type Change, keepChange, lookForChange, showChange } from "./changes";
import { type InstagramConversation, instagramThreadQuery } from "./queries";
import { addSent, customerTitle, isCopyOf, optimisticMessage } from "./rules";

export const maxLetters = 1_000;

/** By administrator and conversation. */
const answers = createDrafts<Writing>("instagram-answer", { text: "" });

type Input = Change & {
  message: InstagramSendInput;
  /** How many messages that say the same stood there at the press. */
  alike: number;
};

/** The answers to a customer: the one that is being typed, and those that are on their way. */
export function useSending(
  threadId: string,
  /** As it is shown, with what is on its way. */
  conversation: InstagramConversation | undefined,
  viewer: User,
) {
  const client = useQueryClient();
  const [writing, change] = useDraft(answers, viewer.id, threadId);
  const customer = conversation?.thread;

  function refresh() {
    void client.invalidateQueries({ queryKey: instagramThreadQuery(threadId).queryKey });
    // Also below this page, so that the inbox is right on return.
    void client.invalidateQueries({ queryKey: ["instagram", "threads"], refetchType: "all" });
  }
  const sending = {
    item: threadId,
    // An hour later, the customer may have been answered by somebody else.
    nowOrNever: true,
    // Seen only by somebody who has left. Here, the text is back.
    failureTitle: `Failed to send to ${customerTitle(customer)}`,
    onPress: showChange,
    mutationFn: ({ message }: Input) => instagramApi.sendMessage(threadId, message),
    recover: (input: Input) => async () => ((await lookForChange(input)()) ? {} : undefined),
    // Pressed again, it is looked for first, unless it has come into sight since.
    identity: ({ message, alike }: Input) => ({ message, alike }),
    onSuccess({ message }: { message?: InstagramMessage }, input: Input) {
      if (message) {
        changeCached<InstagramConversation>(
          client,
          { queryKey: instagramThreadQuery(threadId).queryKey },
          (now) =>
            now.messages.some(({ id }) => id === message.id)
              ? now
              : { ...now, messages: [...now.messages, message] },
        );
      }
      keepChange(client, input);
      refresh();
    },
    onError: refresh,
  };
  // A typed answer doesn't wait for a photo to be sent.
  const sendingText = { ...sending, name: "answer-instagram" };
  const sendingRich = { ...sending, name: "answer-instagram-richly" };
  const text = useWrite(sendingText);
  const rich = useWrite(sendingRich);

  function start(options: typeof sendingText, message: InstagramSendInput) {
    if (!conversation?.thread.can_reply) {
      const reason = customer?.reply_window_reason || "The reply window is closed.";
      return Promise.reject(new Error(reason));
    }
    text.forgetError();
    rich.forgetError();
    const pending = optimisticMessage(message, threadId, viewer);
    const input = {
      conversationId: threadId,
      patch: addSent(pending, conversation),
      message,
      alike: conversation.messages.filter(isCopyOf(pending)).length,
    };
    const busy = "The last one is still being sent.";
    return startWrite(client, options, input) ?? Promise.reject(new Error(busy));
  }

  const isPending = text.isPending || rich.isPending;
  const canSend = !isPending && !!customer?.can_reply;
  return {
    text: writing.text,
    setText: (next: string) => change((now) => ({ ...now, text: next })),
    isPending,
    error: text.error ?? rich.error,
    canSend: canSend && !!writing.text.trim(),
    sendText() {
      // A second tap may come before the field is drawn empty.
      const now = draftOf(answers, viewer.id, threadId);
      const content = now.text.trim();
      if (!content || !canSend) return;
      change((each) => emptied(each, maxLetters));
      // Not in `onError`: also at the end of a session, the text goes back to its author's drafts.
      start(sendingText, { type: "text", content }).catch(() =>
        change((left) => withReturned(left, now, maxLetters)),
      );
    },
    sendRich: (message: InstagramSendInput) => start(sendingRich, message),
  };
}
