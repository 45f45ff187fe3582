import { Outcome } from "@/ui/Outcome";
import { Txt } from "@/ui/Txt";
import type { Phoenix1Refresh } from "./useRefreshPhoenix1";

/** How the last refresh went. */
export function NoteLine({ note, busy }: Pick<Phoenix1Refresh, "note" | "busy">) {
  if (!note) return null;
  const isError = note.tone === "bad";
  return (
    // The next one is said although it may be the same.
    <Outcome isError={isError} stay={busy} spoken={busy ? "" : note.text}>
      <Txt kind="small" weight="600" color={isError ? "danger" : "accent"}>
        {note.text}
      </Txt>
    </Outcome>
  );
}
