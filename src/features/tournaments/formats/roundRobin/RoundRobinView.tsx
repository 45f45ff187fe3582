import { useState } from "react";
import { buildPlayerMap, isCompleted } from "@/kit/tournament/matchFacts";
import { readNumber } from "@/lib/numbers";
import { Chip } from "@/ui/Chip";
import { Rail } from "@/ui/Rail";
import { Column } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { useChosenInView } from "@/ui/useChosenInView";
import type { FormatViewProps } from "../formatView";
import { MatchList } from "../MatchList";
import { TournamentEmptyPanel } from "../TournamentEmptyPanel";
import { Crosstable } from "./Crosstable";
import { inTableOrder } from "./crosstable";

const modes = [
  { value: "matches", label: "MATCHES" },
  { value: "crosstable", label: "CROSSTABLE" },
] as const;

/** Everybody against everybody, round by round or all in one table. */
export function RoundRobinView({ matches, players, ...open }: FormatViewProps) {
  const roundNumbers = matches.map(({ round_number }) => readNumber(round_number));
  const rounds = [...new Set(roundNumbers)]
    .filter((number) => number > 0)
    .toSorted((a, b) => a - b);
  const [mode, setMode] = useState<(typeof modes)[number]["value"]>("matches");
  const [round, setRound] = useState(rounds.at(-1) ?? 1);
  const { rail, place } = useChosenInView(round);
  if (matches.length === 0) {
    return (
      <TournamentEmptyPanel
        format="round_robin"
        title="Round Robin"
        description="Every player meets every other. Matches appear here once the phase is generated."
      />
    );
  }
  const shown = matches
    .filter(({ round_number }) => readNumber(round_number) === round)
    .toSorted((a, b) => readNumber(a.schedule_order) - readNumber(b.schedule_order));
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
              {rounds.map((number) => (
                <Chip
                  key={number}
                  role="tab"
                  label={`R${number}`}
                  accessibilityLabel={`Round ${number}`}
                  active={number === round}
                  onPress={() => setRound(number)}
                  onLayout={place(number)}
                />
              ))}
            </Rail>
          )}
          <MatchList key={round} matches={shown} players={buildPlayerMap(players)} {...open} />
        </>
      )}
    </Column>
  );
}
