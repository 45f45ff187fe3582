/*
 * Offers two rows of choices that both write to the filter's rebalance: the upper row its
 * direction, the lower a pair of levels. Both spread the present rebalance into the change, so a
 * choice in one row survives a tap in the other.
 */
import { Section } from "@/ui/Section";
import { Choices } from "./Choices";
import type { ControlProps } from "./controls";
import { hasMove, moveLabel, offeredMoves, toggleMove } from "./filterChoices";

const directions = { "got harder": "up", "got easier": "down" } as const;

/** How a chart's level has changed from one version of the game to the next. */
export function LevelMoveSection({ filter, options, patch }: ControlProps) {
  const { mode, rebalance } = filter;
  return (
    <Section title="LEVEL MOVE" color="textMuted">
      <Choices
        choices={Object.entries(directions).map(([label, direction]) => {
          const active = rebalance?.direction === direction;
          // A second tap on the active direction stores "any" and leaves the chosen levels in
          // place.
          const next = active ? ("any" as const) : direction;
          return {
            label,
            active,
            onPress: () => patch({ rebalance: { ...rebalance, direction: next } }),
          };
        })}
      />
      <Choices
        choices={offeredMoves(options, mode).map((move) => ({
          label: moveLabel(move),
          active: hasMove(filter, move),
          onPress: () => patch(toggleMove(filter, move)),
        }))}
      />
    </Section>
  );
}
