import { isAnswerLost, Unconfirmed } from "@/api/lostAnswers";

export type Slide = { title: string; content: string };

/** What is sent: no slide without any text. */
export const popupSlides = (slides: readonly Slide[]) =>
  slides
    .map(({ title, content }) => ({ title: title.trim(), content: content.trim() }))
    .filter(({ title, content }) => title || content);

class MaybeSent extends Unconfirmed {
  override message = "It may have been sent.";
}

/** For messages to a whole group: nothing tells later whether they have gone out. */
export const orMaybeSent = <Answer>(sending: Promise<Answer>) =>
  sending.catch((failure) => {
    throw isAnswerLost(failure) ? new MaybeSent() : failure;
  });
