import type { InfiniteData, Query, QueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import type { FeedItem, SocialPost } from "@/api/records/social";
import { FEED_QUERY_ROOT, type ItemRef, isSameItem } from "./feedItem";
import { OWN_POSTS_ROOT } from "./queries";

/** Whatever lists or counts posts, by the roots of the query keys. */
const postLists: readonly unknown[] = [
  "social-feed",
  "explore-feed",
  "recent-activity",
  "activity-ledger",
  "user-activity",
  "daily-highlights",
  "user-posts",
  OWN_POSTS_ROOT[0],
  "social-counts",
  "messages-inbox",
  "notifications",
];

const inPostLists = { predicate: ({ queryKey: [root] }: Query) => postLists.includes(root) };

/** Removes a deleted item from all that is cached. What only the service can put right is asked for again, unawaited. */
export async function removeDeletedPostFromCache(cache: QueryClient, item: ItemRef) {
  // An answer from before the deletion would bring the item back.
  await cache.cancelQueries(inPostLists);
  await cache.cancelQueries({
    predicate: ({ queryKey: [type, id] }) => type === item.type && String(id) === String(item.id),
  });
  cache.setQueriesData<InfiniteData<FeedItem[]>>(
    { queryKey: FEED_QUERY_ROOT },
    (feed) =>
      feed && {
        ...feed,
        pages: feed.pages.map((page) => page.filter((entry) => !isSameItem(entry, item))),
      },
  );
  if (item.type === "post") {
    cache.setQueriesData<SocialPost[]>({ queryKey: OWN_POSTS_ROOT }, (posts) =>
      posts?.filter(({ id }) => String(id) !== String(item.id)),
    );
  }
  cache.setQueriesData<{ id: Id } | null>({ queryKey: [item.type] }, (record) =>
    record && String(record.id) === String(item.id) ? null : undefined,
  );
  void cache.invalidateQueries(inPostLists);
}
