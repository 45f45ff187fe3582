import type { Id } from "@/api/address";
import { NotSent, Unconfirmed, unanswered } from "@/api/lostAnswers";
import { sentMarks, useDraft } from "@/lib/drafts";
import { useWrite } from "@/ui/useWrite";
import { useAuth } from "./session";

/** Keeps with a draft whether it was sent and not answered, for a form that a panel's own writes send. */
export function useSentMark(form: string) {
  const [isSent, mark] = useDraft(sentMarks, useAuth().user?.id, form);
  return {
    error: isSent ? unanswered : undefined,
    begin: () => mark(true),
    end(error?: Error) {
      // A press that has sent nothing says nothing about the one before.
      if (!(error instanceof Unconfirmed)) mark(error instanceof NotSent && isSent);
    },
    forget: () => mark(false),
  };
}

export type SentMark = ReturnType<typeof useSentMark>;

type MakeOptions<Input, Answer> = Parameters<typeof useWrite<Input, Answer>>[0] & {
  item?: Id;
  /** For a hook that also sends other things, or what nobody has typed: then no text comes back. */
  isNew?: (input: Input) => boolean;
};

/**
 * `useWrite` for drafts of something new. Their text is back when the app is opened again, and whoever took it for unsent
 * would send it twice: `error` then says so, until somebody types or presses.
 */
export function useMake<Input = void, Answer = unknown>(options: MakeOptions<Input, Answer>) {
  const { name, item = "", isNew = () => true, mutationFn, onSuccess, onError } = options;
  const sentMark = useSentMark(`${name} ${item}`);
  const writing = useWrite<Input, Answer>({
    ...options,
    mutationFn(input) {
      // Not at the press: offline, it waits, and ends with the app.
      if (isNew(input)) sentMark.begin();
      return mutationFn(input);
    },
    onSuccess(answer, input) {
      sentMark.end();
      onSuccess?.(answer, input);
    },
    onError(error, input) {
      sentMark.end(error);
      onError?.(error, input);
    },
  });
  const { isPending } = writing;
  const error = writing.error ?? (isPending ? undefined : sentMark.error);
  /** What stands there now was never sent, unless a press is on its way. */
  const edited = () => {
    if (!isPending || writing.isWaiting) sentMark.forget();
  };
  return {
    ...writing,
    error,
    isUnconfirmed: error instanceof Unconfirmed,
    /** For whoever presses something else: it is still told that this was sent. */
    hideError: writing.forgetError,
    forgetError() {
      sentMark.forget();
      writing.forgetError();
    },
    edited,
    /** For `onChangeText`. */
    editing:
      <Change>(change: (to: Change) => void) =>
      (to: Change) => {
        edited();
        if (to === "") writing.forgetPress();
        change(to);
      },
  };
}
