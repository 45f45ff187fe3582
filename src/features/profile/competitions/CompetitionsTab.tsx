/*
 * Loads a player's competition record and weekly challenges as two queries and shows them as up to
 * three lists. The record comes first: the lists wait for it, while the weeks may still be loading
 * or have failed on their own. The text for no competitions needs both to be without entries.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import type { CompetitionRecord, WeeklyChallengeHistoryEntry } from "@/api/records/competitions";
import { useAuth } from "@/shell/session";
import { QueryView, useLoadError } from "@/ui/QueryView";
import { Section } from "@/ui/Section";
import { Settled } from "@/ui/Settled";
import { LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import type { ProfilePage } from "../profilePage";
import { CompetitionList } from "./CompetitionList";
import { DuelRow } from "./DuelRow";
import { challengeHistoryQuery, competitionRecordQuery } from "./queries";
import { TournamentRow } from "./TournamentRow";
import { WeekRow } from "./WeekRow";

/** The player's weekly challenges, tournaments and battles. */
export function CompetitionsTab({ player }: ProfilePage) {
  const { user } = useAuth();
  const record = usePageQuery(competitionRecordQuery(player.id, user?.id));
  // Asked for here and passed down, so that it starts together with the record instead of after
  // it.
  const history = usePageQuery(challengeHistoryQuery(player.id));
  return (
    <QueryView query={record} errorText="Failed to load">
      {(loaded) => <Competitions record={loaded} history={history} />}
    </QueryView>
  );
}

type CompetitionsProps = {
  record: CompetitionRecord;
  history: UseQueryResult<WeeklyChallengeHistoryEntry[]>;
};

function Competitions({ record, history }: CompetitionsProps) {
  const tournaments = record.tournamentPlayers ?? [];
  // Both kinds of duel share one list and one count, the online ones last; either may be missing
  // from the record.
  const duels = [...(record.duelStats ?? []), ...(record.onlineDuelStats ?? [])];
  const hasOthers = tournaments.length + duels.length > 0;
  // A failure counts only while there are no weeks at all; those loaded earlier are still shown
  // after a failed refetch.
  const isMissing = !!useLoadError(history) && !history.data;
  // When the weeks failed but there are tournaments or duels, the error is left out and the other
  // lists stand alone. With nothing else to show it stays, so that a failure does not look like an
  // empty record.
  return (
    <>
      {!(isMissing && hasOthers) && (
        <QueryView
          query={history}
          quietRefresh
          errorText="Could not load the weekly challenges."
          loading={
            <Section title="WEEKLY CHALLENGES">
              <LoadingState />
            </Section>
          }
          empty={hasOthers ? null : <EmptyCard text="No competitions yet" />}
        >
          {(weeks) => (
            <CompetitionList title="WEEKLY CHALLENGES" entries={weeks} most={30} Entry={WeekRow} />
          )}
        </QueryView>
      )}
      {/* The weeks above them come late, or not at all. */}
      <Settled gap="l">
        <CompetitionList
          title="TOURNAMENTS"
          entries={tournaments}
          most={20}
          Entry={TournamentRow}
        />
        <CompetitionList title="DUELS" entries={duels} most={30} Entry={DuelRow} />
      </Settled>
    </>
  );
}
