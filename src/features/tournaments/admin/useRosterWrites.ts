/*
 * Adds a player to a tournament's roster or removes one, each as a useWrite with a `recover` that
 * reads the roster again to see whether the change is there. Success refreshes the caches; failure
 * tells the user and invalidates the roster, which may differ from what is on screen.
 */
import { useQueryClient } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import type { TournamentPlayer } from "@/api/records/tournaments";
import { tournamentsApi } from "@/api/registry";
import { notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { fetchPlayers, playersQuery } from "../queries";

/** Done once the roster shows the player, or it would be offered to add them again. */
export function useAddPlayer(tournamentId: string, userId: Id) {
  const client = useQueryClient();
  const roster = { queryKey: playersQuery(tournamentId).queryKey };
  return useWrite({
    name: "add-tournament-player",
    item: `${tournamentId} ${userId}`,
    nowOrNever: true,
    mutationFn: () => tournamentsApi.addPlayer({ tournament_id: tournamentId, user_id: userId }),
    // Matches on `user_id`, as the id of the new roster row is not known here; the result is
    // undefined while the user is not listed.
    recover: () => async () =>
      (await fetchPlayers(tournamentId)).find(({ user_id }) => isSameId(user_id, userId)),
    identity: () => userId,
    onSuccess: () => refreshAll(client),
    onError(error) {
      notifyFailure("Add failed", error, "Try again.");
      // Another administrator may have added them.
      void client.invalidateQueries(roster);
    },
    settledBy: roster,
  });
}

/**
 * `playerId` is the `id` of the roster row, not the user's id that useAddPlayer takes.
 */
export function useRemovePlayer(tournamentId: string, playerId: Id) {
  const client = useQueryClient();
  const roster = { queryKey: playersQuery(tournamentId).queryKey };
  return useWrite({
    name: "remove-tournament-player",
    item: playerId,
    nowOrNever: true,
    mutationFn: () => tournamentsApi.removePlayer(playerId),
    // True once no row has this id, an empty roster included. `|| undefined` turns false into the
    // same result that the add gives when it finds nothing.
    recover: () => async () =>
      (await fetchPlayers(tournamentId)).every(({ id }) => !isSameId(id, playerId)) || undefined,
    identity: () => playerId,
    onSuccess() {
      changeCached(client, roster, (players: readonly TournamentPlayer[]) =>
        players.filter(({ id }) => !isSameId(id, playerId)),
      );
      refreshAll(client);
    },
    onError(error) {
      notifyFailure("Remove failed", error, "Try again.");
      void client.invalidateQueries(roster);
    },
  });
}
