import { Pill } from "@/ui/Pill";
import { tournamentStatusColor, tournamentStatusLabel } from "./status";

type StatusPillProps = {
  /** The tournament's status word. */
  phase: string | null | undefined;
  /** In place of the status in words. */
  label?: string;
  /** Adds a dot: it goes on at this moment. */
  live?: boolean;
};

export function StatusPill({ phase, label, live }: StatusPillProps) {
  const { bg, text, border } = tournamentStatusColor(phase);
  return (
    <Pill color={text} fill={bg} border={border}>
      {`${live ? "● " : ""}${label || tournamentStatusLabel(phase)}`}
    </Pill>
  );
}
