import {
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryOptions,
  type UseInfiniteQueryResult,
  useInfiniteQuery,
} from "@tanstack/react-query";
import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";

/** Like `usePageQuery`, for lists that load page by page. */
export const usePages = <Page, Param, Shown>(
  options: UseInfiniteQueryOptions<Page, Error, Shown, QueryKey, Param> & {
    select: (data: InfiniteData<Page, Param>) => Shown;
  },
) => useInfiniteQuery({ ...options, subscribed: useIsFocused() });

type Pages = Pick<
  UseInfiniteQueryResult,
  "hasNextPage" | "isFetching" | "isFetchingNextPage" | "fetchNextPage"
>;

/** Loads the next page once nothing else is being fetched, since it would cancel a refresh. */
export function useNextPage({ hasNextPage, isFetching, isFetchingNextPage, fetchNextPage }: Pages) {
  const [wanted, setWanted] = useState(false);
  useEffect(() => {
    if (!wanted || isFetching) return;
    setWanted(false);
    if (hasNextPage) void fetchNextPage({ cancelRefetch: false });
  }, [wanted, isFetching, hasNextPage, fetchNextPage]);
  return { loadNext: () => setWanted(true), isLoadingNext: wanted || isFetchingNextPage };
}
