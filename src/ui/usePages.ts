import {
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryOptions,
  type UseInfiniteQueryResult,
  useInfiniteQuery,
} from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { useIsInFront } from "./InFront";
import { useKept } from "./useKept";
import { useSeenFailure } from "./usePageQuery";

/** Like `usePageQuery`, for lists that load page by page. `select` makes one list of them. */
export function usePages<Page, Param, Shown>(
  options: UseInfiniteQueryOptions<Page, Error, Shown, QueryKey, Param> & {
    select: (data: InfiniteData<Page, Param>) => Shown;
  },
) {
  const query = useInfiniteQuery({ ...options, subscribed: useIsInFront() });
  useKept(options.queryKey);
  return useSeenFailure(query);
}

/** All pages as one list. What is new pushes the rest onto the next page, where it would appear twice. */
export function joinPages<Item>(
  pages: readonly (readonly Item[])[],
  keyOf: (item: Item) => string,
) {
  const items = new Map<string, Item>();
  let known = 0;
  for (const page of pages) {
    known = items.size;
    for (const item of page) {
      if (!items.has(keyOf(item))) items.set(keyOf(item), item);
    }
  }
  return {
    items: [...items.values()],
    /** False if the last page held nothing new: the list's end, once reached, isn't reached again. */
    hasGrown: items.size > known,
  };
}

type Pages = Pick<
  UseInfiniteQueryResult,
  | "error"
  | "hasNextPage"
  | "isFetching"
  | "isFetchingNextPage"
  | "isFetchNextPageError"
  | "fetchNextPage"
>;

/** What a list does for its next page; `LoadMore` shows it. */
export function useNextPage(pages: Pages) {
  const { error, hasNextPage, isFetching, isFetchingNextPage, fetchNextPage } = pages;
  const [wanted, setWanted] = useState(false);
  // Waits until nothing else is being fetched, since it would cancel a refresh.
  useEffect(() => {
    if (!wanted || isFetching) return;
    setWanted(false);
    if (hasNextPage) void fetchNextPage({ cancelRefetch: false });
  }, [wanted, isFetching, hasNextPage, fetchNextPage]);
  const load = () => setWanted(true);
  const failed = pages.isFetchNextPageError;
  return {
    hasMore: hasNextPage,
    isLoading: wanted || isFetchingNextPage,
    failure: failed ? error : null,
    load,
    /** For the list's `onEndReached`: a page that has failed isn't asked for again and again. */
    onEndReached: () => {
      if (hasNextPage && !failed) load();
    },
  };
}
