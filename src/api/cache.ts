import type {
  Query,
  QueryCacheNotifyEvent,
  QueryClient,
  QueryFilters,
} from "@tanstack/react-query";

/**
 * Applies the result of a write to all cached data that matches the filters. Fetches in flight started before the write
 * and may not include it, so the change is applied to their responses as well.
 *
 * `change` returns its argument if there is nothing to change. It may run twice on the same data, so it should set the
 * new value rather than increment the old one.
 */
export function changeCached<Data>(
  cache: QueryClient,
  filters: QueryFilters,
  change: (data: Data, holder: Query) => Data,
) {
  const apply = (holder: Query) => {
    const now = holder.state.data as Data | undefined;
    if (now === undefined || now === null) return;
    const data = change(now, holder);
    // Doesn't count as a fetch: stale data stays stale.
    if (data !== now) holder.setState({ data });
  };
  for (const holder of cache.getQueryCache().findAll(filters)) {
    apply(holder);
    if (holder.state.fetchStatus !== "idle") {
      holder.promise?.then(
        () => apply(holder),
        () => undefined,
      );
    }
  }
}

/** Whether the event means that there is no need to wait for its query any longer. */
function isDone({ type, query, ...event }: QueryCacheNotifyEvent) {
  if (type === "removed" || query.isDisabled()) return true;
  const action = "action" in event ? event.action : undefined;
  if (action?.type === "success") return !action.manual;
  // On a page, the user can try again. Without one, the next page to open refetches anyway.
  return action?.type === "error" && !query.isActive();
}

/**
 * Refetches all matching queries, and resolves when each has data from a fetch that started after this call. After a
 * failure it waits for a later fetch to succeed.
 */
export async function readAnew(client: QueryClient, filters: QueryFilters) {
  await client.cancelQueries(filters);
  const cache = client.getQueryCache();
  const due = new Set(cache.findAll(filters).filter((query) => !query.isDisabled()));
  if (!due.size) return;
  await new Promise<void>((resolve) => {
    const stop = cache.subscribe((event) => {
      if (isDone(event)) due.delete(event.query);
      if (due.size) return;
      stop();
      resolve();
    });
    // Including inactive queries: their page could open again at any moment, with the old state.
    void client.invalidateQueries({ ...filters, refetchType: "all" });
  });
}
