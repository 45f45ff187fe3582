import { useLocalSearchParams } from "expo-router";
import { isTeamBattle } from "@/kit/tournament/formats";
import { isUnderWay } from "@/kit/tournament/matchFacts";
import { Screen } from "@/shell/Screen";
import { QueryView } from "@/ui/QueryView";
import { EmptyState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { matchesQuery, phasesQuery, playersQuery, tournamentQuery } from "../queries";
import { StagesPage } from "./StagesPage";
import { TeamBattlePage } from "./TeamBattlePage";

const pollMs = 20_000;

export function TournamentDetailScreen() {
  const { id = "" } = useLocalSearchParams<{ id: string }>();
  // A link can change the tournament on the same page: remount, so that nothing of the first one stays.
  return <TournamentPage key={id} tournamentId={id} />;
}

function TournamentPage({ tournamentId }: { tournamentId: string }) {
  const tournament = usePageQuery(tournamentQuery(tournamentId));
  const polling = { refetchInterval: !!tournament.data && isUnderWay(tournament.data) && pollMs };
  const phases = usePageQuery({ ...phasesQuery(tournamentId), ...polling });
  const players = usePageQuery({ ...playersQuery(tournamentId), ...polling });
  const matches = usePageQuery({ ...matchesQuery(tournamentId), ...polling });
  const lists = { phases, players, matches };
  const title = isTeamBattle(tournament.data) ? "Team Battle" : "Tournament";
  return (
    <Screen
      title={tournament.data?.name || title}
      backTitle="Tournaments"
      refresh={[tournament, phases, players, matches]}
    >
      {tournamentId ? (
        <QueryView query={tournament} errorText="Tournament not found." fill>
          {(data) =>
            isTeamBattle(data) ? (
              <TeamBattlePage tournamentId={tournamentId} tournament={data} players={players} />
            ) : (
              <StagesPage tournamentId={tournamentId} tournament={data} {...lists} />
            )
          }
        </QueryView>
      ) : (
        <EmptyState title="Missing tournament id." fill />
      )}
    </Screen>
  );
}
