/*
 * Holds the queries behind the activity ledger and the comments on the player's replays. Both pass
 * the raw answer through recordFrom and listFrom and then read the entries one by one, so
 * components get typed records. The ledger is loaded page by page and flattened by ledgerRows into
 * rows with stable keys, while the comments come as a single list.
 */
import type { ActivityGroup } from "@/api/groups/social";
import type { ActivityEntry, ActivityPage, ReplayTalkItem } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { readActivity } from "@/kit/activity/readActivity";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { usePageQuery } from "@/ui/usePageQuery";
import { usePages } from "@/ui/usePages";

/**
 * Adds the two keys to the shared interface, which ties each name to the parts that must follow
 * it.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "activity-ledger": [group: ActivityGroup | "", viewer: string];
    "replay-talk": ["mine"];
  }
}

export type LedgerRow = { key: string; entry: ActivityEntry };

/** Entries have no id. Their position changes with every new entry, so keys only number those that are equal. */
export function ledgerRows({ pages }: { pages: readonly ActivityPage[] }): LedgerRow[] {
  // One map for all pages, so equal entries on different pages get different numbers too.
  const seen = new Map<string, number>();
  return pages.flatMap(({ items }) =>
    items.map((entry) => {
      const { type, created_at, message, link } = entry;
      const name = [type, created_at, message, link].join(" ");
      // Counting starts at 1: the first of two equal entries ends in " 1", the second in " 2".
      const count = (seen.get(name) ?? 0) + 1;
      seen.set(name, count);
      return { key: `${name} ${count}`, entry };
    }),
  );
}

export function useLedger(group: ActivityGroup | "") {
  const { user } = useAuth();
  // The viewer is part of the key, so two accounts never share cached pages. Signed out, it is an
  // empty string.
  return usePages({
    queryKey: ["activity-ledger", group, user?.id ?? ""],
    queryFn: async ({ pageParam }): Promise<ActivityPage> => {
      // An empty group stands for all activity and is sent as undefined.
      const page = recordFrom(
        await socialApi.activity({ before: pageParam, group: group || undefined }),
      );
      return { ...page, items: listFrom(page.items).map(readActivity) };
    },
    initialPageParam: "",
    // The cursor of one page becomes the "before" of the next request.
    getNextPageParam: ({ next_cursor }) => next_cursor,
    select: ledgerRows,
  });
}

const readTalk = recordReader<ReplayTalkItem>({
  content: text,
  commenter_username: text,
  commenter_avatar: text,
  owner_username: text,
  song_title: text,
  mode: text,
  replay_embed_url: text,
});

/** The latest comments on the player's own replays. */
export const useMyReplayTalk = () =>
  usePageQuery({
    queryKey: ["replay-talk", "mine"],
    // Asks for 25 comments at most and has no further pages.
    queryFn: async () => {
      const { items } = recordFrom(await socialApi.latestReplayComments(25, { mine: true }));
      return listFrom(items).map(readTalk);
    },
    staleTime: 60_000,
  });
