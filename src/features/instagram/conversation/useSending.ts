import { useQueryClient } from "@tanstack/react-query";
import type { InstagramSendInput } from "@/api/groups/instagram";
import type { User } from "@/api/records/account";
import type { InstagramMessage } from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import { type Sent, useComposer } from "@/kit/chat/useComposer";
import type { Writing } from "@/kit/chat/writing";
import { createDrafts } from "@/lib/drafts";
import { keepChange, lookForChange, showChange } from "./changes";
import { type InstagramConversation, instagramThreadQuery } from "./queries";
import { addSent, addStored, customerTitle, isCopyOf, optimisticMessage } from "./rules";

export const maxLetters = 1_000;

/** By administrator and conversation. */
const answers = createDrafts<Writing>("instagram-answer", { text: "" });

type Input = Sent<InstagramSendInput, InstagramConversation>;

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
  const customer = conversation?.thread;
  const asPending = (message: InstagramSendInput) => optimisticMessage(message, threadId, viewer);

  function refresh() {
    void client.invalidateQueries({ queryKey: instagramThreadQuery(threadId).queryKey });
    // Also below this page, so that the inbox is right on return.
    void client.invalidateQueries({ queryKey: ["instagram", "threads"], refetchType: "all" });
  }
  const { send, ...sending } = useComposer({
    name: "answer-instagram",
    item: threadId,
    drafts: answers,
    author: viewer.id,
    most: maxLetters,
    // A rich reply may be ready while a typed one is on its way.
    queued: true,
    // An hour later, the customer may have been answered by somebody else.
    nowOrNever: true,
    // Seen only by somebody who has left. Here, the text is back.
    failureTitle: `Failed to send to ${customerTitle(customer)}`,
    messageOf: ({ text }): InstagramSendInput => ({ type: "text", content: text }),
    patchOf: (message) => addSent(asPending(message), conversation),
    countAlike: (message) => conversation?.messages.filter(isCopyOf(asPending(message))).length,
    onFound: ({ type }) => type !== "text" && onRichFound(),
    onPress: showChange,
    async mutationFn({ message }: Input) {
      const answer = await instagramApi.sendMessage(threadId, message);
      // The service keeps what Instagram has refused, too.
      const { delivery_status, error_message } = answer.message ?? {};
      if (delivery_status === "failed") throw new Error(error_message ?? "");
      return answer;
    },
    recover: (input: Input) => async () => ((await lookForChange(input)()) ? {} : undefined),
    onSuccess({ message }: { message?: InstagramMessage }, input: Input) {
      keepChange(client, input, message && addStored(message));
      refresh();
    },
    onError: refresh,
  });
  return {
    ...sending,
    canSend: !sending.isPending && !!customer?.can_reply && !!sending.writing.text.trim(),
    async sendRich(message: InstagramSendInput) {
      if (!customer?.can_reply) {
        throw new Error(customer?.reply_window_reason || "The reply window is closed.");
      }
      return send(message);
    },
  };
}
