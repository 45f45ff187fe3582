/*
 * Lays out a tournament of single players: the hero, timeline and controls above a tab bar, the
 * chosen tab below, and the sheets that open over them. Stages, players and matches arrive as
 * three separate reads, so each part waits only for those it uses and one failed read doesn't
 * blank the rest. The tab, the open sheet and the pressed match or player are the page's own
 * state; the records behind them are looked up again on each render.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { type ComponentProps, type ReactNode, useState } from "react";
import { type Id, isSameId } from "@/api/address";
import type {
  Tournament,
  TournamentMatch,
  TournamentPhase,
  TournamentPlayer,
} from "@/api/records/tournaments";
import { rungsOf } from "@/kit/tournament/matchFacts";
import { isAdmin } from "@/shell/access";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { RefreshFailure, useLoadError } from "@/ui/QueryView";
import { LoadingState } from "@/ui/states";
import { PlayerAddSheet } from "../admin/PlayerAddSheet";
import { TournamentRunPanel } from "../admin/TournamentRunPanel";
import { TournamentSetupSheet } from "../admin/TournamentSetupSheet";
import { useSameStatus } from "../queries";
import { MatchDetailSheet } from "../sheets/MatchDetailSheet";
import { PlayerHistorySheet } from "../sheets/PlayerHistorySheet";
import { PhaseTimeline } from "./PhaseTimeline";
import { areOver, firstTab, progressLines, tabsFor } from "./stages";
import { TabContent } from "./TabContent";
import { TournamentHero } from "./TournamentHero";
import { TournamentTabs } from "./TournamentTabs";

type StagesPageProps = {
  frame: Omit<ComponentProps<typeof Screen>, "children">;
  tournamentId: string;
  tournament: Tournament;
  /** Of the tournament's own read. */
  failure: ReactNode;
  phases: UseQueryResult<TournamentPhase[]>;
  players: UseQueryResult<TournamentPlayer[]>;
  matches: UseQueryResult<TournamentMatch[]>;
};

/** A tournament that single players play, stage by stage. */
export function StagesPage(props: StagesPageProps) {
  // What the rest gathers in queries is exactly the three reads: phases, players and matches.
  const { frame, tournamentId, tournament, failure, ...queries } = props;
  const { user } = useAuth();
  const mayManage = isAdmin(user);
  const reads = [queries.phases, queries.players, queries.matches];
  const phasesError = useLoadError(queries.phases);
  // In the same order as reads, since failed below pairs the two by index. Each useLoadError is a
  // hook, so all three have to run on every render.
  const errors = [phasesError, useLoadError(queries.players), useLoadError(queries.matches)];
  // The first read in error, and the one that the failure line is given. A read that fails after
  // an earlier success keeps its data in TanStack Query, so this line and the tab's content can
  // show together.
  const failed = reads.find((_, index) => errors[index]);
  // The lists below fall back to empty ones, which would look like a tournament without matches.
  // The run panel therefore waits for this flag.
  const isLoaded = reads.every(({ data }) => data);
  // Undefined until both lists are there, and the hero then shows no stats rather than a count of
  // 0 players.
  const isCounted = queries.phases.data && queries.players.data;
  const phases = queries.phases.data ?? [];
  const players = queries.players.data ?? [];
  const matches = queries.matches.data ?? [];
  // The two values differ only when the stages are over but the tournament's own record doesn't
  // say COMPLETED yet.
  useSameStatus(tournament.phase, areOver(phases) ? "COMPLETED" : tournament.phase);

  const [chosenTab, setTab] = useState<string>();
  const tabs = tabsFor(phases, players.length);
  // False on the first render, as nothing is chosen yet, and again if the chosen tab drops out of
  // the list. The state is then set during render, which React answers by rendering again at once.
  // That only settles if firstTab gives a key that tabsFor lists for the same stages.
  const isListed = tabs.some(({ key }) => key === chosenTab);
  // Stays as it is when another stage begins, or the stages come after a failure: somebody is reading.
  if (!isListed && (queries.phases.data || queries.phases.error)) setTab(firstTab(phases));
  // The empty key stands for "not known yet": it counts as a tab that needs all three reads, so
  // the loading state shows.
  const tab = chosenTab ?? (phasesError ? "players" : "");
  // The discussion needs none of the reads. For an empty list some() is false and every() is true,
  // so it appears without waiting, even while the others load or fail. The roster waits for the
  // players alone.
  const needed = tab === "discussion" ? [] : tab === "players" ? [queries.players] : reads;

  // One value for both sheets, so that setup and roster can't be open together.
  const [openSheet, setOpenSheet] = useState<"setup" | "roster">();
  const closeSheet = () => setOpenSheet(undefined);
  const openRoster = () => setOpenSheet("roster");
  // By id, as each read brings new records.
  const [matchId, setMatchId] = useState<Id>();
  const [playerId, setPlayerId] = useState<Id>();
  // Searched in the newest records, so an open sheet follows each poll. If the record is gone from
  // the list, the sheet gets undefined.
  const match = matches.find(({ id }) => isSameId(id, matchId));
  const player = players.find(({ id }) => isSameId(id, playerId));

  // Stands above the tab bar whatever tab is chosen. The run panel in it takes an administrator,
  // all three lists, and at least one stage with not all of them over.
  const above = (
    <>
      {failure}
      <TournamentHero
        tournament={tournament}
        stats={isCounted && progressLines(tournament, phases, players.length)}
        action={
          <>
            <Button
              small
              variant="quiet"
              icon="photo"
              role="link"
              label="Poster"
              onPress={() => openPath(links.tournamentPoster(tournamentId))}
            />
            {mayManage && (
              <Button
                small
                variant="secondary"
                label="✎ Edit"
                accessibilityLabel="Edit tournament"
                onPress={() => setOpenSheet("setup")}
              />
            )}
          </>
        }
      >
        {phases.length > 0 && <PhaseTimeline phases={phases} />}
      </TournamentHero>
      {failed && <RefreshFailure query={failed} errorText="Could not load the whole tournament." />}
      {mayManage && isLoaded && phases.length > 0 && !areOver(phases) && (
        <TournamentRunPanel {...{ tournamentId, phases, matches, players }} />
      )}
    </>
  );
  const bar = <TournamentTabs tabs={tabs} activeTab={tab} onChange={setTab} />;
  return (
    <Screen {...frame} tabs={{ chosen: tab, above, bar }}>
      {!failed && needed.some(({ isPending }) => isPending) && <LoadingState />}
      {needed.every(({ data }) => data) && (
        <TabContent
          {...{ tab, tournamentId, tournament, phases, players, matches }}
          onMatchPress={({ id }) => setMatchId(id)}
          onPlayerPress={({ id }) => setPlayerId(id)}
          onManageRoster={mayManage ? openRoster : undefined}
        />
      )}

      <MatchDetailSheet
        match={match}
        players={players}
        totalGauntletMatches={rungsOf(matches).length}
        onClose={() => setMatchId(undefined)}
      />
      <PlayerHistorySheet
        key={playerId}
        player={player}
        players={players}
        matches={matches}
        onClose={() => setPlayerId(undefined)}
      />
      <TournamentSetupSheet
        visible={openSheet === "setup"}
        tournamentId={tournamentId}
        onClose={closeSheet}
      />
      <PlayerAddSheet
        visible={openSheet === "roster"}
        tournamentId={tournamentId}
        existingPlayers={players}
        onClose={closeSheet}
      />
    </Screen>
  );
}
