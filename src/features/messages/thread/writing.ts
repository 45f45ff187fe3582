import type { Message } from "@/api/records/messages";
import { emptied, fitting, joinTexts, type Writing as WritingAbout } from "@/kit/chat/writing";
import { createDrafts } from "@/lib/drafts";

export type Writing = WritingAbout<Message>;

/** By user and conversation. */
export const writings = createDrafts<Writing>("message", { text: "" });

export const startReply = (now: Writing, replyTo: Message): Writing => ({
  ...now,
  editing: undefined,
  replyTo,
});

export const startEdit = (now: Writing, editing: Message): Writing => ({
  ...now,
  text: editing.content ?? "",
  replyTo: undefined,
  editing,
  aside: now.editing ? now.aside : joinTexts(now.text, now.aside),
});

/** The composer once its reply or edit has been called off. */
export const withoutTarget = (now: Writing): Writing =>
  now.editing || !now.text ? emptied(now) : { ...now, replyTo: undefined };

/** The composer as it is found later: a reply or edit without words of its own would take the next ones for them. */
export function withoutIdleTarget(now: Writing): Writing {
  const words = now.text.trim();
  const isIdle = !words || words === now.editing?.content?.trim();
  return isIdle && !now.lost ? withoutTarget(now) : now;
}

/** The composer once the message that is being edited has been unsent. Changed words stay, as a new message. */
export function withoutUnsent(now: Writing, messages: readonly Message[]): Writing {
  const { editing, text, aside } = now;
  const isUnsent = messages.some(({ id, is_unsent }) => is_unsent && id === editing?.id);
  if (!editing || !isUnsent) return now;
  return text.trim() === editing.content?.trim() ? emptied(now) : fitting(joinTexts(text, aside));
}
