import { withoutSent } from "@/lib/drafts";
import { cutText } from "@/lib/labels";

/** What stands in a conversation's composer. */
export type Writing<Message = never> = {
  text: string;
  /** Never both: a reply, or an edit of the viewer's own message. */
  replyTo?: Message;
  editing?: Message;
  /** What had been typed before an edit began, or doesn't fit. It comes back when the field is free again. */
  aside?: string;
  /** What has come back after a failure, though it may have arrived. */
  returned?: Pressed<unknown> & { text: string };
};

/** A message at its press, and what tells it from others that say the same. Plain data, for the draft. */
export type Pressed<Message> = {
  message: Message;
  /** How many of them stood in the thread. */
  alike: number;
  /** If the thread hadn't been loaded, only the time tells them. */
  since: number;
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

/** Gives back what could not be sent. What has been typed since stays, and so does what it is about. */
export function withReturned<Message>(
  now: Writing<Message>,
  sent: Writing<Message>,
  most = maxLetters,
): Writing<Message> {
  const isUntouched = now.text === emptied(sent, most).text && !now.replyTo && !now.editing;
  if (isUntouched) return sent;
  const text = joinTexts(sent.text, now.text);
  return now.editing || text.length > most
    ? { ...now, aside: joinTexts(sent.text, now.aside) }
    : { ...now, text };
}

/** The composer once what had come back turns out to have been sent. What has been changed or typed on since stays. */
export function withoutReturned<Message>(
  { returned, ...now }: Writing<Message>,
  most = maxLetters,
): Writing<Message> {
  if (!returned) return now;
  const strip = (text = "") => withoutSent(text, returned.text);
  // An edit is of another message, or says more than it did.
  const isOther = now.editing && now.text !== returned.text;
  const text = isOther ? now.text : strip(now.text);
  if (text === now.text) return { ...now, aside: strip(now.aside) };
  return text ? { ...now, text } : emptied(now, most);
}
