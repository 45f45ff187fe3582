/*
 * Joins the outcomes of admin writes and those a form reports through `tell` in one banner, where
 * each new outcome first clears the older ones.
 */
import { useState } from "react";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";

type Outcome = { message?: string; error?: string };

/** `useAdminWrites` for panels with forms, which tell how they ended in the same banner. */
export function usePanelWrites(panel: string) {
  const { busy, run, banner } = useAdminWrites(panel);
  const [told, setTold] = useState<Outcome>({});
  const tell = (outcome: Outcome) => {
    banner.onDismiss();
    setTold(outcome);
  };
  return {
    busy,
    tell,
    run: ((job, onDone) => {
      // What was told outranks the banner of the writes, so an old message left here would hide
      // the new result.
      setTold({});
      run(job, onDone);
    }) as typeof run,
    banner: {
      error: told.error || banner.error,
      message: told.message || banner.message,
      onDismiss: () => tell({}),
    },
  };
}

export type PanelWrites = ReturnType<typeof usePanelWrites>;
