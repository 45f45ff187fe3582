import type {
  InvalidateQueryFilters,
  Query,
  QueryCacheNotifyEvent,
  QueryClient,
  QueryFilters,
  QueryKey,
} from "@tanstack/react-query";

declare module "@tanstack/react-query" {
  interface Register {
    queryMeta: {
      /**
       * When `refreshAll` reads it again, unless it is after every deed. "scores": only after new scores, for large
       * answers that nothing else changes. "visits": not while it is being read, but the next time its page opens.
       * "nothing": it changes too rarely, or is slow to get.
       */
      follows?: "scores" | "visits" | "nothing";
    };
  }
}

/**
 * Marks the cache as old after whatever other pages show, too: what is on screen is read at once, the rest when its page
 * opens. New scores change more than anything else. Where `settledBy` reads what is on screen, `marksOnly` spares a second
 * read.
 */
export function refreshAll(client: QueryClient, { scores = false, marksOnly = false } = {}) {
  const due: InvalidateQueryFilters = {
    predicate: ({ meta }) => !meta?.follows || (scores && meta.follows === "scores"),
    refetchType: marksOnly ? "none" : "active",
  };
  // A first read isn't replaced, and may have begun too early to know of the deed: another one follows it.
  const running = client.getQueryCache().findAll({ ...due, fetchStatus: "fetching" });
  for (const { state, promise, queryKey } of running) {
    // After several deeds, one is enough.
    const readOn = () =>
      client.invalidateQueries({ ...due, queryKey, exact: true }, { cancelRefetch: false });
    if (state.data === undefined) promise?.then(readOn, () => undefined);
  }
  void client.invalidateQueries(due);
  void client.invalidateQueries({
    predicate: ({ meta }) => meta?.follows === "visits",
    refetchType: "none",
  });
}

/** After an outage, "Try again" and a pull mend the whole page: reads whatever on screen couldn't be read. */
export const readFailed = (client: QueryClient) =>
  client.refetchQueries(
    { type: "active", predicate: ({ state }) => state.status === "error" },
    { cancelRefetch: false },
  );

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

/** Shows a whole answer: also in place of that of a read which is still running, as it began earlier. */
export function setCached<Data>(cache: QueryClient, queryKey: QueryKey, data: Data) {
  cache.setQueryData(queryKey, data);
  changeCached(cache, { queryKey, exact: true }, () => data);
}

/**
 * Fetching again replaces a running fetch, except for a query's first. Cancelling the others would bring back the data
 * from before they began, without what `changeCached` has changed since.
 */
export const cancelFirstReads = (client: QueryClient, { predicate, ...filters }: QueryFilters) =>
  client.cancelQueries({
    ...filters,
    predicate: (query) => query.state.data === undefined && (predicate?.(query) ?? true),
  });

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
  await cancelFirstReads(client, filters);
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
