import type { Query, QueryClient, QueryFilters } from "@tanstack/react-query";

/**
 * Puts what a write has changed into every cached answer that the filter finds. Answers that are on their way were
 * begun before the write and don't know of it, so they are changed as well when they arrive.
 *
 * `change` returns the record itself where there is nothing to change. It may be called twice for the same answer, so
 * it sets what the write has made instead of adding to it.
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
    // Not as a fresh answer: one that is due to be asked for again still is.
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

/**
 * Ends when a read that began after this call has brought an answer. It asks for one at once; if that fails, the page
 * offers to try again, and a later one ends it too. Where nobody is looking, there is nothing to wait for.
 */
export async function readAnew(cache: QueryClient, filters: QueryFilters) {
  await cache.cancelQueries(filters);
  const queries = cache.getQueryCache();
  const watched = () => queries.findAll({ ...filters, type: "active" }).length > 0;
  const read = new Promise<void>((resolve) => {
    const stop = queries.subscribe((event) => {
      const isAnswer =
        event.type === "updated" && event.action.type === "success" && !event.action.manual;
      if (watched() && !(isAnswer && queries.findAll(filters).includes(event.query))) return;
      stop();
      resolve();
    });
  });
  void cache.invalidateQueries(filters);
  if (watched()) await read;
}
