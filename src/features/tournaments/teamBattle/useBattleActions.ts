import { useIsMutating, useQueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { TeamBattleResult } from "@/api/groups/tournaments";
import type { TeamBattleRound, TeamBattleState, TeamBattleTeam } from "@/api/records/teamBattle";
import { tournamentsApi } from "@/api/registry";
import { isSameId } from "@/kit/tournament/matchFacts";
import { confirmAction } from "@/ui/dialogs";
import { startWrite, useIsWriting } from "@/ui/useWrite";
import { tournamentKey } from "../queries";
import { selectionOf } from "./battle";
import { teamBattleQuery } from "./queries";
import { readTeamBattle } from "./read";

type Round = TeamBattleRound;
type Team = TeamBattleTeam;
type Send = () => Promise<TeamBattleState>;

/** Whom a team fields, to tell one pick from another. */
function pickIn(round: Round, team: Team) {
  const { player, partner } = selectionOf(round, team) ?? {};
  return player && `${player.id} ${partner?.id}`;
}

/** Everything that operator and captains do. Each answer is the whole new battle, which is shown at once. */
export function useBattleActions(tournamentId: Id) {
  const client = useQueryClient();
  const { queryKey } = teamBattleQuery(tournamentId);
  const changing = `team-battle ${tournamentId}`;
  const appointing = `team-battle-captain ${tournamentId}`;

  const send = (item: string, failureTitle: string, mutationFn: Send, name = changing) => {
    const options = {
      name,
      item,
      failureTitle,
      mutationFn: async () => readTeamBattle(await mutationFn()),
      onSuccess(state: TeamBattleState) {
        changeCached(client, { queryKey, exact: true }, () => state);
        void client.invalidateQueries({ queryKey: tournamentKey(tournamentId) });
      },
      // It may have gone through all the same.
      onError: () => void client.invalidateQueries({ queryKey, exact: true }),
    };
    startWrite(client, options, undefined)?.catch(() => undefined);
  };

  const discard = ({ id }: Round) =>
    send(`void ${id}`, "Could not void round", () =>
      tournamentsApi.voidTeamBattleRound(tournamentId, id),
    );
  const remove = (teamId: Id, playerId: Id, force = false) =>
    send(`place ${playerId}`, "Could not remove player", () =>
      tournamentsApi.removeTeamBattlePlayer(tournamentId, teamId, playerId, force),
    );

  const lock = (round: Round, team: Team) =>
    confirmAction(
      `Confirm ${selectionOf(round, team)?.player?.name || "this player"}?`,
      "Once confirmed, the pick stays sealed and cannot be changed unless the operator resets both teams.",
      () => {
        const rounds = client.getQueryData(queryKey)?.rounds;
        const now = rounds?.find(({ id }) => isSameId(id, round.id)) ?? round;
        // Operator and captain both pick for a team, and only the player in the question was agreed to.
        if (pickIn(now, team) !== pickIn(round, team)) return pickIn(now, team) && lock(now, team);
        send(`lock ${team.id}`, "Could not confirm player", () =>
          tournamentsApi.lockTeamBattlePlayer(tournamentId, round.id, team.id),
        );
      },
      { confirmLabel: "Confirm player" },
    );

  return {
    isBusy: useIsMutating({ mutationKey: [changing] }) > 0,
    isDrawing: useIsWriting(changing, "draw"),

    assign: (teamId: Id, playerId: string) =>
      send(`place ${playerId}`, "Could not assign player", () =>
        tournamentsApi.assignTeamBattlePlayer(tournamentId, teamId, playerId),
      ),
    remove: (teamId: Id, playerId: Id) => remove(teamId, playerId),
    substitute: (teamId: Id, playerId: string) =>
      send(`place ${playerId}`, "Could not substitute player", () =>
        tournamentsApi.assignTeamBattlePlayer(tournamentId, teamId, playerId, true),
      ),
    removeFromBattle: (teamId: Id, playerId: Id) =>
      confirmAction(
        "Remove this player mid-battle?",
        "Past games stand as played. The slot opens for a substitute.",
        () => remove(teamId, playerId, true),
        { confirmLabel: "Remove player", destructive: true },
      ),
    appoint: (teamId: Id, playerId: Id, name: string) =>
      confirmAction(
        `Make ${name} captain?`,
        "The captain is the only one who nominates and confirms picks for their team.",
        () =>
          send(
            `${teamId}`,
            "Could not appoint captain",
            () => tournamentsApi.appointTeamBattleCaptain(tournamentId, teamId, playerId),
            appointing,
          ),
        { confirmLabel: "Appoint captain" },
      ),

    draw: () =>
      send("draw", "Could not draw a chart", () =>
        tournamentsApi.drawTeamBattleRound(tournamentId),
      ),
    field: (round: Round, team: Team, playerId: Id, partnerId?: Id) =>
      send(`field ${team.id}`, "Could not field player", () =>
        tournamentsApi.selectTeamBattlePlayer(tournamentId, round.id, playerId, team.id, partnerId),
      ),
    lock,
    unlock: (round: Round, team: Team) =>
      confirmAction(
        `Unlock ${team.name || "this team"}'s pick?`,
        "Their captain chooses and confirms again. The other team stays sealed.",
        () =>
          send(`unlock ${team.id}`, "Could not unlock pick", () =>
            tournamentsApi.unlockTeamBattleSelection(tournamentId, round.id, team.id),
          ),
        { confirmLabel: "Unlock pick" },
      ),
    reset: (round: Round) =>
      confirmAction(
        "Reset both picks?",
        "The revealed matchup will be cleared and both teams must choose again.",
        () =>
          send("reset", "Could not reset picks", () =>
            tournamentsApi.resetTeamBattleRound(tournamentId, round.id),
          ),
        { confirmLabel: "Reset picks", destructive: true },
      ),
    record: (round: Round, result: TeamBattleResult) =>
      send("record", "Could not record result", () =>
        tournamentsApi.recordTeamBattleResult(tournamentId, round.id, result),
      ),
    discardActive: (round: Round) =>
      confirmAction(
        "Void this round?",
        "The drawn chart and any picks are discarded; the game slot reopens for a fresh draw. Use this when the machine is missing the song or the draw must be redone.",
        () => discard(round),
        { confirmLabel: "Void round", destructive: true },
      ),
    discardCompleted: (round: Round) =>
      confirmAction(
        round.set_number
          ? `Void set ${round.set_number} game ${round.game_number}?`
          : `Void round ${round.round_number}?`,
        "The result is discarded, the set recomputes, and the game slot reopens for a fresh draw.",
        () => discard(round),
        { confirmLabel: "Void round", destructive: true },
      ),
  };
}

export type BattleActions = ReturnType<typeof useBattleActions>;
