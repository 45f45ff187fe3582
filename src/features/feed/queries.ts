import type { FeedScope } from "@/api/groups/social";
import type { FeedItem } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { listFrom } from "@/lib/records";
import { joinPages, usePages } from "@/ui/usePages";
import { FEED_QUERY_ROOT, itemKey } from "./item/feedItem";
import { readItem } from "./item/readItem";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "social-feed": [scope: FeedScope];
  }
}

const inOneList = ({ pages }: { pages: readonly (readonly FeedItem[])[] }) =>
  joinPages(pages, itemKey).items;

/** The items of one scope, page after page. An empty page is the end. */
export const useFeed = (scope: FeedScope) =>
  usePages({
    queryKey: [...FEED_QUERY_ROOT, scope],
    queryFn: async ({ pageParam }) =>
      listFrom(await socialApi.feed({ page: pageParam, scope })).map(readItem),
    initialPageParam: 1,
    getNextPageParam: (page, pages) => (page.length ? pages.length + 1 : undefined),
    select: inOneList,
    // New posts would move the one that is being read.
    meta: { follows: "visits" },
  });
