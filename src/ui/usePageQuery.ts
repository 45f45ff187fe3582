import { type QueryKey, type UseQueryOptions, useQuery } from "@tanstack/react-query";
import { isShut } from "@/api/client";
import { useIsInFront, useWasOpened } from "./InFront";

/**
 * For queries that poll, and for pages that stay mounted once visited. Pauses while the page is covered or the app is in
 * the background. On return a poll refetches at once, anything else only when it is stale.
 */
export function usePageQuery<Data, Shown = Data, Key extends QueryKey = QueryKey>(
  options: UseQueryOptions<Data, Error, Shown, Key>,
) {
  const onReturn = options.refetchInterval ? ("always" as const) : true;
  const wasOpened = useWasOpened();
  return useQuery({
    refetchOnMount: onReturn,
    refetchOnWindowFocus: onReturn === "always" && onReturn,
    ...options,
    // What is drawn ahead shares what others have just read.
    ...(!wasOpened && { refetchOnMount: true }),
    subscribed: useIsInFront(),
  });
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
