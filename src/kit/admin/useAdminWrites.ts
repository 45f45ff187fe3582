import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { refreshAll } from "@/api/cache";
import type { Look } from "@/api/lostAnswers";
import { errorText } from "@/lib/errors";
import type { SentMark } from "@/shell/useMake";
import { useWrite } from "@/ui/useWrite";

type AdminWrite<Answer> = {
  send: () => Promise<Answer>;
  /** For whatever gives somebody something, from `useSentMark`: whether it was sent is kept with its draft. */
  sentMark?: SentMark;
  /** What is sent, for whatever has a `recover`: after a lost answer the same press looks for it before it sends again. */
  what?: unknown;
  /** For whatever must not be done twice; see `useWrite`. Called at the press. */
  recover?: () => Look<Answer>;
  /** What the banner says then. */
  done?: string | ((answer: Answer) => string);
  /** For failures without words of their own. */
  failed?: string;
  /** Shows the answer at once. Everything else is read anew. */
  onSuccess?: (answer: Answer) => void;
};

/** How a press has ended, for the banner. */
export type Ending = { message?: string; error?: string };

// Each press has an answer of its own kind, of which only its own functions know.
type AnyWrite = AdminWrite<never>;

/**
 * The writes of a panel: one at a time, with one banner that tells how the last one ended. What a panel couldn't load is
 * told above its list instead, so that neither hides the other. Forms are `useForm`.
 */
export function useAdminWrites(panel: string) {
  const client = useQueryClient();
  const [told, setTold] = useState<Ending>({});
  const { write, isPending, error, input, forgetError } = useWrite<AnyWrite, never>({
    name: `admin-${panel}`,
    failureTitle: ({ failed = "That didn’t work" }) => failed,
    nowOrNever: true,
    mutationFn({ send, sentMark }) {
      sentMark?.begin();
      return send();
    },
    recover: ({ recover }) => recover?.(),
    identity: ({ what }) => what,
    onError: (error, { sentMark }) => sentMark?.end(error),
    onSuccess(answer, { onSuccess, sentMark }) {
      sentMark?.end();
      onSuccess?.(answer);
      refreshAll(client);
    },
  });
  const tell = (outcome: Ending) => {
    setTold(outcome);
    forgetError();
  };
  return {
    busy: isPending,
    /** Puts something else into the banner: why nothing was sent, or how a form has ended. */
    tell,
    run<Answer>(job: AdminWrite<Answer>, onDone?: (answer: Answer) => void) {
      setTold({});
      write(job as unknown as AnyWrite, (answer) => {
        const { done } = job;
        setTold({ message: typeof done === "function" ? done(answer) : done });
        onDone?.(answer);
      });
    },
    /** For `AdminFeedback`. */
    banner: {
      error: told.error ?? (error && errorText(error, input?.failed ?? "Try again.")),
      message: told.message,
      onDismiss: () => tell({}),
    },
  };
}

export type AdminWrites = ReturnType<typeof useAdminWrites>;
