import { startTransition, useState } from "react";
import type { DayPlayRow } from "@/api/records/trainingPlans";
import { Button } from "@/ui/Button";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { PlayRow } from "./PlayRow";

const short = 10;

/** The plays of a day, at first only some of them. */
export function PlayList({ plays }: { plays: readonly DayPlayRow[] }) {
  const [isOpen, setOpen] = useState(false);
  if (!plays.length) return null;
  return (
    <Column gap="s">
      {(isOpen ? plays : plays.slice(0, short)).map((play) => (
        <QuietBoundary key={String(play.id)}>
          <PlayRow play={play} />
        </QuietBoundary>
      ))}
      {plays.length > short && (
        <Button
          variant="text"
          label={isOpen ? "Show fewer" : `Show all ${plays.length}`}
          // A long list takes a slow phone a while, and mustn't hold it up.
          onPress={() => startTransition(() => setOpen(!isOpen))}
        />
      )}
    </Column>
  );
}
