/*
 * Opens a tournament from the id in the route and decides which of two pages shows it. The
 * tournament is read first of all, as its data tells both the kind of page and whether the lists
 * need polling. The reads of stages, players and matches are made here and handed down, so the
 * page and its pull to refresh work on the same ones.
 */
import { useLocalSearchParams } from "expo-router";
import { isTeamBattle } from "@/kit/tournament/formats";
import { isUnderWay } from "@/kit/tournament/matchFacts";
import { Screen } from "@/shell/Screen";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { Settled } from "@/ui/Settled";
import { EmptyState } from "@/ui/states";
import { usePageItem, usePageQuery } from "@/ui/usePageQuery";
import { matchesQuery, phasesQuery, playersQuery, tournamentQuery, useSameEnd } from "../queries";
import { StagesPage } from "./StagesPage";
import { TeamBattlePage } from "./TeamBattlePage";

const pollMs = 20_000;

export function TournamentDetailScreen() {
  const { id = "" } = useLocalSearchParams<{ id: string }>();
  // A link can change the tournament on the same page: remount, so that nothing of the first one stays.
  return <TournamentPage key={id} tournamentId={id} />;
}

function TournamentPage({ tournamentId }: { tournamentId: string }) {
  const tournament = usePageItem(tournamentQuery(tournamentId));
  // False, and so no polling, until the tournament is read and found to be under way; from then on
  // the lists are read every 20 seconds. As this is worked out on each render, polling stops once
  // the tournament's data says that it is no longer under way.
  const polling = { refetchInterval: !!tournament.data && isUnderWay(tournament.data) && pollMs };
  const phases = usePageQuery({ ...phasesQuery(tournamentId), ...polling });
  const players = usePageQuery({ ...playersQuery(tournamentId), ...polling });
  const matches = usePageQuery({ ...matchesQuery(tournamentId), ...polling });
  useSameEnd(tournamentId, phases, players, matches);
  const lists = { phases, players, matches };
  const title = isTeamBattle(tournament.data) ? "Team Battle" : "Tournament";
  // Shared by both branches, so title and refresh are the same whichever page shows. An empty name
  // falls back to the kind of tournament too.
  const frame = {
    title: tournament.data?.name || title,
    backTitle: "Tournaments",
    refresh: [tournament, phases, players, matches],
  };
  const view = { query: tournament, errorText: "Tournament not found." };
  // Only a tournament that was read and is no team battle goes this way, so StagesPage can count
  // on its data.
  if (tournament.data && !isTeamBattle(tournament.data)) {
    const failure = <RefreshFailure {...view} />;
    return (
      <StagesPage {...{ frame, tournamentId, tournament: tournament.data, failure }} {...lists} />
    );
  }
  // Besides team battles, this serves every tournament not read yet: QueryView stands in while
  // there is no data, and a route without an id gets the empty state.
  return (
    <Screen {...frame}>
      {tournamentId ? (
        <QueryView {...view} fill>
          {(data) => (
            <>
              <Settled gap="l" ids={[tournament.isError]}>
                <TeamBattlePage tournamentId={tournamentId} tournament={data} players={players} />
              </Settled>
              {/* Below, so that nothing moves under a finger when a poll fails. */}
              <RefreshFailure query={players} errorText="Could not load the players." />
            </>
          )}
        </QueryView>
      ) : (
        <EmptyState title="Missing tournament id." fill />
      )}
    </Screen>
  );
}
