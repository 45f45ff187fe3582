import { watchSessions } from "@/api/session";
import { createStore } from "@/lib/store";

type Feedback = {
  tone: "success" | "error";
  text: string;
  /** When it arrived. The same words again are another result. */
  at: number;
};

/** The last result of the section's writes. They may outlive the page that began them. */
export const feedback = createStore<Feedback | undefined>(undefined);

export const tell = (tone: Feedback["tone"], text: string) =>
  feedback.set(() => ({ tone, text, at: Date.now() }));

export const forgetFeedback = () => feedback.set(() => undefined);
watchSessions(forgetFeedback);
