import { useQueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { TournamentPlayer } from "@/api/records/tournaments";
import { tournamentsApi } from "@/api/registry";
import { isSameId } from "@/kit/tournament/matchFacts";
import { notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { playersQuery } from "../queries";

/** Done once the roster shows the player, or it would be offered to add them again. */
export function useAddPlayer(tournamentId: string, userId: Id) {
  const client = useQueryClient();
  const roster = { queryKey: playersQuery(tournamentId).queryKey };
  return useWrite({
    name: "add-tournament-player",
    item: `${tournamentId} ${userId}`,
    mutationFn: () => tournamentsApi.addPlayer({ tournament_id: tournamentId, user_id: userId }),
    onSuccess: () => void client.invalidateQueries({ queryKey: ["tournaments"] }),
    onError(error) {
      notifyFailure("Add failed", error, "Try again.");
      // They may be on the roster all the same.
      void client.invalidateQueries(roster);
    },
    settledBy: roster,
  });
}

export function useRemovePlayer(tournamentId: string, playerId: Id) {
  const client = useQueryClient();
  const roster = { queryKey: playersQuery(tournamentId).queryKey };
  return useWrite({
    name: "remove-tournament-player",
    item: playerId,
    mutationFn: () => tournamentsApi.removePlayer(playerId),
    onSuccess() {
      changeCached(client, roster, (players: readonly TournamentPlayer[]) =>
        players.filter(({ id }) => !isSameId(id, playerId)),
      );
      void client.invalidateQueries(roster);
      void client.invalidateQueries({ queryKey: ["tournaments"] });
    },
    onError(error) {
      notifyFailure("Remove failed", error, "Try again.");
      void client.invalidateQueries(roster);
    },
  });
}
