/*
 * Lists a tournament's phases and lets them be added, ordered, edited and opened. The phases
 * belong to the parent: each change makes a new array and passes it to onChange, and the given one
 * is never altered. Only the open card and the sheet for adding are state here. The open card is
 * remembered by key, so it stays open when it moves.
 */
import { useState } from "react";
import { Button } from "@/ui/Button";
import { SectionHeading } from "@/ui/Card";
import { OptionSheet } from "@/ui/OptionSheet";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { PhaseCard } from "./PhaseCard";
import { freshPhaseDraft, type PhaseDraft } from "./phaseDraft";
import { formats } from "./phaseSettings";

type PhaseListProps = {
  phases: readonly PhaseDraft[];
  onChange: (phases: readonly PhaseDraft[]) => void;
  /**
   * Removing is left to the parent, which gets the phase itself. Nothing is taken out of the list
   * here.
   */
  onRemove: (phase: PhaseDraft) => void;
};

/** The phases in the order in which they are played. One at a time is open. */
export function PhaseList({ phases, onChange, onRemove }: PhaseListProps) {
  // Read at the first render only. Without phases it is undefined, and no card is open.
  const [openKey, setOpenKey] = useState(phases[0]?._key);
  const [isAdding, setAdding] = useState(false);

  const add = (format: string) => {
    // Kept in a variable because the same key has to go into the list and into the open state.
    // Setting it closes whichever card was open.
    const phase = freshPhaseDraft(format);
    onChange([...phases, phase]);
    setOpenKey(phase._key);
  };
  /** Swaps a phase with the one after it. */
  const swap = (index: number) =>
    onChange(phases.toSpliced(index, 2, ...phases.slice(index, index + 2).reverse()));

  // Moving up is a swap that starts one place earlier: in A, B, C, moving C up calls swap(1),
  // which turns B, C round and gives A, C, B. The first and last cards get no handler, so swap
  // always finds two phases.
  return (
    <Column gap="s">
      <SectionHeading
        eyebrow="STAGES"
        title={`Phases (${phases.length})`}
        description="Run multiple formats back-to-back. The order is how the bracket flows."
        right={<Button small variant="quiet" label="+ Phase" onPress={() => setAdding(true)} />}
      />
      {!phases.length && (
        <Txt kind="small" color="textMuted">
          No phases yet. Tap “+ Phase” to add one.
        </Txt>
      )}
      {phases.map((phase, index) => (
        <PhaseCard
          key={phase._key}
          phase={phase}
          position={index + 1}
          open={phase._key === openKey}
          onToggle={(open) => setOpenKey(open ? phase._key : undefined)}
          onMoveUp={index > 0 ? () => swap(index - 1) : undefined}
          onMoveDown={index < phases.length - 1 ? () => swap(index) : undefined}
          onRemove={() => onRemove(phase)}
          onChange={(part) => onChange(phases.with(index, { ...phase, ...part }))}
        />
      ))}
      {isAdding && (
        <OptionSheet
          title="Add a phase"
          options={formats}
          value={null}
          onChange={add}
          onClose={() => setAdding(false)}
        />
      )}
    </Column>
  );
}
