/*
 * Stacks a card for each phase and joins the cards with short coloured strokes, on which a tag
 * tells who advances. Each stroke takes the colour of the phase above it, as the stretch belongs
 * to the phase that is left behind.
 */
import { StyleSheet, View } from "react-native";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import type { DiagramPlayer } from "./diagrams/PlayerNode";
import { type DisplayPhase, getAdvancementLabel } from "./displayPhases";
import { useFormatColor } from "./formatColors";
import { PosterPhaseCard } from "./PosterPhaseCard";
import { PosterTag } from "./PosterTag";

type PhaseRoadProps = { phases: readonly DisplayPhase[]; players: readonly DiagramPlayer[] };

/** The phases from the first to the last, and who gets from one to the next. */
export const PhaseRoad = ({ phases, players }: PhaseRoadProps) => (
  <Column>
    {phases.map((phase, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a phase is known by its place
      <Column key={index} align="center">
        <PosterPhaseCard phase={phase} place={index + 1} total={phases.length} players={players} />
        <WayOn phase={phase} isLast={index === phases.length - 1} />
      </Column>
    ))}
  </Column>
);

/**
 * With an advancement label there is a stroke, the tag and, unless the phase is last, a second
 * stroke. Without one there is a single stroke between cards, and nothing after the last.
 */
function WayOn({ phase, isLast }: { phase: DisplayPhase; isLast: boolean }) {
  const { accent } = useFormatColor(phase.format);
  const advancement = getAdvancementLabel(phase);
  // One element, placed up to twice below.
  const road = <View style={[styles.road, { backgroundColor: accent }]} />;
  return (
    <>
      {(advancement || !isLast) && road}
      {advancement && <PosterTag color="emerald">{`→ ${advancement}`}</PosterTag>}
      {advancement && !isLast && road}
    </>
  );
}

const styles = StyleSheet.create({ road: { width: 4, height: space.l, opacity: 0.5 } });
