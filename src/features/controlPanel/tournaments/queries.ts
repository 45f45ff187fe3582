/*
 * Reads the tournaments for the control panel, from one of two calls chosen by a flag, and passes
 * each record through one reader before it is cached.
 */
import { queryOptions } from "@tanstack/react-query";
import type { Tournament } from "@/api/records/tournaments";
import { tournamentsApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "administered-tournaments": [kind: "active" | "archived"];
  }
}

const readTournament = recordReader<Tournament>({
  name: text,
  location: text,
  date: text,
  phase: text,
});

export async function fetchTournaments(archived: boolean) {
  const answer = await (archived ? tournamentsApi.archived() : tournamentsApi.list());
  return listFrom(answer).map(readTournament);
}

/**
 * The key follows the same flag as the call, so the two lists are cached apart and `true` can't
 * overwrite what is stored under "active".
 */
export const tournamentsQuery = (archived: boolean) =>
  queryOptions({
    queryKey: ["administered-tournaments", archived ? "archived" : "active"],
    queryFn: () => fetchTournaments(archived),
  });
