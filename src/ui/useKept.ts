import { hashKey, type Query, type QueryKey, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";

/** How many pages show a query. */
const pages = new WeakMap<Query, number>();

function keepFor(query: Query, time = 0) {
  query.gcTime = time;
  // Starts the time anew. Otherwise it starts when the last one stops watching.
  // biome-ignore lint/complexity/useLiteralKeys: it is protected
  if (!query.getObserversCount()) query["scheduleGc"]();
}

/**
 * A covered page doesn't watch what it shows, and the cache would drop that after five minutes: the page would load anew
 * and lose its place. So the time begins only when the page has gone.
 */
export function useKept(queryKey: QueryKey) {
  const cache = useQueryClient().getQueryCache();
  const hash = hashKey(queryKey);
  useEffect(() => {
    const query = cache.get(hash);
    // Some are never kept.
    if (!query?.gcTime) return;
    const count = (change: number) => {
      const now = (pages.get(query) ?? 0) + change;
      pages.set(query, now);
      keepFor(query, now ? Number.POSITIVE_INFINITY : query.options.gcTime);
    };
    count(1);
    return () => count(-1);
  }, [cache, hash]);
}
