/*
 * Tells how old the last sync is, measured against useNow's time, and asks for a refresh.
 */
import { Notice } from "@/ui/states";
import { useNow } from "@/ui/ticker";
import { fmtSyncedAt } from "./syncedAt";

/** Warns that the figures aren't current. */
export function StaleSync({ at }: { at: string | null | undefined }) {
  const age = fmtSyncedAt(at, useNow());
  return (
    <Notice
      tone="warning"
      stay
      text={`Last sync was ${age} — pull to refresh, or sync again from Account.`}
    />
  );
}
