/*
 * Defines the query for the viewer's blocks, keeping the hidden user ids and the blocked accounts
 * of one answer together in a single cache entry so the two can't drift apart.
 */
import { queryOptions } from "@tanstack/react-query";
import type { BlockedAccount } from "@/api/records/moderation";
import { moderationApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";

const readAccount = recordReader<BlockedAccount>({
  username: text,
  avatar: text,
  skill_title: text,
});

declare module "@/api/queryKeys" {
  interface QueryKeys {
    moderation: ["blocks"];
  }
}

/**
 * Coming back to the window refetches only data older than ten seconds, as fresh data is left
 * alone.
 */
export const blockedUsersQuery = () =>
  queryOptions({
    queryKey: ["moderation", "blocks"],
    queryFn: async () => {
      const { hidden_user_ids, blocked } = recordFrom(await moderationApi.blocks());
      return { hidden_user_ids, blocked: listFrom(blocked).map(readAccount) };
    },
    staleTime: 10_000,
    // Nobody tells those who were blocked.
    refetchOnWindowFocus: true,
  });
