import { cutText } from "@/lib/labels";

/** What stands in a conversation's composer. */
export type Writing<Message = never> = {
  text: string;
  /** Never both: a reply, or an edit of the viewer's own message. */
  replyTo?: Message;
  editing?: Message;
  /** What had been typed before an edit began, or doesn't fit. It comes back when the field is free again. */
  aside?: string;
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
