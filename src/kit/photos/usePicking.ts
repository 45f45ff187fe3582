import { useState } from "react";
import { notifyFailure } from "@/ui/dialogs";

/**
 * For what is sent with a photo chosen here. A phone still reads it long after its picker has closed: sent meanwhile, a form
 * would go without it.
 */
export function usePicking(failureTitle = "Could not choose a photo") {
  const [isPicking, setPicking] = useState(false);
  return {
    isPicking,
    pick(choose: () => Promise<void>) {
      if (isPicking) return;
      setPicking(true);
      void choose()
        .catch((failure) => notifyFailure(failureTitle, failure))
        .finally(() => setPicking(false));
    },
  };
}

export type Picking = ReturnType<typeof usePicking>;
