import type { ModePopulation } from "@/api/records/training";
import { Section } from "@/ui/Section";
import { StatGrid } from "@/ui/StatGrid";
import { HelpTile } from "../help/HelpTile";
import type { HelpTopic } from "../help/trainingHelp";
import { standingFigures } from "./standingFigures";

type PopulationSectionProps = {
  population: ModePopulation;
  onHelp: (topic: HelpTopic) => void;
};

/** Where a player stands among all others of a mode. */
export function PopulationSection({ population, onHelp }: PopulationSectionProps) {
  const figures = standingFigures(population);
  if (!figures.length) return null;
  return (
    <Section title="HOW YOU STACK UP">
      <StatGrid>
        {figures.map((figure) => (
          <HelpTile key={figure.topic} {...figure} perRow={3} onHelp={onHelp} />
        ))}
      </StatGrid>
    </Section>
  );
}
