/*
 * Fetches a team battle, passes it through the reader and wraps both as a polled query whose key
 * extends the tournament's own key.
 */
import { queryOptions } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { isShut } from "@/api/client";
import { tournamentsApi } from "@/api/registry";
import { tournamentKey } from "../queries";
import { isOver } from "./battle";
import { readTeamBattle } from "./read";

export const fetchTeamBattle = async (tournamentId: Id) =>
  readTeamBattle(await tournamentsApi.teamBattle(tournamentId));

/** Followed closely until the battle is over. */
export const teamBattleQuery = (tournamentId: Id) =>
  queryOptions({
    queryKey: [...tournamentKey(tournamentId), "team-battle"],
    queryFn: () => fetchTeamBattle(tournamentId),
    // Polls every two seconds, also before the first data has come, and stops once the battle is
    // completed or isShut holds for the error.
    refetchInterval: ({ state: { data, error } }) =>
      !(data && isOver(data)) && !isShut(error) && 2_000,
  });
