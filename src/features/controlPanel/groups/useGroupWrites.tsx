import { useIsMutating } from "@tanstack/react-query";
import { useState } from "react";
import type { Id } from "@/api/address";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";

type Card = "editor" | "list" | "permissions" | "members" | "notice" | "popup" | "badges";

/**
 * The panel sends one thing at a time, its forms included. As it is long, its one banner stands in the card where
 * something was pressed last, and in the list of groups if another one was chosen before the answer came.
 */
export function useGroupWrites(group: Id | undefined) {
  const { run, tell, banner } = useAdminWrites("groups");
  const [pressed, setPressed] = useState<{ card: Card; group?: Id }>({ card: "editor" });
  const isHere = pressed.card === "editor" || pressed.group === group;
  const place = isHere ? pressed.card : "list";
  const busy =
    useIsMutating({
      predicate: ({ options }) => String(options.mutationKey?.[0]).startsWith("admin-groups"),
    }) > 0;
  return {
    busy,
    dismiss: banner.onDismiss,
    in: (card: Card) => ({
      busy,
      run: ((job, onDone) => {
        setPressed({ card, group });
        run(job, onDone);
      }) as typeof run,
      tell: ((outcome) => {
        setPressed({ card, group });
        tell(outcome);
      }) as typeof tell,
      feedback: place === card && <AdminFeedback {...banner} />,
    }),
  };
}

export type GroupWrites = ReturnType<typeof useGroupWrites>;
