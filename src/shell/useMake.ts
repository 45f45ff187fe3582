import type { Id } from "@/api/address";
import { NotSent, Unconfirmed, unanswered } from "@/api/lostAnswers";
import { createDrafts, useDraft } from "@/lib/drafts";
import { useWrite } from "@/ui/useWrite";
import { useAuth } from "./session";

const marks = createDrafts("unanswered", false);

/** Keeps with a draft whether it was sent and not answered, for a form that a panel's own writes send. */
export function useSending(form: string) {
  const [isSent, mark] = useDraft(marks, useAuth().user?.id, form);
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

export type Sending = ReturnType<typeof useSending>;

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
  const sending = useSending(`${name} ${item}`);
  const writing = useWrite<Input, Answer>({
    ...options,
    mutationFn(input) {
      // Not at the press: offline, it waits, and ends with the app.
      if (isNew(input)) sending.begin();
      return mutationFn(input);
    },
    onSuccess(answer, input) {
      sending.end();
      onSuccess?.(answer, input);
    },
    onError(error, input) {
      sending.end(error);
      onError?.(error, input);
    },
  });
  const { isPending } = writing;
  const error = writing.error ?? (isPending ? undefined : sending.error);
  /** A letter ends what `error` tells of earlier, but not what is on its way or has just failed, unless no text is left. */
  const edited = (isEmpty = false) => {
    if (isEmpty || !(isPending || writing.isUnconfirmed)) sending.forget();
  };
  return {
    ...writing,
    error,
    isUnconfirmed: error instanceof Unconfirmed,
    /** For whoever presses something else: it is still told that this was sent. */
    hideError: writing.forgetError,
    forgetError() {
      sending.forget();
      writing.forgetError();
    },
    edited,
    editing:
      <Change>(change: (to: Change) => void) =>
      (to: Change) => {
        edited(to === "");
        writing.editing(change)(to);
      },
  };
}
