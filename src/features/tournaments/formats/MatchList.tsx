/*
 * Draws matches as a spaced column of MatchRows, in the order given. The players and both press
 * handlers are passed on untouched, so each row chooses its own handler.
 */
import type { TournamentMatch } from "@/api/records/tournaments";
import type { PlayerMap } from "@/kit/tournament/matchFacts";
import { InTurn } from "@/ui/InTurn";
import { Column } from "@/ui/Row";
import type { FormatViewProps } from "./formatViewProps";
import { MatchRow } from "./MatchRow";

type MatchListProps = Pick<FormatViewProps, "onMatchPress" | "onRunMatch"> & {
  matches: readonly TournamentMatch[];
  players: PlayerMap;
};

export const MatchList = ({ matches, ...row }: MatchListProps) => (
  <Column gap="s">
    <InTurn>
      {matches.map((match) => (
        <MatchRow key={match.id} match={match} {...row} />
      ))}
    </InTurn>
  </Column>
);
