import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import type { User } from "@/api/records/account";
import type { Message } from "@/api/records/messages";
import { messagesApi } from "@/api/registry";
import { type Sent, useComposer } from "@/kit/chat/useComposer";
import { useModeration } from "@/kit/moderation/ModerationProvider";
import { changeDraft, draftOf, withoutSent } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { useWrite } from "@/ui/useWrite";
import { refreshInbox } from "../inboxCache";
import { type Thread, threadBefore } from "../queries";
import { keepChange, lookForChange, showChange } from "./changes";
import { addMessage, createPendingMessage, editMessage, placeOf } from "./patches";
import { refreshThread } from "./writes";
import { type Writing, withoutIdleTarget, withoutTarget, withoutUnsent, writings } from "./writing";

type Input = Sent<Message, Thread>;

const fallbackError = "Failed to send";

const post = ({ conversationId, text, editing, replyTo }: Input) =>
  editing
    ? messagesApi.editMessage(conversationId, editing.id, text)
    : messagesApi.sendMessage(conversationId, {
        content: text,
        ...(replyTo && { reply_to_message_id: replyTo.id }),
      });

type SendingInput = {
  conversationId: string;
  /** As the service last told it. */
  thread: Thread | undefined;
  viewer: User;
  onSend: () => void;
};

/** The composer of a conversation: its text, and the one send or edit that may be under way. */
export function useSending({ conversationId, thread, viewer, onSend }: SendingInput) {
  const client = useQueryClient();
  const { ensureGuidelinesAccepted } = useModeration();
  const title = thread?.conversation.title;
  const messages = thread?.messages;
  // Seen only by somebody who has left, perhaps for another conversation. Here, the text is back.
  const failureTitle = title ? `${fallbackError} to ${title}` : fallbackError;

  // Before the composer gives back what was sent: that has words.
  useEffect(() => {
    changeDraft(writings, [viewer.id, conversationId], withoutIdleTarget);
  }, [viewer.id, conversationId]);

  const { writing, change, setText, sendText, ...sending } = useComposer({
    name: "write-message",
    item: conversationId,
    drafts: writings,
    author: viewer.id,
    failureTitle,
    fallbackError,
    thread,
    placeOf,
    patchOf: ({ text: content, editing, replyTo, place }) =>
      editing
        ? editMessage(editing.id, content, new Date().toISOString())
        : addMessage(createPendingMessage({ conversationId, content, replyTo }, viewer), place),
    onPress: showChange,
    mutationFn: post,
    recover: lookForChange,
    onSuccess(_: unknown, input: Input) {
      keepChange(client, input);
      void refreshThread(client, conversationId);
      refreshInbox(client, viewer.id);
    },
  });

  /** Until the thread is there, nothing would tell the text from others that say the same. */
  const reading = useWrite({
    name: "read-to-write",
    item: conversationId,
    nowOrNever: true,
    failureTitle,
    mutationFn: (_: Writing) => threadBefore(client, conversationId),
    onSuccess(known, pressed) {
      const { text, editing, replyTo } = draftOf(writings, viewer.id, conversationId);
      // What was taken back or corrected meanwhile waits for another press.
      const isThere = withoutSent(text, pressed.text) !== text;
      if (isThere && editing === pressed.editing && replyTo === pressed.replyTo)
        sendText(known, pressed);
    },
    onError: (error) => change((now) => ({ ...now, failure: errorText(error, fallbackError) })),
  });
  const isPending = sending.isPending || reading.isPending;

  const isEditing = !!writing.editing;
  useEffect(() => {
    if (!isEditing || !messages) return;
    changeDraft(writings, [viewer.id, conversationId], (now) => withoutUnsent(now, messages));
  }, [isEditing, messages, viewer.id, conversationId]);

  /** Ends the reply or the edit. */
  const callOff = () => change(withoutTarget);

  return {
    writing,
    setText,
    isPending,
    callOff,
    async send() {
      if (isPending || !writing.text.trim() || !(await ensureGuidelinesAccepted())) return;
      // The guidelines may have taken a while.
      const pressed = draftOf(writings, viewer.id, conversationId);
      const { text, editing } = pressed;
      if (editing?.content === text.trim()) return callOff();
      if (thread) sendText();
      else reading.write(pressed);
      if (!editing) onSend();
    },
  };
}
