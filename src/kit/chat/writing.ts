import { withoutSent } from "@/lib/drafts";
import { cutText } from "@/lib/labels";
import type { Place } from "./addPending";

/** What somebody says. */
export type Words<Message = never> = {
  text: string;
  /** Never both: a reply, or an edit of the viewer's own message. */
  replyTo?: Message;
  editing?: Message;
  /** What had been typed before an edit began, or doesn't fit. It comes back when the field is free again. */
  aside?: string;
};

/** A text that has been sent, and how it is told from others that say the same. */
export type Pressed<Message = never> = Words<Message> & { place: Place };

/** What stands in a conversation's composer. */
export type Writing<Message = never> = Words<Message> & {
  /** Why the text has come back. */
  failure?: string;
  /** What has come back, but may have arrived. */
  lost?: Pressed<Message>;
};

export const joinTexts = (...texts: (string | undefined)[]) =>
  texts
    .map((text) => text?.trim())
    .filter(Boolean)
    .join(" ");

/** The longest text that the service takes between players. */
export const maxLetters = 4_000;

/** What is too long for one message waits for the next one. */
export function fitting(text: string, most = maxLetters): Writing {
  if (text.length <= most) return { text };
  const first = cutText(text, most).replace(/\s\S*$/, "");
  return { text: first, aside: text.slice(first.length).trim() };
}

/** The composer once its text has been sent. */
export const emptied = ({ aside = "" }: Writing<unknown>, most = maxLetters) =>
  fitting(aside, most);

/** The composer as typed on. What was set aside comes back to a field that has been cleared. */
export const withText = <Message>(
  now: Writing<Message>,
  text: string,
  most = maxLetters,
): Writing<Message> =>
  text || now.editing ? { ...now, text } : { ...emptied(now, most), replyTo: now.replyTo };

/**
 * Gives back what could not be sent. What has been typed since follows it, or waits if it would become a part of the reply
 * or edit.
 */
export function withReturned<Message>(
  now: Writing<Message>,
  sent: Words<Message>,
  most = maxLetters,
): Writing<Message> {
  const isUntouched = now.text === emptied(sent, most).text && !now.replyTo && !now.editing;
  if (isUntouched) return sent;
  if (!now.editing && (sent.replyTo || sent.editing)) {
    return { ...sent, aside: joinTexts(now.text, now.aside) };
  }
  const text = joinTexts(sent.text, now.text);
  return now.editing || text.length > most
    ? { ...now, aside: joinTexts(sent.text, now.aside) }
    : { ...now, text };
}

/** The composer once what stands there has been sent. What has been changed or typed on since stays. */
export function withoutWords<Message extends { id: string }>(
  { failure: _, lost: __, ...now }: Writing<Message>,
  sent: Words<Message>,
  most = maxLetters,
): Writing<Message> {
  const strip = (text = "") => withoutSent(text, sent.text);
  // An edit is of another message, or says more than it did.
  const isOther = now.editing && (now.editing.id !== sent.editing?.id || now.text !== sent.text);
  const text = isOther ? now.text : strip(now.text);
  if (text === now.text) return { ...now, aside: strip(now.aside) };
  if (!text) return emptied(now, most);
  // What follows a reply isn't one.
  return { ...now, text, replyTo: now.replyTo?.id === sent.replyTo?.id ? undefined : now.replyTo };
}
