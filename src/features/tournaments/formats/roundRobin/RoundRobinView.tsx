/*
 * Switches a round robin between the matches of one round and a crosstable of them all. The mode
 * and the chosen round are state of this view, so the round is kept while the crosstable is shown.
 * The list gets only the matches of that round, while the crosstable gets every match and the
 * players sorted by record.
 */
import { useState } from "react";
import { buildPlayerMap, isCompleted } from "@/kit/tournament/matchFacts";
import { readNumber } from "@/lib/numbers";
import { Chips } from "@/ui/Chips";
import { Rail } from "@/ui/Rail";
import { Column } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { useChosenInView } from "@/ui/useChosenInView";
import type { FormatViewProps } from "../formatViewProps";
import { MatchList } from "../MatchList";
import { Crosstable } from "./Crosstable";
import { inTableOrder } from "./pairings";

const modes = [
  { value: "matches", label: "MATCHES" },
  { value: "crosstable", label: "CROSSTABLE" },
] as const;

/** Everybody against everybody, round by round or all in one table. */
export function RoundRobinView({ matches, players, empty, ...open }: FormatViewProps) {
  const roundNumbers = matches.map(({ round_number }) => readNumber(round_number));
  // Numbers that read as 0 give no tab. Rounds 2, 1, 2, 0 become 1 and 2.
  const rounds = [...new Set(roundNumbers)]
    .filter((number) => number > 0)
    .toSorted((a, b) => a - b);
  const [mode, setMode] = useState<(typeof modes)[number]["value"]>("matches");
  // Starts at the highest round, or at 1 if none has a number. The initial value counts on the
  // first render only, so a round added later doesn't move the choice.
  const [round, setRound] = useState(rounds.at(-1) ?? 1);
  const { rail, place } = useChosenInView(round);
  // Has to stay below the hooks, which React needs in the same order on every render.
  if (!matches.length) return empty;
  const shown = matches
    .filter(({ round_number }) => readNumber(round_number) === round)
    .toSorted((a, b) => readNumber(a.schedule_order) - readNumber(b.schedule_order));
  // Keying the list by round mounts a new one when the round changes, so no state is carried over
  // from the last.
  return (
    <Column gap="m">
      <Segments options={modes} value={mode} onChange={setMode} look="accent" />
      {mode === "crosstable" ? (
        <Crosstable
          players={inTableOrder(players)}
          matches={matches}
          onMatchPress={(match) =>
            (isCompleted(match) ? open.onMatchPress : open.onRunMatch)(match)
          }
        />
      ) : (
        <>
          {rounds.length > 1 && (
            <Rail ref={rail}>
              <Chips
                role="tab"
                options={rounds.map((value) => ({
                  value,
                  label: `R${value}`,
                  accessibilityLabel: `Round ${value}`,
                }))}
                value={round}
                onChange={setRound}
                place={place}
              />
            </Rail>
          )}
          <MatchList key={round} matches={shown} players={buildPlayerMap(players)} {...open} />
        </>
      )}
    </Column>
  );
}
