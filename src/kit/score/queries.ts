import { queryOptions, useQuery } from "@tanstack/react-query";
import type { Play } from "@/api/records/plays";
import { socialApi } from "@/api/registry";
import { heartRateLookup, withHeartRate } from "./heartRateBackfill";

export const playQuery = (id: string) =>
  queryOptions({
    queryKey: ["play", id],
    queryFn: () => socialApi.getPlay(id),
    enabled: id !== "",
  });

/** The play as it was handed over, with its heart rate once the service has told it. */
export function usePlayWithHeartRate(play: Play) {
  const lookup = heartRateLookup(play);
  const { data } = useQuery({
    queryKey: ["score-card-hr", lookup?.key],
    queryFn: async () => {
      if (!lookup) return null;
      const answer =
        "facts" in lookup ? socialApi.lookupPlay(lookup.facts) : socialApi.getPlay(lookup.playId);
      return (await answer) ?? null;
    },
    enabled: !!lookup,
    staleTime: 300_000,
    retry: false,
  });
  return withHeartRate(play, data);
}
