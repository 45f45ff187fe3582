import { queryOptions } from "@tanstack/react-query";
import { songsApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "scouting-card": [userId: string];
  }
}

/** A player's scouting report, which several screens show. Without one they do without. */
export const scoutingCardQuery = (userId: string) =>
  queryOptions({
    queryKey: ["scouting-card", userId],
    queryFn: async () => recordFrom(await songsApi.scoutingCard(userId)),
    staleTime: 300_000,
    retry: false,
  });
