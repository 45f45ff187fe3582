import type { InfiniteData, Query, QueryClient } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { FeedItem, PumpState, SocialPost } from "@/api/records/social";
import { FEED_QUERY_ROOT, type ItemRef, isSameItem } from "./feedItem";
import { OWN_POSTS_ROOT, type ScoreItemType } from "./queries";

/** Returns the changed copy, or `null` to remove it. */
type CopyChange = <T extends PumpState & { comment_count?: number }>(
  copy: T,
  holder: Query,
) => T | null;

const isThis = (item: ItemRef) => (record: { id: Id }) => isSameId(record.id, item.id);

function changeIn<T>(
  list: readonly T[],
  isMeant: (entry: T) => boolean,
  change: (entry: T) => T | null,
) {
  if (!list.some(isMeant)) return list;
  return list.flatMap((entry) => (isMeant(entry) ? (change(entry) ?? []) : [entry]));
}

/** Changes every cached copy of an item: on the pages of every feed, in lists of posts, and behind its own page. */
export function changeCopies(client: QueryClient, item: ItemRef, change: CopyChange) {
  changeCached(
    client,
    { queryKey: FEED_QUERY_ROOT },
    (feed: InfiniteData<readonly FeedItem[]>, holder) => {
      const pages = feed.pages.map((page) =>
        changeIn(
          page,
          (entry) => isSameItem(entry, item),
          (entry) => change(entry, holder),
        ),
      );
      return pages.some((page, at) => page !== feed.pages[at]) ? { ...feed, pages } : feed;
    },
  );
  changeCached(
    client,
    { queryKey: [item.type as ScoreItemType | "post"] },
    (record: PumpState & { id: Id }, holder) =>
      isThis(item)(record) ? (change(record, holder) as typeof record) : record,
  );
  // The entries of these lists may come without a type.
  if (item.type !== "post") return;
  for (const queryKey of [OWN_POSTS_ROOT, ["user-posts"]] as const) {
    changeCached(client, { queryKey }, (posts: readonly SocialPost[], holder) =>
      changeIn(posts, isThis(item), (post) => change(post, holder)),
    );
  }
}

/** Counts the viewer's new comment in every copy. One that is read meanwhile may have it already. */
export function countComment(client: QueryClient, item: ItemRef) {
  const counts = new Map<Query, number>();
  changeCopies(client, item, (copy, holder) => {
    const comment_count = counts.get(holder) ?? (copy.comment_count ?? 0) + 1;
    counts.set(holder, comment_count);
    return { ...copy, comment_count };
  });
}
