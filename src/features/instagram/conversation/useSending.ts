import { replaceEqualDeep, useQueryClient } from "@tanstack/react-query";
import type { InstagramSendInput } from "@/api/groups/instagram";
import type { User } from "@/api/records/account";
import type { InstagramMessage } from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import { emptied, type Writing, withReturned } from "@/kit/chat/writing";
import { createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { startWrite, useWrite } from "@/ui/useWrite";
import { type Change, keepChange, lookForChange, showChange } from "./changes";
import { type InstagramConversation, instagramThreadQuery } from "./queries";
import { addSent, addStored, customerTitle, isCopyOf, optimisticMessage } from "./rules";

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
    async mutationFn({ message }: Input) {
      const answer = await instagramApi.sendMessage(threadId, message);
      // The service keeps what Instagram has refused, too.
      const { delivery_status, error_message } = answer.message ?? {};
      if (delivery_status === "failed") throw new Error(error_message ?? "");
      return answer;
    },
    recover: (input: Input) => async () => ((await lookForChange(input)()) ? {} : undefined),
    // Pressed again, it is looked for first, unless it has come into sight since.
    identity: ({ message, alike }: Input) => ({ message, alike }),
    onSuccess({ message }: { message?: InstagramMessage }, input: Input) {
      keepChange(client, input, message && addStored(message));
      refresh();
    },
    onError: refresh,
  };
  // Two writes: a photo doesn't wait for a typed answer that is on its way.
  const sendingText = { ...sending, name: "answer-instagram" };
  const sendingRich = { ...sending, name: "answer-instagram-richly" };
  const text = useWrite(sendingText);
  const rich = useWrite(sendingRich);

  async function start(
    options: typeof sendingText,
    last: typeof text,
    message: InstagramSendInput,
  ) {
    if (!conversation?.thread.can_reply) {
      throw new Error(customer?.reply_window_reason || "The reply window is closed.");
    }
    text.forgetError();
    rich.forgetError();
    const pending = optimisticMessage(message, threadId, viewer);
    // While its failure is told, it is the same press again: it may have arrived since, unseen below the sheet.
    const { isUnconfirmed, input: earlier } = last;
    const isRepeated =
      isUnconfirmed && replaceEqualDeep(earlier?.message, message) === earlier?.message;
    const input = (isRepeated && earlier) || {
      conversationId: threadId,
      patch: addSent(pending, conversation),
      message,
      alike: conversation.messages.filter(isCopyOf(pending)).length,
    };
    const sent = startWrite(client, options, input);
    if (!sent) throw new Error("The last one is still being sent.");
    return sent;
  }

  const isPending = text.isPending || rich.isPending;
  const canSend = !isPending && !!customer?.can_reply;
  return {
    text: writing.text,
    setText(next: string) {
      // Whoever clears the field is done with what could not be sent.
      if (!next) text.forgetError();
      change((now) => (next ? { ...now, text: next } : emptied(now, maxLetters)));
    },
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
      start(sendingText, text, { type: "text", content }).catch(() =>
        change((left) => withReturned(left, now, maxLetters)),
      );
    },
    sendRich: (message: InstagramSendInput) => start(sendingRich, rich, message),
  };
}
