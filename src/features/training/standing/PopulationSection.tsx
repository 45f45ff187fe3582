/*
 * Shows a mode's population figures as stat tiles, three to a row. Each figure's topic is split
 * off to serve as the tile's key and as the argument of onHelp, so topics must differ within one
 * population.
 */
import type { ModePopulation } from "@/api/records/training";
import { Section } from "@/ui/Section";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import type { HelpTopic } from "../help/trainingHelp";
import { standingFigures } from "./standingFigures";

type PopulationSectionProps = {
  population: ModePopulation;
  onHelp: (topic: HelpTopic) => void;
};

/** Where a player stands among all others of a mode. */
export function PopulationSection({ population, onHelp }: PopulationSectionProps) {
  const figures = standingFigures(population);
  // Without figures the title goes too, rather than standing over an empty grid.
  if (!figures.length) return null;
  return (
    <Section title="HOW YOU STACK UP">
      <StatGrid>
        {figures.map(({ topic, ...figure }) => (
          <StatTile key={topic} {...figure} perRow={3} onHelp={() => onHelp(topic)} />
        ))}
      </StatGrid>
    </Section>
  );
}
