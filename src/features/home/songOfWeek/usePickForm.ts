import { useState } from "react";
import type { SongOfWeekPick } from "@/api/records/songOfWeek";
import { createDrafts, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { formOf, type PickForm } from "./pickForm";

const captions = createDrafts<string | undefined>("song-of-week", undefined);

/**
 * The form for a pick. It follows the pick until the player touches it, and then nothing but the player changes it. A
 * typed caption also outlives the sheet, until it is saved or given up.
 */
export function usePickForm(pick: SongOfWeekPick | null) {
  const { user } = useAuth();
  const [typed, keepTyped] = useDraft(captions, user?.id);
  const [touched, setTouched] = useState<PickForm>();
  const stored = formOf(pick);
  const form = touched ?? { ...stored, caption: typed ?? stored.caption };
  return {
    form,
    change(fields: Partial<PickForm>) {
      setTouched((now) => ({ ...(now ?? form), ...fields }));
      if (fields.caption !== undefined) keepTyped(() => fields.caption);
    },
    /** Leaves alone what has been typed since. */
    forget: ({ caption }: PickForm) => keepTyped((now) => (now === caption ? undefined : now)),
  };
}
