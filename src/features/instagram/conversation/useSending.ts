import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent } from "react";
import type { InstagramSendInput } from "@/api/groups/instagram";
import { refusal } from "@/api/lostAnswers";
import type { User } from "@/api/records/account";
import type { InstagramMessage } from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import { hasChange } from "@/kit/chat/createChanges";
import { useComposer } from "@/kit/chat/useComposer";
import type { Writing } from "@/kit/chat/writing";
import { createDrafts } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { startWrite, useWrite } from "@/ui/useWrite";
import { type Change, keepChange, lookForChange, showChange } from "./changes";
import { type InstagramConversation, instagramThreadQuery } from "./queries";
import { addSent, addStored, customerTitle, optimisticMessage, placeOf } from "./rules";

export const maxLetters = 1_000;

/** By administrator and conversation. */
const answers = createDrafts<Writing>("instagram-answer", { text: "" });

type Rich = Change & { message: InstagramSendInput };

const fallbackError = "Instagram could not send that message.";

/** The answers to a customer: the one that is being typed, and those that are on their way. */
export function useSending(
  threadId: string,
  /** As the service last told it. */
  conversation: InstagramConversation | undefined,
  viewer: User,
  /** Called once a rich reply that had failed stands in the conversation. */
  onRichFound: () => void,
) {
  const client = useQueryClient();
  const { queryKey } = instagramThreadQuery(threadId);
  const customer = conversation?.thread;
  const asPending = (message: InstagramSendInput) => optimisticMessage(message, threadId, viewer);
  const asText = (content: string) => ({ type: "text", content }) as const;

  function refresh() {
    void client.invalidateQueries({ queryKey });
    // Also below this page, so that the inbox is right on return.
    void client.invalidateQueries({ queryKey: ["instagram", "threads"], refetchType: "all" });
  }
  async function post(message: InstagramSendInput) {
    const answer = await instagramApi.sendMessage(threadId, message);
    // The service keeps what Instagram has refused, too.
    const { delivery_status, error_message } = answer.message ?? {};
    if (delivery_status === "failed") {
      throw refusal(error_message || fallbackError);
    }
    return answer;
  }
  const sending = {
    name: "answer-instagram" as const,
    item: threadId,
    // A rich reply may be ready while a typed one is on its way.
    queued: true,
    // An hour later, the customer may have been answered by somebody else.
    nowOrNever: true,
    // Seen only by somebody who has left. Here, the text is back.
    failureTitle: `Failed to send to ${customerTitle(customer)}`,
    onPress: showChange,
    recover: (change: Change) => async () => ((await lookForChange(change)()) ? {} : undefined),
    onSuccess({ message }: { message?: InstagramMessage }, change: Change) {
      keepChange(client, change, message && addStored(message));
      refresh();
    },
    onError: refresh,
  };

  const composer = useComposer({
    ...sending,
    isTold: true,
    drafts: answers,
    author: viewer.id,
    most: maxLetters,
    thread: conversation,
    fallbackError,
    placeOf: (text, known) => placeOf(asPending(asText(text)), known),
    patchOf: ({ text, place }) => addSent(asPending(asText(text)), place),
    mutationFn: ({ text }) => post(asText(text)),
  });

  const richReply = {
    ...sending,
    identity: ({ message }: Rich) => message,
    isSeen: (change: Rich) => hasChange(client.getQueryData(queryKey), change.patch),
    mutationFn: ({ message }: Rich) => post(message),
  };
  const { error, input, forgetError } = useWrite<Rich, object>(richReply);
  // The latest one may be a typed answer. That tells of its failure by itself.
  const failedRich = error && input?.message && input;
  const hasArrived = !!failedRich && hasChange(conversation, failedRich.patch);
  const onArrived = useEffectEvent(() => {
    forgetError();
    onRichFound();
  });
  useEffect(() => {
    if (hasArrived) onArrived();
  }, [hasArrived]);

  return {
    ...composer,
    error: composer.writing.failure ?? (failedRich && errorText(error, fallbackError)),
    canSend: !composer.isPending && !!customer?.can_reply && !!composer.writing.text.trim(),
    async sendRich(message: InstagramSendInput) {
      if (!conversation?.thread.can_reply) {
        throw new Error(customer?.reply_window_reason || "The reply window is closed.");
      }
      const pending = asPending(message);
      const patch = addSent(pending, placeOf(pending, conversation));
      return startWrite(client, richReply, { conversationId: threadId, patch, message });
    },
  };
}
