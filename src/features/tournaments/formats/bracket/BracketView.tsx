/*
 * Shows a knockout phase as one row of columns, after sorting out the matches that belong
 * elsewhere.
 */
import { buildPlayerMap, isGauntlet } from "@/kit/tournament/matchFacts";
import type { FormatViewProps } from "../formatViewProps";
import { BracketColumns } from "./BracketColumns";
import { bracketOf, columnsOf } from "./bracket";

/** Whoever loses is out. */
export function BracketView({ matches, players, empty, ...open }: FormatViewProps) {
  const main = matches.filter(
    (match) => ["", "winners"].includes(bracketOf(match)) && !isGauntlet(match),
  );
  const thirdPlace = matches.filter((match) => bracketOf(match) === "third_place");
  if (!main.length) return empty;
  const columns = columnsOf(main);
  // Added after columnsOf has run, as it would otherwise mix these matches into the rounds. With
  // no such match there is no empty column.
  if (thirdPlace.length > 0) {
    columns.push({ label: "3rd place", isFinal: false, matches: thirdPlace });
  }
  return <BracketColumns columns={columns} players={buildPlayerMap(players)} {...open} />;
}
