import {
  type QueryKey,
  type UseQueryOptions,
  type UseQueryResult,
  useQuery,
} from "@tanstack/react-query";
import { useEffect } from "react";
import { isShut } from "@/api/client";
import { logMistake } from "@/lib/errors";
import { useIsInFront, useWasOpened } from "./InFront";
import { useKept } from "./useKept";

const unread = {
  status: "pending",
  error: null,
  failureCount: 0,
  isError: false,
  isLoadingError: false,
  isPending: true,
  isLoading: true,
};

/** What has failed before anybody opened the page is read again when they do. Until then it counts as still to come. */
export function useSeenFailure<Query extends UseQueryResult<unknown, Error>>(query: Query): Query {
  const wasOpened = useWasOpened();
  const { error, failureCount } = query;
  // The cache hears of reads, not of what `select` makes of them.
  useEffect(() => {
    if (error && !failureCount) logMistake(error);
  }, [error, failureCount]);
  return wasOpened || !query.isLoadingError ? query : { ...query, ...unread };
}

/**
 * For queries that poll, and for pages that stay mounted once visited. Pauses while the page is covered or the app is in
 * the background. On return a poll refetches at once, anything else only when it is stale.
 */
export function usePageQuery<Data, Shown = Data, Key extends QueryKey = QueryKey>(
  options: UseQueryOptions<Data, Error, Shown, Key>,
) {
  const onReturn = options.refetchInterval ? ("always" as const) : true;
  const wasOpened = useWasOpened();
  const query = useQuery({
    refetchOnMount: onReturn,
    refetchOnWindowFocus: onReturn === "always" && onReturn,
    ...options,
    // What is drawn ahead shares what others have just read.
    ...(!wasOpened && { refetchOnMount: true }),
    subscribed: useIsInFront(),
  });
  useKept(options.queryKey);
  return useSeenFailure(query);
}

/**
 * For the page of one thing that others may delete or close: what the service no longer shows leaves the screen, where
 * anything else that was loaded would stay.
 */
export function usePageItem<Data, Shown = Data, Key extends QueryKey = QueryKey>(
  options: UseQueryOptions<Data, Error, Shown, Key>,
) {
  const query = usePageQuery(options);
  return isShut(query.error) ? ({ ...query, data: undefined } as typeof query) : query;
}
