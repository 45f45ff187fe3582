import { infiniteQueryOptions } from "@tanstack/react-query";
import type { FeedScope } from "@/api/groups/social";
import type { FeedItem } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { recordsIn } from "@/lib/records";
import { FEED_QUERY_ROOT, itemKey } from "./item/feedItem";

/** The pages as one list. News push older items onto the next page, where they would come a second time. */
export function joinPages({ pages }: { pages: readonly (readonly FeedItem[])[] }) {
  const items = new Map<string, FeedItem>();
  for (const item of pages.flat()) {
    if (!items.has(itemKey(item))) items.set(itemKey(item), item);
  }
  return [...items.values()];
}

/** The items of one scope, page after page. An empty page is the end. */
export const feedQuery = (scope: FeedScope) =>
  infiniteQueryOptions({
    queryKey: [...FEED_QUERY_ROOT, scope],
    queryFn: async ({ pageParam }) => recordsIn(await socialApi.feed({ page: pageParam, scope })),
    initialPageParam: 1,
    getNextPageParam: (page, pages) => (page.length ? pages.length + 1 : undefined),
    select: joinPages,
  });
