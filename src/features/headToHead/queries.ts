import { queryOptions } from "@tanstack/react-query";
import { songsApi } from "@/api/registry";
import { type Mode, readComparison } from "./comparison";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "head-to-head": [viewerId: string, rivalId: string, mode: Mode, level: number | null];
  }
}

type Question = {
  viewerId: string;
  /** Empty until one is chosen. */
  rivalId: string;
  mode: Mode;
  /** All levels without one. */
  level: number | null;
};

export const comparisonQuery = ({ viewerId, rivalId, mode, level }: Question) =>
  queryOptions({
    queryKey: ["head-to-head", viewerId, rivalId, mode, level],
    queryFn: async () =>
      readComparison(
        await songsApi.headToHead({ user_a_id: viewerId, user_b_id: rivalId, mode, level }),
      ),
    enabled: viewerId !== "" && rivalId !== "",
    // Every choice asks the service, even one that was made before; otherwise only new scores do.
    gcTime: 0,
    staleTime: Number.POSITIVE_INFINITY,
    retry: false,
    meta: { follows: "scores" },
  });
