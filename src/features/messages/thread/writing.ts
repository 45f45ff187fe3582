import type { Message } from "@/api/records/messages";
import { createDrafts } from "@/lib/drafts";
import { cutText } from "@/lib/labels";

/** What stands in a conversation's composer. */
export type Writing = {
  text: string;
  /** Never both: a reply, or an edit of the viewer's own message. */
  replyTo?: Message;
  editing?: Message;
  /** What had been typed before an edit began. It comes back when the field is free again. */
  aside?: string;
};

/** By user and conversation. */
export const writings = createDrafts<Writing>("message", { text: "" });

const join = (...texts: (string | undefined)[]) =>
  texts
    .map((text) => text?.trim())
    .filter(Boolean)
    .join(" ");

/** The longest text that the service takes. */
export const maxLetters = 4_000;

/** What is too long for one message waits for the next one. */
function fitting(text: string): Writing {
  if (text.length <= maxLetters) return { text };
  const first = cutText(text, maxLetters).replace(/\s\S*$/, "");
  return { text: first, aside: text.slice(first.length).trim() };
}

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
  aside: now.editing ? now.aside : join(now.text, now.aside),
});

/** The composer once its text has been sent. */
export const emptied = ({ aside = "" }: Writing): Writing => fitting(aside);

/** The composer once its reply or edit has been called off. */
export const withoutTarget = (now: Writing): Writing =>
  now.editing || !now.text ? emptied(now) : { ...now, replyTo: undefined };

/** Gives back what could not be sent. What has been typed since stays, and so does what it is about. */
export function withReturned(now: Writing, sent: Writing): Writing {
  const isUntouched = now.text === emptied(sent).text && !now.replyTo && !now.editing;
  if (isUntouched) return sent;
  const text = join(sent.text, now.text);
  return now.editing || text.length > maxLetters
    ? { ...now, aside: join(sent.text, now.aside) }
    : { ...now, text };
}

/** The composer once the message that is being edited has been unsent. Changed words stay, as a new message. */
export function withoutUnsent(now: Writing, messages: readonly Message[]): Writing {
  const { editing, text, aside } = now;
  const isUnsent = messages.some(({ id, is_unsent }) => is_unsent && id === editing?.id);
  if (!editing || !isUnsent) return now;
  return text.trim() === editing.content?.trim() ? emptied(now) : fitting(join(text, aside));
}
