import { queryOptions, type UseQueryResult, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import type { Id } from "@/api/address";
import { refreshAll } from "@/api/cache";
import { isShut } from "@/api/client";
import { tournamentsApi } from "@/api/registry";
import { itemFrom, listFrom } from "@/lib/records";
import { readMatch, readPhase, readPlayer, readTournament } from "./read";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    tournaments: [];
    tournament: [
      tournamentId: string,
      part?: "players" | "matches" | "phases" | "discussion" | "team-battle",
    ];
  }
}

export const fetchPlayers = async (tournamentId: Id) =>
  listFrom(await tournamentsApi.players(tournamentId)).map(readPlayer);

export const fetchMatches = async (tournamentId: Id) =>
  listFrom(await tournamentsApi.matches(tournamentId)).map(readMatch);

export const fetchPhases = async (tournamentId: Id) =>
  listFrom(await tournamentsApi.phases(tournamentId)).map(readPhase);

export const fetchTournament = async (tournamentId: Id) =>
  readTournament(itemFrom(await tournamentsApi.get(tournamentId)));

/** Everything about the tournament: its record and all its parts. */
export const tournamentKey = (tournamentId: Id) => ["tournament", String(tournamentId)] as const;

export const tournamentsQuery = () =>
  queryOptions({
    queryKey: ["tournaments"],
    queryFn: async () => listFrom(await tournamentsApi.list()).map(readTournament),
  });

export const tournamentQuery = (tournamentId: Id) =>
  queryOptions({
    queryKey: tournamentKey(tournamentId),
    queryFn: () => fetchTournament(tournamentId),
    enabled: !!tournamentId,
  });

/** The roster. */
export const playersQuery = (tournamentId: Id) =>
  queryOptions({
    queryKey: [...tournamentKey(tournamentId), "players"],
    queryFn: () => fetchPlayers(tournamentId),
    enabled: !!tournamentId,
  });

/** The matches of all phases. */
export const matchesQuery = (tournamentId: Id) =>
  queryOptions({
    queryKey: [...tournamentKey(tournamentId), "matches"],
    queryFn: () => fetchMatches(tournamentId),
    enabled: !!tournamentId,
  });

export const phasesQuery = (tournamentId: Id) =>
  queryOptions({
    queryKey: [...tournamentKey(tournamentId), "phases"],
    queryFn: () => fetchPhases(tournamentId),
    enabled: !!tournamentId,
    retry: false,
  });

/**
 * The tournament's own record isn't polled. Once something that is tells another status, everything is read anew, or the
 * page would still call the line-ups sealed above a running battle, and the list before it a battle live that is over.
 */
export function useSameStatus(known: string | null | undefined, told: typeof known) {
  const client = useQueryClient();
  useEffect(() => {
    if (told !== known) refreshAll(client);
  }, [client, known, told]);
}

/**
 * The record also tells whether the tournament is still there: it is read again once a part is gone. The parts aren't, or
 * one that is never there would have everything read without an end.
 */
export function useSameEnd(tournamentId: Id, ...parts: Pick<UseQueryResult, "error">[]) {
  const client = useQueryClient();
  const isPartGone = parts.some(({ error }) => isShut(error));
  useEffect(() => {
    if (!isPartGone) return;
    for (const queryKey of [tournamentKey(tournamentId), tournamentsQuery().queryKey]) {
      void client.invalidateQueries({ queryKey, exact: true });
    }
  }, [client, tournamentId, isPartGone]);
}
