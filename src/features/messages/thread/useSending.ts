import { useQueryClient } from "@tanstack/react-query";
import { getConversationQueryKey } from "@/api/messageKeys";
import type { User } from "@/api/records/account";
import { messagesApi } from "@/api/registry";
import { useModeration } from "@/kit/moderation/ModerationProvider";
import { draftOf, useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { useWrite } from "@/ui/useWrite";
import { refreshInbox } from "../inboxCache";
import type { Thread } from "../queries";
import { type Change, keepChange, showChange } from "./changes";
import { addMessage, createPendingMessage, editMessage } from "./patches";
import { refreshThread } from "./writes";
import {
  emptied,
  type Writing,
  withFailure,
  withoutTarget,
  withReturned,
  writings,
} from "./writing";

type Input = Change & { content: string; sent: Writing };

const post = ({ conversationId, content, sent: { editing, replyTo } }: Input) =>
  editing
    ? messagesApi.editMessage(conversationId, editing.id, content)
    : messagesApi.sendMessage(conversationId, {
        content,
        ...(replyTo && { reply_to_message_id: replyTo.id }),
      });

type SendingInput = {
  conversationId: string;
  /** Once it has loaded. */
  title: string | undefined;
  viewer: User;
  onSend: () => void;
};

/** The composer of a conversation: its text, and the one send or edit that may be under way. */
export function useSending({ conversationId, title, viewer, onSend }: SendingInput) {
  const client = useQueryClient();
  const { ensureGuidelinesAccepted } = useModeration();
  const [writing, change] = useDraft(writings, viewer.id, conversationId);
  const cached = () => client.getQueryData<Thread>(getConversationQueryKey(conversationId));

  function giveBack({ sent, patch }: Input, error: unknown) {
    const thread = cached();
    // Only the answer got lost.
    if (!sent.editing && thread && patch(thread) === thread) return;
    change((now) =>
      sent.editing
        ? withReturned(now, sent)
        : withFailure(now, sent, patch, errorText(error, "Failed to send")),
    );
    throw error;
  }

  const { write, isPending } = useWrite<Input>({
    name: "write-message",
    item: conversationId,
    // Seen only by somebody who has left, perhaps for another conversation. Here, the text is back.
    failureTitle: title ? `Failed to send to ${title}` : "Failed to send",
    onPress(input) {
      change(emptied);
      return showChange(input);
    },
    // Not in `onError`: even at the end of a session, the text goes back to its author's drafts.
    mutationFn: (input) => post(input).catch((error) => giveBack(input, error)),
    onSuccess(_, input) {
      keepChange(client, input);
      void refreshThread(client, conversationId);
      refreshInbox(client, viewer.id);
    },
    // It may have arrived all the same.
    onError: () => void refreshThread(client, conversationId),
  });

  return {
    writing,
    change,
    isPending,
    async send() {
      if (isPending || !writing.text.trim() || !(await ensureGuidelinesAccepted())) return;
      // The guidelines may have taken a while, and a second press may have waited for them too.
      const now = draftOf(writings, viewer.id, conversationId);
      const { editing, replyTo } = now;
      const content = now.text.trim();
      if (!content) return;
      if (editing?.content === content) return change(withoutTarget);
      const patch = editing
        ? editMessage(editing.id, content, new Date().toISOString())
        : addMessage(createPendingMessage({ conversationId, content, replyTo }, viewer), cached());
      write({ conversationId, content, sent: now, patch });
      if (!editing) onSend();
    },
  };
}
