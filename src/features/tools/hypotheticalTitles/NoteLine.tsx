import { Outcome } from "@/ui/Outcome";
import { Txt } from "@/ui/Txt";
import type { RefreshNote } from "./figures";

/** How the last refresh went. */
export function NoteLine({ note }: { note: RefreshNote | undefined }) {
  if (!note) return null;
  const isError = note.tone === "bad";
  return (
    <Outcome isError={isError} spoken={note.text}>
      <Txt kind="small" weight="600" color={isError ? "danger" : "accent"}>
        {note.text}
      </Txt>
    </Outcome>
  );
}
