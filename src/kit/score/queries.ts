/*
 * Holds the queries behind a score card: one loads a play by its id, the other looks for a heart
 * rate that the given play lacks. The second takes its key from `heartRateLookup`, and
 * `withHeartRate` merges what comes back.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import type { Play } from "@/api/records/plays";
import { socialApi } from "@/api/registry";
import { asRecord, itemFrom } from "@/lib/records";
import { heartRateLookup, withHeartRate } from "./heartRateBackfill";
import { readPlay } from "./readPlay";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    play: [id: string];
    "score-card-hr": [play: string | undefined];
  }
}

export const playQuery = (id: string) =>
  queryOptions({
    queryKey: ["play", id],
    queryFn: async () => readPlay(itemFrom(await socialApi.getPlay(id))),
    enabled: id !== "",
  });

/** Adds the play's heart rate as soon as the service has one. */
export function usePlayWithHeartRate(play: Play) {
  const lookup = heartRateLookup(play);
  const { data } = useQuery({
    queryKey: ["score-card-hr", lookup?.key],
    queryFn: async () => {
      // Null, because React Query treats undefined from a query function as an error.
      if (!lookup) return null;
      const response =
        "facts" in lookup ? socialApi.lookupPlay(lookup.facts) : socialApi.getPlay(lookup.playId);
      const found = asRecord(await response);
      return found && readPlay(found);
    },
    enabled: !!lookup,
    staleTime: 300_000,
    retry: false,
  });
  // While there is no data, the play comes back as it is, so callers can draw it at once.
  return withHeartRate(play, data);
}
