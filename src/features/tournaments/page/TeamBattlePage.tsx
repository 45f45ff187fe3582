/*
 * Shows a team battle as the hero with its progress, the arena below it and the sheet for the
 * roster. The players may still be missing: they are passed on as they are, so that the arena and
 * the sheet can tell "not read yet" from an empty roster.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { useState } from "react";
import type { Tournament, TournamentPlayer } from "@/api/records/tournaments";
import { isAdmin } from "@/shell/access";
import { useAuth } from "@/shell/session";
import { PlayerAddSheet } from "../admin/PlayerAddSheet";
import { TeamBattleArena } from "../teamBattle/TeamBattleArena";
import { teamBattleProgress } from "./stages";
import { TournamentHero } from "./TournamentHero";

type TeamBattlePageProps = {
  tournamentId: string;
  tournament: Tournament;
  players: UseQueryResult<TournamentPlayer[]>;
};

export function TeamBattlePage({ tournamentId, tournament, players }: TeamBattlePageProps) {
  const { user } = useAuth();
  const [isRosterOpen, setRosterOpen] = useState(false);
  const count = players.data?.length ?? 0;
  // Worked out even before the players are there, with a count of 0. The stats are therefore held
  // back until the read has data, while the status label shows at once; a roster that is really
  // empty does show its stats.
  const { statusLabel, stats } = teamBattleProgress(tournament, count, isAdmin(user));
  return (
    <>
      <TournamentHero
        tournament={tournament}
        statusLabel={statusLabel}
        stats={players.data && stats}
      />
      <TeamBattleArena
        tournamentId={tournamentId}
        phase={tournament.phase}
        players={players.data}
        onManageRoster={() => setRosterOpen(true)}
      />
      <PlayerAddSheet
        visible={isRosterOpen}
        tournamentId={tournamentId}
        existingPlayers={players.data}
        onClose={() => setRosterOpen(false)}
      />
    </>
  );
}
