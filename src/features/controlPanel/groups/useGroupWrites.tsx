import { useState } from "react";
import type { Id } from "@/api/address";
import { isAnswerLost } from "@/api/lostAnswers";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";

type Card = "editor" | "list" | "permissions" | "members" | "notice" | "popup" | "badges";

/**
 * The panel is long: its one banner stands in the card where something was pressed last, and in the list of groups if
 * another one was chosen before the answer came.
 */
export function useGroupWrites(group: Id | undefined) {
  const { busy, run, tell, banner } = useAdminWrites("groups");
  const [pressed, setPressed] = useState<{ card: Card; group?: Id }>({ card: "editor" });
  const isHere = pressed.card === "editor" || pressed.group === group;
  const place = isHere ? pressed.card : "list";
  return {
    busy,
    dismiss: banner.onDismiss,
    in: (card: Card) => ({
      run: ((job, onDone) => {
        setPressed({ card, group });
        run(job, onDone);
      }) as typeof run,
      /** Says why nothing is sent. */
      refuse(sentence: string) {
        setPressed({ card, group });
        tell({ error: sentence });
      },
      feedback: place === card && <AdminFeedback {...banner} />,
    }),
  };
}

export type GroupWrites = ReturnType<typeof useGroupWrites>;

/** For messages to a whole group: nothing tells later whether they have gone out. */
export const orMaybeSent = <Answer,>(sending: Promise<Answer>) =>
  sending.catch((failure) => {
    throw isAnswerLost(failure) ? new Error("It may have been sent.") : failure;
  });
