/*
 * Loads a tournament, its phases and its players by the id in the route and lays them out as one
 * long poster. The tournament decides whether there is a page at all; the other two queries are
 * handed on whole, and their parts fill in as data arrives. All three are given to the screen for
 * refreshing.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { useLocalSearchParams } from "expo-router";
import type { Tournament, TournamentPhase, TournamentPlayer } from "@/api/records/tournaments";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { Button } from "@/ui/Button";
import { InTurn } from "@/ui/InTurn";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageItem, usePageQuery } from "@/ui/usePageQuery";
import { phasesQuery, playersQuery, tournamentQuery } from "../queries";
import { buildDisplayPhases } from "./displayPhases";
import { PosterHero } from "./PosterHero";
import { PosterPhaseCard } from "./PosterPhaseCard";
import { ScoutingReport } from "./ScoutingReport";

/**
 * `||` and not `??`, so that an empty name gets the fallback too.
 */
const nameOf = ({ name }: Tournament) => name || "Tournament";

export function TournamentPosterScreen() {
  // A missing id becomes "", which is falsy and leads to the empty state below. The queries are
  // still set up with it, since hooks have to run on every render.
  const { id = "" } = useLocalSearchParams<{ id: string }>();
  const tournament = usePageItem(tournamentQuery(id));
  const phases = usePageQuery(phasesQuery(id));
  const players = usePageQuery(playersQuery(id));
  return (
    <Screen
      title={tournament.data ? `${nameOf(tournament.data)} · Poster` : "Poster"}
      refresh={[tournament, phases, players]}
    >
      {id ? (
        <QueryView query={tournament} errorText="Tournament not found." fill>
          {(data) => (
            <Poster key={id} id={id} tournament={data} phases={phases} players={players} />
          )}
        </QueryView>
      ) : (
        <EmptyState title="Missing tournament id." fill />
      )}
    </Screen>
  );
}

type PosterProps = {
  id: string;
  tournament: Tournament;
  /**
   * The query and not its data, because `RefreshFailure` needs to know how the loading went.
   */
  phases: UseQueryResult<TournamentPhase[]>;
  players: UseQueryResult<TournamentPlayer[]>;
};

/**
 * Keyed by the id where it is used, so another tournament mounts a new poster and carries no state
 * over, such as a selected player.
 */
function Poster({ id, tournament, phases, players }: PosterProps) {
  const name = nameOf(tournament);
  // Without loaded phases this still runs, on an empty list. The result feeds both the hero and
  // the cards, so their counts agree.
  const road = buildDisplayPhases(tournament, phases.data ?? []);
  // For the parts that only need a list. The hero gets `players.data` itself, as it tells a roster
  // that is not yet known from an empty one.
  const roster = players.data ?? [];
  return (
    <InTurn first={2}>
      <PosterHero name={name} tournament={tournament} phases={road} players={players.data} />
      <Column gap="l">
        <RefreshFailure query={phases} errorText="Could not load the phases." />
        {road.map((phase, index) => (
          <PosterPhaseCard
            // biome-ignore lint/suspicious/noArrayIndexKey: a phase is known by its place
            key={index}
            phase={phase}
            place={index + 1}
            total={road.length}
            players={roster}
          />
        ))}
      </Column>
      {roster.length > 0 && <ScoutingReport name={name} players={roster} />}
      <Column gap="l" align="center" style={{ paddingVertical: space.xxl }}>
        <Column gap="xs">
          <Txt kind="heading" align="center">
            {name}
          </Txt>
          <Txt kind="small" color="textMuted" align="center">
            Powered by{" "}
            <Txt kind="small" weight="800" color="accent">
              tavoro
            </Txt>
          </Txt>
        </Column>
        <Button
          role="link"
          label="View live tournament"
          onPress={() => openPath(links.tournament(id))}
        />
      </Column>
    </InTurn>
  );
}
