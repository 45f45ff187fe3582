import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { getConversationQueryKey } from "@/api/messageKeys";
import type { User } from "@/api/records/account";
import type { Message } from "@/api/records/messages";
import { messagesApi } from "@/api/registry";
import { emptied, withReturned } from "@/kit/chat/writing";
import { useModeration } from "@/kit/moderation/ModerationProvider";
import { changeDraft, draftOf, useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { startWrite, useWrite } from "@/ui/useWrite";
import { refreshInbox } from "../inboxCache";
import type { Thread } from "../queries";
import { type Change, keepChange, lookForChange, showChange } from "./changes";
import { addMessage, createPendingMessage, editMessage } from "./patches";
import { refreshThread } from "./writes";
import { type Writing, withoutTarget, withoutUnsent, writings } from "./writing";

type Input = Change & { content: string; sent: Writing };

const post = ({ conversationId, content, sent: { editing, replyTo } }: Input) =>
  editing
    ? messagesApi.editMessage(conversationId, editing.id, content)
    : messagesApi.sendMessage(conversationId, {
        content,
        ...(replyTo && { reply_to_message_id: replyTo.id }),
      });

/** Without the thread from before the press, an older line with the same words could be taken for the new one. */
const cannotTell = () => Promise.reject(new Error("The thread hadn't been loaded"));

type SendingInput = {
  conversationId: string;
  /** Once it has loaded. */
  title: string | undefined;
  messages: readonly Message[] | undefined;
  viewer: User;
  onSend: () => void;
};

/** The composer of a conversation: its text, and the one send or edit that may be under way. */
export function useSending(props: SendingInput) {
  const { conversationId, title, messages, viewer, onSend } = props;
  const client = useQueryClient();
  const { ensureGuidelinesAccepted } = useModeration();
  const [writing, change] = useDraft(writings, viewer.id, conversationId);
  const cached = () => client.getQueryData<Thread>(getConversationQueryKey(conversationId));

  const sending = {
    name: "write-message",
    item: conversationId,
    // Seen only by somebody who has left, perhaps for another conversation. Here, the text is back.
    failureTitle: title ? `Failed to send to ${title}` : "Failed to send",
    onPress(input: Input) {
      change(emptied);
      return showChange(input);
    },
    mutationFn: post,
    recover: (input: Input) => (cached() ? lookForChange(input) : cannotTell),
    onSuccess(_: unknown, input: Input) {
      keepChange(client, input);
      void refreshThread(client, conversationId);
      refreshInbox(client, viewer.id);
    },
  };
  const { isPending, error, forgetError } = useWrite(sending);

  const isEditing = !!writing.editing;
  useEffect(() => {
    if (!isEditing || !messages) return;
    changeDraft(writings, [viewer.id, conversationId], (now) => withoutUnsent(now, messages));
  }, [isEditing, messages, viewer.id, conversationId]);

  function callOff() {
    forgetError();
    change(withoutTarget);
  }

  return {
    writing,
    change,
    isPending,
    error: error && errorText(error, "Failed to send"),
    /** Ends the reply or the edit. */
    callOff,
    async send() {
      if (isPending || !writing.text.trim() || !(await ensureGuidelinesAccepted())) return;
      // The guidelines may have taken a while, and a second press may have waited for them too.
      const now = draftOf(writings, viewer.id, conversationId);
      const { editing, replyTo } = now;
      const content = now.text.trim();
      if (!content) return;
      if (editing?.content === content) return callOff();
      const patch = editing
        ? editMessage(editing.id, content, new Date().toISOString())
        : addMessage(createPendingMessage({ conversationId, content, replyTo }, viewer), cached());
      const input = { conversationId, content, sent: now, patch };
      // Not in `onError`: also at the end of a session, the text goes back to its author's drafts.
      startWrite(client, sending, input)?.catch(() => change((left) => withReturned(left, now)));
      if (!editing) onSend();
    },
  };
}
