import { watchSessions } from "@/api/session";
import { errorText } from "@/lib/errors";
import { createStore } from "@/lib/store";
import { watchAppFocus } from "@/platform/appFocus";
import { notifyFailure } from "@/ui/dialogs";

type Feedback = {
  tone: "success" | "error";
  text: string;
  /** When it arrived. The same words again are another result. */
  at: number;
};

/** The last result of the section's writes. They may outlive the page that began them. */
export const feedback = createStore<Feedback | undefined>(undefined);

let isShown = false;

export const tell = (tone: Feedback["tone"], text: string) =>
  feedback.set(() => ({ tone, text, at: Date.now() }));

/** Drops what no longer holds, if it still stands there. */
export const takeBack = (text: string) =>
  feedback.set((now) => (now?.text === text ? undefined : now));

/** For a missing access: whoever comes back to the app may have granted it in the phone's settings. */
export function takeBackOnReturn(text: string) {
  const stop = watchAppFocus((inFront) => {
    if (!inFront) return;
    stop();
    takeBack(text);
  });
}

/** In the section, or in a notice to whoever has left it. */
export function tellFailure(error: Error, fallback: string) {
  if (isShown) tell("error", errorText(error, fallback));
  else notifyFailure(fallback, error);
}

const forgetFeedback = () => feedback.set(() => undefined);
watchSessions(forgetFeedback);

/** As long as the section is on screen. */
export function showFeedback() {
  isShown = true;
  return () => {
    isShown = false;
    forgetFeedback();
  };
}
