import type { Query, QueryClient } from "@tanstack/react-query";
import { changeCopies } from "./copies";
import type { ItemRef } from "./feedItem";
import { OWN_POSTS_ROOT } from "./queries";

/** The roots of all queries that list or count posts. */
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

/** Removes a deleted item from the cache, and refetches what else depends on it in the background. */
export function removeDeletedPostFromCache(client: QueryClient, item: ItemRef) {
  changeCopies(client, item, () => null);
  void client.invalidateQueries({
    predicate: ({ queryKey: [root] }: Query) => postLists.includes(root),
  });
}
