/*
 * Splits the matches of a phase by bracket and stacks a titled section for each one that has any.
 * Each section gets columns of its own, while the player map and the press handlers are shared.
 */
import { buildPlayerMap } from "@/kit/tournament/matchFacts";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import type { FormatViewProps } from "../formatViewProps";
import { BracketColumns } from "./BracketColumns";
import { bracketOf, columnsOf } from "./bracket";

/**
 * Sections appear in this order. The keys are compared with the lowercased result of bracketOf, so
 * they must stay lowercase.
 */
const brackets = [
  { key: "winners", title: "WINNERS BRACKET", color: "textMuted" },
  { key: "losers", title: "LOSERS BRACKET", color: "textMuted" },
  { key: "grand_finals", title: "GRAND FINALS", color: "gold" },
] as const;

/** Whoever loses once goes on in the losers bracket, whose winner meets that of the other one. */
export function DoubleElimBracketView({ matches, players, empty, ...open }: FormatViewProps) {
  // columnsOf runs once per bracket, so rounds are counted within it and not across the phase.
  const blocks = brackets
    .map((bracket) => ({
      ...bracket,
      columns: columnsOf(matches.filter((match) => bracketOf(match) === bracket.key)),
    }))
    .filter(({ columns }) => columns.length > 0);
  if (!blocks.length) return empty;
  const playerMap = buildPlayerMap(players);
  return (
    <Column gap="l">
      {blocks.map(({ key, title, color, columns }) => (
        <Section key={key} title={title} color={color}>
          <BracketColumns columns={columns} players={playerMap} {...open} />
        </Section>
      ))}
    </Column>
  );
}
