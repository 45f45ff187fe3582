import type { Query, QueryClient } from "@tanstack/react-query";
import { changeCopies } from "./copies";
import type { ItemRef } from "./feedItem";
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

/** Removes a deleted item from all that is cached. What only the service can put right is asked for again. */
export function removeDeletedPostFromCache(client: QueryClient, item: ItemRef) {
  changeCopies(client, item, () => null);
  void client.invalidateQueries({
    predicate: ({ queryKey: [root] }: Query) => postLists.includes(root),
  });
}
