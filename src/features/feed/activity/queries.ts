import { useInfiniteQuery, useQuery, useQueryClient } from "@tanstack/react-query";
import { useFocusEffect } from "expo-router";
import { useCallback } from "react";
import type { ActivityGroup } from "@/api/groups/social";
import type { ActivityPage } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { recordsIn } from "@/lib/records";
import { useAuth } from "@/shell/session";

const ledgerRoot = ["activity-ledger"];

const entriesOf = ({ pages }: { pages: readonly ActivityPage[] }) =>
  pages.flatMap(({ items }) => recordsIn(items));

/** What has happened in the community, page after page. Each time the screen is back, old pages are asked for again. */
export function useLedger(group: ActivityGroup | "") {
  const { user } = useAuth();
  const cache = useQueryClient();
  useFocusEffect(
    useCallback(() => {
      const due = { queryKey: ledgerRoot, type: "active", stale: true } as const;
      void cache.refetchQueries(due, { cancelRefetch: false });
    }, [cache]),
  );
  return useInfiniteQuery({
    queryKey: [...ledgerRoot, group, user?.id ?? ""],
    queryFn: ({ pageParam }) =>
      socialApi.activity({ before: pageParam, group: group || undefined }),
    initialPageParam: "",
    getNextPageParam: ({ next_cursor }) => next_cursor,
    select: entriesOf,
  });
}

/** The latest comments on the player's own replays. */
export const useMyReplayTalk = () =>
  useQuery({
    queryKey: ["replay-talk", "mine"],
    queryFn: async () => {
      const { items } = await socialApi.latestReplayComments(25, { mine: true });
      return { items: recordsIn(items) };
    },
    staleTime: 60_000,
  });
