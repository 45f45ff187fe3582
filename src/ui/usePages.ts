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
