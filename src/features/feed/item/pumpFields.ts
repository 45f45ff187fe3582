import type { InfiniteData, Query, QueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import type { FeedItem, PumpState, SocialPost } from "@/api/records/social";
import { readWhole } from "@/lib/numbers";
import { FEED_QUERY_ROOT, type ItemRef, isSameItem } from "./feedItem";
import { OWN_POSTS_ROOT } from "./queries";

/** The record with the viewer's pump given, or taken back. */
export function togglePumpFields<T extends PumpState>(record: T): T {
  const pumped = !!record.user_pumped;
  const pump_count = Math.max(0, readWhole(record.pump_count) + (pumped ? -1 : 1));
  return { ...record, user_pumped: pumped ? 0 : 1, pump_count };
}

export const serverPumpFields = <T extends PumpState>(
  record: T,
  pumped: boolean,
  pump_count: number,
): T => ({ ...record, user_pumped: pumped ? 1 : 0, pump_count });

export type PumpChange = <T extends PumpState>(copy: T, holder: Query) => T;

type ItemRecord = PumpState & { id: Id };

const holdersUnder = (root: string) => ({
  predicate: ({ queryKey, state }: Query) => queryKey[0] === root && !!state.data,
});

/**
 * Copies are written past `setQueryData`, which would call the whole answer fresh, also one that is due to be asked
 * for again.
 */
function updateFeedPages(cache: QueryClient, item: ItemRef, update: PumpChange) {
  for (const holder of cache.getQueryCache().findAll(holdersUnder(FEED_QUERY_ROOT[0]))) {
    const data = holder.state.data as InfiniteData<FeedItem[]>;
    const pages = data.pages.map((page) =>
      page.map((entry) => (isSameItem(entry, item) ? update(entry, holder) : entry)),
    );
    holder.setState({ data: { ...data, pages } });
  }
}

/** The entries of these lists need not say that they are posts. */
function updateOwnPosts(cache: QueryClient, { type, id }: ItemRef, update: PumpChange) {
  if (type !== "post") return;
  for (const holder of cache.getQueryCache().findAll(holdersUnder(OWN_POSTS_ROOT[0]))) {
    const posts = holder.state.data as SocialPost[];
    const data = posts.map((post) =>
      String(post.id) === String(id) ? update(post, holder) : post,
    );
    holder.setState({ data });
  }
}

/** Changes the item behind its own page. */
export function updateDetailCaches(cache: QueryClient, item: ItemRef, update: PumpChange) {
  for (const holder of cache.getQueryCache().findAll(holdersUnder(item.type))) {
    const data = holder.state.data as ItemRecord;
    if (String(data.id) === String(item.id)) holder.setState({ data: update(data, holder) });
  }
}

/** Changes every cached copy of the item. */
export function updateCopies(cache: QueryClient, item: ItemRef, update: PumpChange) {
  updateFeedPages(cache, item, update);
  updateOwnPosts(cache, item, update);
  updateDetailCaches(cache, item, update);
}
